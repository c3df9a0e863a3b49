using Velmora.Game.Net;
using Velmora.Game.Net.Schema;
using Velmora.Game.Profile;
using Velmora.Realtime;
using Velmora.Sim;

namespace Velmora.Game.Tests.Net.Schema;

public class PhotonUtilsTests
{
    static readonly RoomOptions team =
        new() { Properties = new() { [RoomKeys.GameModeKey] = (int)GameMode.TeamClassic, [RoomKeys.TargetPlayersKey] = 4 }, MaxPlayers = 8 };

    /// <summary>Each letter is a player's party; "-" has none.</summary>
    [Theory]
    [InlineData("----", 0, "0101", ""), InlineData("AA--", 0, "0011", ""), InlineData("ABC", 0, "012", "")]
    [InlineData("-AA", 0, "100", ""), InlineData("--", 2, "01", "01"), InlineData("A", 3, "0", "101")]
    public void Parties_stay_together_and_the_others_even_out_the_teams(string parties, int bots, string people, string computers)
    {
        var company = new Company();
        var all = company.Meet(team, [.. parties.Select((_, i) => $"p{i}")]);
        for (int i = 0; i < all.Length; i++) all[i].Do(() => PhotonUtils.SetPlayerPartyName(parties[i] == '-' ? "" : $"{parties[i]}"));
        for (int i = 0; i < bots; i++) all[0].Do(() => PhotonUtils.AddPlayerToRoomProperty(Bot($"bot{i}"), isBot: true));
        company.Frames(5);
        foreach (var p in all) p.Do(PhotonUtils.AssignPlayerTeams); // only the master's counts
        foreach (var p in all) p.Do(PhotonUtils.AddLocalPlayerIndexAndTeamToAllPlayers);
        company.Frames(5);

        foreach (var p in all)
        {
            Assert.Equal(people, string.Concat(p.Client.Room!.Players.Select(o => PhotonUtils.GetProperty<int>(o.Properties, "TM_IDX"))));
            var records = p.Client.Room.Players.Select(o => PhotonUtils.GetRuntimePlayerFromProperties(o.Properties, ""))
                .Concat(p.Do(PhotonUtils.GetBotsFromRoomProperties)!).ToArray();
            Assert.Equal(Enumerable.Range(0, all.Length + bots), records.Select(r => r.LocalPlayerIndex));
            Assert.Equal((people + computers).Select(c => c == '0' ? Team.Team0 : Team.Team1), records.Select(r => r.Team));
        }
    }

    [Fact]
    public void A_player_arrives_at_the_others_as_the_profile_describes_it()
    {
        var company = new Company();
        var all = company.Meet(team, "Ann", "Bob");
        all[0].Do(() =>
        {
            var profile = PlayerInfo.Instance!;
            (profile.SelectedPrey, profile.RankPoints, profile.AvatarIconID) = (AnimalType.Zebra, 10, 3);
            profile.SetEquippedSkin(AnimalType.Zebra, "skin_zebra_albino");
            App.Current.Preferences.Set(PlayerEmotes.GetAnimalEmoteSlotKey(AnimalType.Zebra, 1), (int)Emote.Laugh);
            App.Current.Preferences.Set(PlayerEmotes.GetAnimalEmoteSlotKey(AnimalType.Zebra, 4), (int)Emote.Taunt);
            PhotonUtils.SetPlayerPartyName("friends");
            PhotonUtils.SetFinalPhotonPlayerProperties(isReadyToStart: true, isGameAgainstBot: false);
        });
        company.Frames(5);

        var ann = all[1].Client.Room!.Players[0];
        Assert.Equal("PlayerID: Ann's id LocalPlayerIndex: 0 PlayerName: Ann AvatarIcon: 3 RankPoints: 10" +
            " SelectedPrey: Zebra SelectedPredator: Hyena SelectedPreySkin: skin_zebra_albino SelectedPredatorSkin: skin_hyena_default" +
            " BotType: None Difficulty: Easy PreyEmotes: Laugh, Taunt PredatorEmotes: ",
            PhotonUtils.GetRuntimePlayerString(PhotonUtils.GetRuntimePlayerFromProperties(ann.Properties, "")));
        Assert.Equal(("Ann", "Ann's id", "friends", true), (ann.Nickname, ann.UserId, ann.Properties["PARTY"], ann.Properties["IRF"]));

        Assert.False(all[1].Do(() => PhotonUtils.ArePlayersInRoomReady(isReadyToStart: true)));
        all[1].Do(() => PhotonUtils.SetPlayerReadyToStart(true));
        Assert.True(all[1].Do(() => PhotonUtils.ArePlayersInRoomReady(isReadyToStart: true)));
        all[0].Do(() => Online.Client.SetPlayerProperties(all[0].Client.LocalPlayer, new Table { ["RDY_START"] = "yes" }));
        company.Frames(5);
        Assert.False(all[1].Do(() => PhotonUtils.ArePlayersInRoomReady(isReadyToStart: true)));
    }

    [Theory]
    [InlineData(GameMode.TeamClassic, 6, 0, 2), InlineData(GameMode.TeamClassic, 6, 3, 3), InlineData(GameMode.TeamClassic, 8, 3, 2)]
    [InlineData(GameMode.SoloClassic, 4, 3, 4), InlineData(GameMode.SoloClassic, 2, -50, 2)]
    [InlineData(GameMode.ZombieTag, 6, 3, 2), InlineData(GameMode.TimedBattle, 6, 3, 4)]
    public void Larger_matches_need_fewer_points(GameMode mode, int players, int rounds, int points)
    {
        foreach (bool isCustom in (bool[])[true, false])
        {
            var host = new Company().Meet(new() { Properties = new() { ["ICG"] = isCustom, ["SR"] = rounds, ["BC"] = players - 1 } }, "Ann")[0];
            Assert.Equal(isCustom ? points : 2, host.Do(() => PhotonUtils.GetTargetPointsForGame(mode))); // among strangers nobody chooses
        }
    }

    /// <summary>A player's bots are gone for everybody once they are removed, and a number that a fault or a cheater has written costs nobody
    /// the match.</summary>
    [Fact]
    public void Bots_live_in_the_rooms_properties_and_nowhere_else()
    {
        var company = new Company();
        var all = company.Meet(team, "Ann", "Bob");
        for (int i = 0; i < 3; i++) all[0].Do(() => PhotonUtils.AddPlayerToRoomProperty(Bot($"bot{i}"), isBot: true));
        company.Frames(5);
        Assert.Equal(["bot0", "bot1", "bot2"], all[1].Do(PhotonUtils.GetBotNames)!);
        Assert.Equal("bot2", all[1].Client.Room!.Properties["Bot[2]_GS_DisplayName"]);
        Assert.Equal(5, all[1].Do(() => PhotonUtils.GetRoomCount(includeBots: true)));

        all[1].Do(() => Online.Client.SetRoomProperties(new Table { ["Bot[0]_PREY_EMO_SIZE"] = int.MaxValue, ["Bot[0]_PREY"] = 99 }));
        company.Frames(5);
        var odd = all[0].Do(PhotonUtils.GetBotsFromRoomProperties)![0];
        Assert.Equal((4, AnimalType.Gazelle), (odd.PreyEmotes!.Count, odd.SelectedPrey));

        all[1].Do(PhotonUtils.RemoveBotPlayersFromRoom); // not the master's wish
        all[0].Do(PhotonUtils.RemoveBotPlayersFromRoom);
        company.Frames(5);
        Assert.Null(all[1].Do(PhotonUtils.GetBotNames));
        Assert.DoesNotContain(all[1].Client.Room!.Properties.Keys, key => key.EndsWith("GS_DisplayName"));
    }

    static RuntimePlayer Bot(string name) => RuntimePlayer.GeneratePlayer(name, 100, 50, default, default, isBot: true);
}
