namespace Velmora.Sim;

/// <summary>Who starts a round where.</summary>
public sealed unsafe partial class GameSystem
{
    const int MostDraws = 51;

    static void SpawnAndInitializePlayers(Frame f)
    {
        if (f.GetAllPlayerCharacters().MoveNext()) return; // the last round's are still there
        SpawnPlayers(f);
        f.Events.PreyFeeding(PreyEntityRef: default, PreyFoodEaten: 0, GrassType.Normal);
        foreach (var c in f.GetAllPlayerCharacters()) c->Body.Enabled = true;
    }

    static void SpawnPlayers(Frame f)
    {
        ref var game = ref f.Global->GameData;
        if (FindMapData(f) is not { } map) return;
        if (map.PredatorSpawnPoints.Length == 0 || map.PreySpawnPoints.Length == 0 || Utils.IsZombieTag(f) && map.GeneralSpawnPoints.Length == 0)
        {
            f.Events.MapDataError(map.PredatorSpawnPoints.Length == 0 ? MapError.PredatorSpawnPointZero : MapError.PreySpawnPointZero);
            return;
        }
        game.PreySpawnPointIsOccupied = default;
        game.PredatorSpawnPointIsOccupied = default;
        game.GeneralSpawnPointIsOccupied = default;

        int seats = Utils.IsGameMode(f, GameMode.SoloClassic) ? 2 : Math.Min(game.ConnectedPlayerCount + game.BotPlayersInRoom, f.PlayerCount);
        if (Utils.IsZombieTag(f)) SpawnZombieMode(f, map, seats);
        else if (Utils.IsGameMode(f, GameMode.SoloClassic, GameMode.TeamClassic, GameMode.TimedBattle, GameMode.StatsDemo)) SpawnByRole(f, map, seats);
        f.Events.AllCharactersCreated();
    }

    static void SpawnByRole(Frame f, GameMapData map, int seats)
    {
        ref var game = ref f.Global->GameData;
        Fix2 first = default;
        for (int slot = 0; slot < seats; slot++)
        {
            if (PlayerCharacterSystem.GetRuntimePlayerOrBotFromIndex(f, slot) == null) continue;
            var role = PlayerCharacterSystem.GetCharacterType(f, slot);
            var points = role == CharacterType.Prey ? map.PreySpawnPoints : map.PredatorSpawnPoints;
            Span<bool> occupied = game.PredatorSpawnPointIsOccupied;
            if (role == CharacterType.Prey) occupied = game.PreySpawnPointIsOccupied;

            // a duel starts as far apart as the prey's places allow, whoever hunts
            bool isSecondOfTwo = Utils.IsGameMode(f, GameMode.SoloClassic) && slot % 2 == 1;
            if (isSecondOfTwo) points = map.PreySpawnPoints;
            int index = isSecondOfTwo ? FindFarthest(points, first) : DrawSpawnPoint(f, points.Length, occupied);
            occupied[index] = true;
            first = points[index].Position;
            f.Signals.SpawnPlayer(slot, role, PlayerCharacterSystem.GetTeam(f, slot), points[index].Position, rotation: 0, isZombie: false);
        }
    }

    static void SpawnZombieMode(Frame f, GameMapData map, int seats)
    {
        int zombie = f.Rng.Next(0, seats);
        if (f.RuntimeConfig.ForcePlayer0Zombie) zombie = 0;
        Span<bool> occupied = f.Global->GameData.GeneralSpawnPointIsOccupied;
        for (int slot = 0; slot < seats; slot++)
        {
            if (PlayerCharacterSystem.GetRuntimePlayerOrBotFromIndex(f, slot) == null) continue;
            int index = DrawSpawnPoint(f, map.GeneralSpawnPoints.Length, occupied);
            occupied[index] = true;
            var (role, team) = slot == zombie ? (CharacterType.Predator, Team.Team0) : (CharacterType.Prey, Team.Team1);
            f.Signals.SpawnPlayer(slot, role, team, map.GeneralSpawnPoints[index].Position, rotation: 0, isZombie: slot == zombie);
        }
        f.Signals.AdjustZombiesMaxSpeed();
    }

    /// <summary>A free point if one turns up soon enough, else a shared one.</summary>
    static int DrawSpawnPoint(Frame f, int count, ReadOnlySpan<bool> occupied)
    {
        int index = f.Rng.Next(0, count);
        for (int draws = 1; occupied[index] && draws < MostDraws; draws++) index = f.Rng.Next(0, count);
        return index;
    }

    static int FindFarthest(PlayerSpawnReferencePoint[] points, Fix2 from)
    {
        int farthest = 0;
        for (int i = 1; i < points.Length; i++)
            if (Utils.GetSquareDistance(points[i].Position, from) > Utils.GetSquareDistance(points[farthest].Position, from)) farthest = i;
        return farthest;
    }
}
