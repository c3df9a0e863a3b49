namespace Velmora.Sim;

/// <summary>Who sits on a seat and which side of the hunt that is.</summary>
public sealed unsafe partial class PlayerCharacterSystem
{
    /// <summary>People first, then the bots of the start configuration; null for an empty seat.</summary>
    public static RuntimePlayer? GetRuntimePlayerOrBotFromIndex(Frame f, int index)
    {
        int bot = index - f.Global->GameData.RealPlayersInRoom;
        if (bot < 0) return f.GetPlayerData(index);
        return bot < f.Bots.Count ? f.Bots[bot] : null;
    }

    /// <summary>
    /// For whom a seat plays, as its player says. The sides are equal, as the room has made them: if what they say is not, somebody wants to
    /// choose his side, and the seats take turns.
    /// </summary>
    public static Team GetTeam(Frame f, int index)
    {
        int seats = 0, first = 0;
        for (int seat = 0; seat < f.PlayerCount; seat++)
        {
            if (GetRuntimePlayerOrBotFromIndex(f, seat) is not { } player) continue;
            seats++;
            if (player.Team == Team.Team0) first++;
        }
        return first * 2 == seats ? GetRuntimePlayerOrBotFromIndex(f, index)!.Team : (Team)(index % 2);
    }

    /// <summary>In the classic modes the sides swap roles every round, Team1 hunting first.</summary>
    public static CharacterType GetCharacterType(Frame f, int index)
    {
        if (GetRuntimePlayerOrBotFromIndex(f, index) is null) return CharacterType.Prey;
        bool isTeam1 = GetTeam(f, index) != Team.Team0;
        if (Utils.IsGameMode(f, GameMode.SoloClassic, GameMode.TeamClassic))
        {
            bool isOdd = f.Global->GameData.CurrentRound % 2 == 1;
            isTeam1 ^= isOdd ^ f.Global->GameData.IsReverseRoleRound;
        }
        return isTeam1 ? CharacterType.Predator : CharacterType.Prey;
    }
}
