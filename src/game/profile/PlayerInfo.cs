using Velmora.Game.Core;
using Velmora.Game.Net;
using Velmora.Game.Net.Schema;
using Velmora.Sim;

namespace Velmora.Game.Profile;

/// <summary>The signed-in player as this game knows it. Read from the preferences when it is made and written back when the player looks away and at the end.</summary>
public sealed class PlayerInfo : SingletonComponent<PlayerInfo>
{
    readonly Dictionary<AnimalType, string> animalEquippedSkinDict = [];
    string displayName = "";
    bool isLoaded;

    /// <summary>The player's identity on the current backend.</summary>
    public string BCPlayerID { get; set; } = "";
    public string PlayerId => BCPlayerID;
    public int AvatarIconID { get; set; }
    public int RankPoints { get; set; }
    /// <summary>Percent.</summary>
    public float WinRate { get; set; }
    public AnimalType SelectedPrey { get; set; }
    public AnimalType SelectedPredator { get; set; }

    public int GoldBalance { get; set; }
    public int GemBalance { get; set; }
    /// <summary>What it had before the match.</summary>
    public int PreMatchGold { get; set; }
    public int PreMatchGem { get; set; }

    public int RankLevel { get; set; }
    /// <summary>The last match changed the rank; the menu still has to show it.</summary>
    public bool DidRankUp { get; set; }
    public bool DidRankDown { get; set; }
    public int OldRankForAnim { get; set; }
    public int NewRankForAnim { get; set; }
    public int OldRankLevelForAnim { get; set; }
    public int NewRankLevelForAnim { get; set; }

    /// <summary>1 or 0.</summary>
    public int IsMusicOn { get; set; }
    /// <summary>Whether it may be told how the game is played. The start finds out.</summary>
    public bool IsFirebaseAnalyticsEnabled { get; set; }
    /// <summary>Scene name of the map of the last match, empty before the first.</summary>
    public string LastSelectedMap { get; set; } = "";

    /// <summary>Who this player was in the running match, to come back as the same one.</summary>
    public string? LastQuantumClientID { get; set; }
    /// <summary>On the way from a finished match to the menu.</summary>
    public bool IsLeavingFromGameOver { get; set; }
    public bool IsReversedRole { get; set; }
    /// <summary>Of the current custom or party room.</summary>
    public string? RoomCode { get; set; }
    public bool InPartyFlagOnly { get; set; }
    public bool InPartyAndRoom => InPartyFlagOnly && Online.Client.Room != null;
    public bool isCreatingOrJoiningParty { get; set; }
    public string? PartyMemberNames { get; set; }
    /// <summary>The older account service's team of friends.</summary>
    public string? PlayerDefaultTeamId { get; set; }

    /// <summary>The other players of a room see the same name.</summary>
    public string DisplayName
    {
        get => displayName != "" ? displayName : App.Preferences.Get(PlayerKeys.PlayerNameKey, "");
        set => Online.Client.Nickname = displayName = value;
    }

    public string GetSelectedPreySkin() => GetEquippedSkin(SelectedPrey);
    public string GetSelectedPredatorSkin() => GetEquippedSkin(SelectedPredator);
    public void SetEquippedSkin(AnimalType animalType, string skinShortCode) => animalEquippedSkinDict[animalType] = skinShortCode;
    public string GetEquippedSkin(AnimalType animalType) =>
        animalEquippedSkinDict.GetValueOrDefault(animalType) is { Length: > 0 } skin ? skin : AnimalUtils.GetDefaultSkinString(animalType);

    protected override void OnCreate()
    {
        base.OnCreate();
        SetDefaultValues();
        App.FocusChanged += SaveWhenLeft;
    }

    protected override void OnDestroy()
    {
        if (!isLoaded) return;                                   // a second one that had to go
        App.FocusChanged -= SaveWhenLeft;
        SaveValues();
    }

    void SaveWhenLeft(bool focused) { if (!focused) SaveValues(); }

    public void SetDefaultValues()
    {
        var stored = App.Preferences;
        BCPlayerID = stored.Get(PlayerKeys.BC_PlayerIdKey, "");
        DisplayName = stored.Get(PlayerKeys.PlayerNameKey, "");
        RankPoints = stored.Get(PlayerKeys.RankPointsKey);
        AvatarIconID = stored.Get(PlayerKeys.AvatarIconKey);
        WinRate = stored.Get(PlayerKeys.WinRateKey, 0f);
        SelectedPrey = (AnimalType)stored.Get(PlayerKeys.SelectedPrey, (int)AnimalType.Warthog);
        SelectedPredator = (AnimalType)stored.Get(PlayerKeys.SelectedPredator, (int)AnimalType.Hyena);
        IsMusicOn = stored.Get(PlayerKeys.IsMusicOnKey, 1);
        SetEquippedSkin(SelectedPrey, stored.Get(PlayerKeys.SelectedPreySkin, ""));
        SetEquippedSkin(SelectedPredator, stored.Get(PlayerKeys.SelectedPredatorSkin, ""));
        isLoaded = true;
    }

    public void SaveValues()
    {
        var stored = App.Preferences;
        stored.Set(PlayerKeys.BC_PlayerIdKey, BCPlayerID);
        stored.Set(PlayerKeys.PlayerNameKey, DisplayName);
        stored.Set(PlayerKeys.RankPointsKey, RankPoints);
        stored.Set(PlayerKeys.AvatarIconKey, AvatarIconID);
        stored.Set(PlayerKeys.WinRateKey, WinRate);
        stored.Set(PlayerKeys.SelectedPrey, (int)SelectedPrey);
        stored.Set(PlayerKeys.SelectedPredator, (int)SelectedPredator);
        stored.Set(PlayerKeys.IsMusicOnKey, IsMusicOn);
        stored.Set(PlayerKeys.SelectedPreySkin, GetSelectedPreySkin());
        stored.Set(PlayerKeys.SelectedPredatorSkin, GetSelectedPredatorSkin());
    }
}
