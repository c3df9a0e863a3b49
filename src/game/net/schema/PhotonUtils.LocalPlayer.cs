using Velmora.Game.Profile;
using Velmora.Realtime;
using Velmora.Sim;

namespace Velmora.Game.Net.Schema;

// What the local player tells the others about itself.
public static partial class PhotonUtils
{
    public static Table InitializeLocalPlayerProperties() => GetPropertiesFromRuntimePlayer(GetRuntimePlayerFromLocalPlayer(0), "")!;

    public static void InitializeLocalPlayerPropertyAndAddToRoom(bool addToRoom)
    {
        Client.SetPlayerProperties(Client.LocalPlayer, InitializeLocalPlayerProperties());
        if (addToRoom) AddPlayerToRoomProperty(GetRuntimePlayerFromLocalPlayer(0), isBot: false);
    }

    public static void AddToPlayerProperties(bool addAnimals, bool addRankPoints, bool addAvatarIcon, bool addEmotes)
    {
        if (addAnimals) AddAnimalsToPlayerProperty();
        if (addRankPoints) AddRankPointsToPlayerProperty(0);
        if (addAvatarIcon) AddAvatarIconToPlayerProperty();
        if (addEmotes) AddEmotesToPlayerProperty();
    }

    public static void AddAnimalsToPlayerProperty()
    {
        if (PlayerInfo.Instance is { } p) AddAnimalsToPlayerProperty(p.SelectedPrey, p.SelectedPredator, p.GetSelectedPreySkin(), p.GetSelectedPredatorSkin());
    }

    public static void AddAnimalsToPlayerProperty(AnimalType selectedPrey, AnimalType selectedPredator, string preySkin, string predatorSkin)
    {
        if (!Client.IsReady) return;
        Client.SetPlayerProperties(Client.LocalPlayer, new Table
        {
            [PlayerKeys.SelectedPrey] = (int)selectedPrey, [PlayerKeys.SelectedPreySkin] = preySkin,
            [PlayerKeys.SelectedPredator] = (int)selectedPredator, [PlayerKeys.SelectedPredatorSkin] = predatorSkin,
        });
    }

    /// <param name="rankPointDiff">Added to the points already told; 0 tells them afresh.</param>
    public static void AddRankPointsToPlayerProperty(int rankPointDiff)
    {
        if (PlayerInfo.Instance is not { } profile) return;
        var told = Client.LocalPlayer.Properties;
        Publish(PlayerKeys.PlayerNameKey, profile.DisplayName);
        bool isKnown = rankPointDiff != 0 && told.ContainsKey(PlayerKeys.RankPointsKey);
        Publish(PlayerKeys.RankPointsKey, isKnown ? GetProperty<int>(told, PlayerKeys.RankPointsKey) + rankPointDiff : profile.RankPoints);
    }

    public static void AddAvatarIconToPlayerProperty()
    {
        if (PlayerInfo.Instance is { } profile && Client.IsReady) Publish(PlayerKeys.AvatarIconKey, profile.AvatarIconID);
    }

    public static void AddEmotesToPlayerProperty()
    {
        if (PlayerInfo.Instance is not { } profile) return;
        var table = new Table();
        WriteEmotes(table, PlayerKeys.PreyEmotesSize, PlayerKeys.GetPreyEmoteKeyWithIndex, EmotesOf(profile.SelectedPrey));
        WriteEmotes(table, PlayerKeys.PredatorEmotesSize, PlayerKeys.GetPredatorEmoteKeyWithIndex, EmotesOf(profile.SelectedPredator));
        Client.SetPlayerProperties(Client.LocalPlayer, table);
    }

    /// <summary>The last word before a match starts. What the table does not name, such as the party, stays as it is.</summary>
    public static void SetFinalPhotonPlayerProperties(bool isReadyToStart, bool isGameAgainstBot)
    {
        if (!Client.IsReady || Room is not { } room) return;
        TellUserId();
        var table = InitializeLocalPlayerProperties();
        table[PlayerKeys.TeamIndexKey] = GetProperty<int>(Client.LocalPlayer.Properties, PlayerKeys.TeamIndexKey);
        table[PlayerKeys.IsReadyToStartKey] = isReadyToStart;
        table[RoomKeys.IsRoomFull] = isGameAgainstBot || room.Players.Count == MultiplayerSetting.Instance?.maxPlayers;
        Client.SetPlayerProperties(Client.LocalPlayer, table);
    }

    public static void SetLocalPlayerIndex(int localPlayerIndex) => Publish(PlayerKeys.PlayerIndexKey, localPlayerIndex);
}
