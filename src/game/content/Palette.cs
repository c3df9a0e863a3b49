namespace Velmora.Game.Content;

/// <summary>The game's own colours and plates, beside those of <see cref="Theme"/>. A role is green or orange, a team blue or red: never mixed,
/// because roles change every round.</summary>
public static class Palette
{
    public static readonly Color
        Prey = Color.Hex("#E5FDAB"), PreyInk = Color.Hex("#1B4615"), Predator = Color.Hex("#FF993C"), PredatorInk = Color.Hex("#462215"),
        Infected = Color.Hex("#F54040"), InfectedInk = Color.Hex("#6D0000"), ZombieRow = Color.Hex("#CA2728"), Survivor = Color.Hex("#228922"),
        NameMe = Color.Hex("#FFD95C"), NameFriend = Color.Hex("#BFEBFF"), NameFoe = Color.Hex("#FFC2B0"),
        RingMe = Color.Hex("#FFF3B0"), RingFriend = Color.Hex("#7BE0FF"), RingFoe = Color.Hex("#FF6B5E"),
        Sky = Color.Hex("#4FBCE4"), Haze = Color.Hex("#FFE2A0"), Dusk = Color.Hex("#F79A5E"), Sun = Color.Hex("#FFF6D0"),
        SunLow = Color.Hex("#FFDF8A"), Cloud = Color.Hex("#FFF0DC");

    /// <summary>Behind whole screens.</summary>
    public static readonly Color
        MenuTop = Color.Hex("#56BCE8"), MenuLow = Color.Hex("#2F6FB8"), StoreTop = Color.Hex("#8C6BE0"), StoreLow = Color.Hex("#4A3B9E");

    /// <summary>Laid over portraits: caught, not yet owned, zombie.</summary>
    public static readonly Color
        CaughtTint = Color.Hex("#F59A9A"), CaughtBrightTint = Color.Hex("#FFB8A4"), LockedTint = Color.Hex("#8E8A9C"), ZombieTint = Color.Hex("#A8E07A");

    /// <summary>Sides.</summary>
    public static readonly Style
        PreyRole = new(Color.Hex("#C4F283"), Theme.Good),
        PredatorRole = new(Color.Hex("#FFB65C"), Color.Hex("#E8622B")),
        ZombieRole = new(Color.Hex("#FF8A6B"), Color.Hex("#C9262F")),
        Ours = Theme.Blue,
        Theirs = Theme.Red;

    /// <summary>What fills bars.</summary>
    public static readonly Style
        FoodBar = Theme.Green,
        FoodBarShadow = new(Color.Hex("#6E9A5E"), Color.Hex("#3F6B4C")),
        HuntBar = PredatorRole,
        StaminaBar = new(Color.Hex("#FFE27A"), Theme.GoldDeep, Rim: 4),
        BoostedBar = new(Color.Hex("#8FF5FF"), Color.Hex("#1FA8E0"), Rim: 4),
        LowBar = Theme.Red with { Rim = 4 },
        RankBar = Theme.Violet,
        ZombieBar = ZombieRole,
        SurvivorBar = new(Color.Hex("#B6F06A"), Survivor);

    /// <summary>Gold, silver and the other stuff that icons are made of: light and dark.</summary>
    public static readonly (Color Light, Color Deep)
        GoldMetal = (Color.Hex("#FFE27A"), Theme.GoldDeep), SilverMetal = (Color.Hex("#F1F4FA"), Color.Hex("#98A4BC")),
        BronzeMetal = (Color.Hex("#F7BE8A"), Color.Hex("#B5622F")), Crystal = (Color.Hex("#9FF5EA"), Color.Hex("#1C9FB5")),
        Wood = (Color.Hex("#C08A5E"), Color.Hex("#6E442C")), Stone = (Color.Hex("#C2BCB4"), Color.Hex("#787078"));
}
