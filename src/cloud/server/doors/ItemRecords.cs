using System.Text.Json;
using Velmora.Cloud.Server.Content;
using Velmora.Cloud.Server.Data;

namespace Velmora.Cloud.Server.Doors;

/// <summary>Animals, skins and emotes as things of one kind. Only an animal's name has "animal_" in it: the game goes by that.</summary>
static class ItemRecords
{
    public static IEnumerable<object> All(Call call) =>
        [.. call.Store.Animals.Select(Define), .. call.Store.Skins.Select(Define), .. call.Store.Emotes.Select(Define)];

    /// <summary>What the player has, in the order in which it became his.</summary>
    public static IEnumerable<object> Of(Call call, Player player) =>
    [
        .. player.Animals.Select(call.Store.Animal).Select(animal => Own($"{animal.ItemId}", Define(animal))),
        .. player.Skins.Select(skin => Own(skin, Define(call.Store.Skin(skin)))),
        .. player.Emotes.Select(emote => Own(emote, Define(call.Store.Emote(emote)))),
    ];

    /// <summary>How both lists are sent. They are short enough for one page; the newest may be asked for first.</summary>
    public static object Page(Call call, IEnumerable<object> items)
    {
        bool isReversed = call.Arguments.Find("sortCriteria") is { ValueKind: JsonValueKind.Object } order && new Arguments(order).Number("createdAt") < 0;
        return new { page = 1, moreAfter = false, items = isReversed ? items.Reverse() : items };
    }

    static object Own(string itemId, Definition itemDef) => new { itemId, itemDef.defId, quantity = 1, itemDef };
    static Definition Define(Animal animal) => new($"animal_{animal.Name}", animal.Name, "animal", animal.Role, Price(animal.Cost));
    static Definition Define(Skin skin) => new(skin.ShortCode, skin.Name, "skin", skin.SkinRank, Price(skin.CurrencyCosts));
    static Definition Define(Emote emote) => new(emote.ShortCode, emote.Name, "emote", emote.Animal, Price(emote.Cost));
    static object Price(Price price) => new { gold = price.Gold, gems = price.Gem };

    sealed record Definition(string defId, string name, string category, string type, object buyPrice);
}
