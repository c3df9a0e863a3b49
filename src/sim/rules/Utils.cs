namespace Velmora.Sim;

/// <summary>The small questions that every system and every bot asks of a match.</summary>
public static unsafe partial class Utils
{
    public static bool IsCurrentGameState(Frame f, GameState state) => f.Global->GameData.CurrentGameState == state;
    public static bool IsGameMode(Frame f, GameMode mode) => f.Global->GameData.GameMode == mode;
    public static bool IsGameMode(Frame f, params ReadOnlySpan<GameMode> modes) => modes.Contains(f.Global->GameData.GameMode);
    public static bool IsZombieTag(Frame f) => IsGameMode(f, GameMode.ZombieTag);
    public static bool IsGameRunning(Frame f) =>
        IsCurrentGameState(f, GameState.Running) && f.Global->GameData.AllPlayersConnected && f.Global->GameData.ShouldRunBots;
    public static bool IsRoundOver(Frame f) => f.Global->GameData.CurrentGameState is GameState.RoundEnd or GameState.EndOfGame;

    /// <summary>Counts a timer down. Holds once: in the tick in which the timer reaches its end.</summary>
    public static bool RunsOut(Frame f, ref Fix timer)
    {
        if (timer <= Fix.Zero) return false;
        timer -= f.DeltaTime;
        return timer <= Fix.Zero;
    }

    /// <summary>Succeeds in the given percentage of all cases. Draws once.</summary>
    public static bool RNGRoll(Frame f, int chance) => f.Rng.Next(0, 100) < chance;

    public static bool IsPrey(PlayerCharacter* character) => character->Fields.CharacterType == CharacterType.Prey;
    public static bool IsPredator(PlayerCharacter* character) => character->Fields.CharacterType == CharacterType.Predator;
    public static bool IsZombie(PlayerCharacter* character) => character->Zombie.IsZombie;
    /// <summary>Nobody is merely infected: a caught survivor turns at once.</summary>
    public static bool IsInfected(PlayerCharacter* character) => false;

    public static int GetZombieCount(Frame f)
    {
        int count = 0;
        foreach (var c in f.GetAllPlayerCharacters()) if (IsZombie(c)) count++;
        return count;
    }

    public static bool AreAllZombies(Frame f)
    {
        foreach (var c in f.GetAllPlayerCharacters()) if (!IsZombie(c)) return false;
        return true;
    }

    public static bool HasMoreZombiesThanSurvivors(Frame f)
    {
        int lead = 0;
        foreach (var c in f.GetAllPlayerCharacters()) lead += IsZombie(c) ? 1 : -1;
        return lead > 0;
    }

    public static Fix GetSquareDistance(Fix2 a, Fix2 b) => Fix2.SqrDistance(a, b);
    public static Fix GetSquareDistance(in Transform2D a, in Transform2D b) => Fix2.SqrDistance(a.Position, b.Position);
    /// <param name="distance">A squared distance.</param>
    public static bool IsWithinSqrDistance(Fix distance, Fix range) => range * range >= distance;
    public static bool IsPointWithinSqrDistance(Fix2 point, Fix2 origin, Fix distance) => distance * distance >= GetSquareDistance(point, origin);
}
