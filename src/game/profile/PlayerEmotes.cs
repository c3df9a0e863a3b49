using Velmora.Game.Core;
using Velmora.Sim;

namespace Velmora.Game.Profile;

/// <summary>The emotes that the player has given each animal, in up to four slots.</summary>
public static class PlayerEmotes
{
    /// <summary>Slots count from 1.</summary>
    public const int Slots = 4;

    public static string GetSlotString(int slotNumber) => slotNumber is >= 1 and <= Slots ? $"slot_{slotNumber}" : "";
    public static string GetAnimalEmoteSlotKey(AnimalType animalType, int slot) => $"{AnimalUtils.GetLowerString(animalType)}_{GetSlotString(slot)}";

    /// <summary>In slot order, empty slots left out.</summary>
    public static List<(AnimalType Animal, Emote Emote)> GetEquippedAnimalEmotes(AnimalType animalType)
    {
        var stored = App.Current.Preferences;
        return [.. Enumerable.Range(1, Slots).Select(slot => GetAnimalEmoteSlotKey(animalType, slot)).Where(stored.Has).Select(key => (animalType, (Emote)stored.Get(key)))];
    }
}
