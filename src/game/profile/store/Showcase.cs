using Velmora.Game.Content.Icons;
using Velmora.Game.Content.Portraits;
using Velmora.Sim;

namespace Velmora.Game.Profile.Store;

static class Showcase
{
    [Exhibit("profile/store/top", StoreTabType.Vivore)]
    [Exhibit("profile/store/emotes", StoreTabType.Emotes)]
    internal static Node Store(StoreTabType tab)
    {
        var store = new StorePanel();
        store.Show(StoreTabType.Vivore, [new(Icon.Heap(Icon.Coin, 2), "100", "5 <sprite=0>"), new(Icon.Heap(Icon.Coin, 4), "130", "10 <sprite=0>", "+25%"), new(Icon.Heap(Icon.Coin, 6), "250", "20 <sprite=0>", "+50%")]);
        store.Show(StoreTabType.Preys, [Animal(AnimalType.Wildebeest, "600 <sprite=1>"), Animal(AnimalType.Giraffe, "900 <sprite=1>", "SALE"), Animal(AnimalType.Hippo, "40 <sprite=0>"), Animal(AnimalType.Elephant, "60 <sprite=0>")]);
        store.Show(StoreTabType.Predators, [Animal(AnimalType.Cheetah, "30 <sprite=0>"), Animal(AnimalType.Crocodile, "600 <sprite=1>"), Animal(AnimalType.Tiger, "900 <sprite=1>")]);
        store.Show(StoreTabType.Emotes, [.. Enum.GetValues<Emote>().Select(e => new StoreItemView(AnimalFace.Of(AnimalType.Lion, e), $"LION {e}".ToUpperInvariant(), "15 <sprite=0>"))]);
        var built = store.Build();
        store.ShowMoney(12450, 380);
        return new Element("Store") { built, new Opener(() => store.Open(tab)) }.Fill();

        static StoreItemView Animal(AnimalType animal, string price, string? ribbon = null) => new(Portrait.Of(animal), $"{animal}", price, ribbon);
    }

    /// <summary>Scrolls once the list knows how long it is.</summary>
    sealed class Opener(Action open) : Component
    {
        protected override void OnStart() => After(Wait.Frame, open);
    }
}
