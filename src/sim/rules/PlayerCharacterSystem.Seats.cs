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

    /// <summary>For whom a seat plays, whatever its player says: people as the room has settled it, and bots fill up the smaller side.</summary>
    public static Team GetTeam(Frame f, int index)
    {
        var people = f.RuntimeConfig.Sides;
        if (people.Length == 0) return GetRuntimePlayerOrBotFromIndex(f, index)!.Team;
        int first = 0, side = 0;
        for (int seat = 0; seat <= index; seat++)
        {
            side = seat < people.Length ? people[seat] : 2 * first > seat ? 1 : 0;
            if (side == 0) first++;
        }
        return (Team)side;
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
