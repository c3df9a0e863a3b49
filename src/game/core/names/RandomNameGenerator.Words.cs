namespace Velmora.Game.Core.Names;

// Animals, what they are called elsewhere in the world, and names one would give them.
public sealed partial class RandomNameGenerator
{
    /// <summary>A list for each letter of the alphabet. Without words of three letters many a first word would never find a second.</summary>
    static readonly string[][] all =
    [..
        """
        Aardvark Aardwolf Abby Addax Agama Alba Alex Alpaca Amara Amarula Amber Anole Antelope Antler Argus Ariel Arwa Asha Aspen Avocet Axolotl Ayana Azuri
        Babbler Badger Bandit Baraka Bay Bear Bella Benji Bettong Bighorn Bilby Blossom Bobcat Boomer Bruno Buddy Buffalo Bunny Bushbaby Bushbuck
        Calf Carmen Casper Cat Chacma Cheetah Chicken Chima Chloe Cicada Civet Cleo Coati Cobra Cody Colobus Coral Corgi Cougar Coyote Crane Cricket Crystal Cub Cuckoo Curlew
        Daisy Dakari Dalila Dassie Daya Dexter Digger Dikdik Django Dodi Doe Dog Dolphin Donkey Dora Dove Dragon Duiker Duke Duma Dunlin Dusky Dusty
        Eagle Ebony Echo Eddie Egret Eider Eland Eleanor Elephant Elif Ema Ember Emerald Emma Enzo Erik Ermine Eshe Estelle Etana Evelina Evie Ewe Eyas
        Falcon Faya Felix Fennec Ferret Finn Firefly Fisi Flamingo Flora Fluffy Foal Fossa Frog
        Galago Gannet Gazelle Gecko Gelada Gemma Gemsbok Genet Gerbil Gibbon Ginger Giraffe Gizmo Gnu Goat Goby Goldie Goliath Goose Gopher Gorilla Gosling Grace Greta Grivet Grizzly Grouse Grysbok Gus
        Hamster Harrier Harriet Hawk Hazel Hedgehog Hen Hera Herman Hilda Hippo Hobby Honeybee Hoopoe Horse Hound Howler Hugo Huli Husky Hyena Hyrax
        Ibex Ibis Iguana Ike Ilse Imani Imara Indigo Indri Ingrid Ingwenya Inkosi Irbis Isabel Isla Ivan Ivory Izzy
        Jabali Jackal Jackdaw Jackrabbit Jackson Jade Jaguar Jana Jasmin Jasmina Jelani Jerboa Jessica Joey Jojo Jolly Jora Juba Juma Jumbo June
        Kaka Kamau Karma Kasuku Kenya Kestrel Kiboko Kid Kinga Kipenzi Kitten Kiwi Koala Kob Kodiak Kodo Kofi Komba Koodoo Korat Kori Krill Kudu Kuku
        Ladybug Lark Lars Lechwe Leila Lemming Lemur Leo Leon Leopard Lila Linnet Lion Lioness Lizard Llama Lobo Loki Lorikeet Lovebird Lulu Lungfish Lupo Lynx
        Macaw Maggie Magpie Mako Malia Mallard Mamba Manatee Mandrill Mara Margay Mariana Marlin Marten Marula Matilda Maya Meadow Meerkat Merlin Milo Mink Minnow Mocha Molly Mongoose Monkey Moose Mtoto Mufaro Mustang Mynah
        Nadia Naja Nala Narwhal Nasir Natalia Neema Nelson Nemo Nero Newt Nia Nilgai Nimbus Nina Njozi Nugget Numbat Nuthatch Nutria Nyah Nyani
        Oakley Oasis Obi Ocelot Odin Okapi Olga Olive Olivia Onyx Orca Oribi Oriole Oryx Oscar Ostrich Otter Owlet
        Paco Panda Pandora Parrot Pattie Pebbles Pelican Penguin Pepper Piggy Pika Pippin Plover Polecat Pongo Pony Poppy Porcupine Possum Potto Puffin Pup
        Quagga Quartz Queenie Quelea Quetzal Quill Quincy Quinella Quinn Quito Quiver Quokka
        Raccoon Raja Rana Ranger Raptor Ratel Reindeer Rhea Rhebok Rico Riley Roan Robin Rocky Rolf Roller Romeo Rosa Rosella Rufus Rusty
        Sable Sadie Sahara Saiga Salama Sam Samba Sandfox Sasha Savanna Scarlet Seahorse Seal Serval Shadow Shrike Siafu Simba Skye Sloth Snowy Sofia Sora Sparky Sparrow Spider Spike Springer Squid Starfish Stork Sunbird Suni Sunny Swala Swift
        Tabby Tahr Tamarin Tanager Tapir Tarsier Tasha Tawny Terrapin Terrier Tiger Tiko Tilly Toto Trixie Trout Tsessebe Turaco Turtle Twiggy
        Uakari Uhuru Uki Ulani Ulf Umber Undina Unity Upendo Upupa Urchin Uri Urial Ursa Ursula
        Valerie Valiant Vanessa Velvet Verdant Verdin Vervet Victor Viggo Vincent Viola Viper Vogel Vole
        Wagtail Waldo Walker Wallaby Warbler Warthog Waterbuck Waxwing Whale Whisker Wigeon Wilbur Wildcat Willow Wilma Windy Winnie Wolf Woody Wren Wyatt
        Xander Xanthe Xanthia Xavier Xena Xenia Xenon Xenops Xerus Ximena Xolani Xyla
        Yaffle Yak Yakira Yana Yara Yarrow Yasmina Yearling Yeti Yoko Yonah Yoshi Yuki Yuma Yuri Yusuf Yvette Yvonne
        Zahara Zander Zane Zanzibar Zara Zarafa Zawadi Zebroid Zelda Zephyr Zia Ziggy Zimba Zola Zorilla Zorro Zuberi Zuma
        """.Split('\n', StringSplitOptions.TrimEntries).Select(line => line.Split(' ')),
    ];
}
