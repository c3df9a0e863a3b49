namespace Velmora.Sim;

/// <summary>Characters live for one round, and their two sensors as long as they do.</summary>
public sealed unsafe partial class PlayerCharacterSystem : ISignalSpawnPlayer, ISignalPlayerCharacterSystem_CleanUp
{
    /// <summary>Seconds between two looks at the surroundings, and between two decisions.</summary>
    static readonly Fix CheckOpponentsUpdateRatio = Fix.Ratio(1, 5), DecisionUpdateRatio = Fix.Ratio(1, 4);

    /// <summary>Where each animal's assets are found.</summary>
    static readonly (string Spec, string View, string Graph, string Events)[] Names =
        [.. Enum.GetNames<AnimalType>().Select(a => (a.ToLowerInvariant(), $"Character/{a}", $"{a}AnimatorGUID", $"{a}AnimationEventHandler"))];

    public void SpawnPlayer(Frame f, int playerRef, CharacterType characterType, Team team, Fix2 spawnPosition, Fix rotation, bool isZombie)
    {
        var c = f.CreatePlayerCharacter();
        if (c == null) return;
        var player = GetRuntimePlayerOrBotFromIndex(f, playerRef);
        var animal = ChooseAnimal(player, characterType);
        c->Fields = new() { PlayerId = playerRef, CharacterType = characterType, Team = team, AnimalType = animal };
        var names = Names[(int)animal];
        c->Fields.CharacterSpec = f.RefOf(names.Spec);
        c->View.Template = f.RefOf(names.View);
        c->Animator = new() { Graph = f.RefOf(names.Graph), Speed = 1 };
        c->Animation.EventsHandler = f.RefOf(names.Events);
        c->Zombie = new() { IsZombie = isZombie, TurnedOrder = 1 };

        var spec = f.SpecOf(c);
        if (player != null)
        {
            c->Bot.BotData.Difficulty = player.Difficulty;
            if (player.BotType != BotType.None || f.Global->GameData.IsPlayerBot[playerRef]) InitializeBot(f, c, player);
        }
        SetAnimalStats(f, c, spec, f.Assets.FindByPath<AnimalStatsData>("AnimalStatsData")!);
        c->Transform = new() { Position = spawnPosition, Rotation = rotation };
        c->Body = new() { Enabled = true, Layer = Layers.Player, Mass = 1, Shape = spec.ShapeConfig };
        c->Agent.Acceleration = c->Stats.Acceleration;
        c->Fields.NavMeshUpdateRatio = DecisionUpdateRatio;
        c->Fields.CheckOpponentsUpdateRatio = CheckOpponentsUpdateRatio;
        c->Fields.DistanceAlertRadius = spec.DetectionAlertRadius;
        c->Fields.HidingDetectionRadius = spec.HidingDetectionRadius;
        c->Fields.ChaseOrFleeRadius = spec.ChaseOrFleeRadius;
        c->Movement.Speed = c->Stats.MinimumSpeed;
        c->Jump = new() { IsReadyToJump = true, JumpCooldown = c->Stats.JumpCooldownTime, JumpLandingTimer = spec.JumpLandingTimer };
        c->Stamina = new() { Stamina = c->Stats.BaseStamina, RegenPerSecond = c->Stats.StaminaRegen };
        CreateHead(f, c, spec);
        CreateTail(f, c, spec);
        f.Signals.OnPlayerCharacterCreated(c);
        f.Events.Character_OnCreated(c->EntityRef);
    }

    /// <summary>The player's choice for the role. Whoever chose an animal of the other role gets a plain one.</summary>
    static AnimalType ChooseAnimal(RuntimePlayer? player, CharacterType role) => role == CharacterType.Prey
        ? player is { SelectedPrey: var prey } && IsAnimalTypePrey(prey) ? prey : AnimalType.Warthog
        : player is { SelectedPredator: var predator } && IsAnimalTypePredator(predator) ? predator : AnimalType.Hyena;

    public static bool IsAnimalTypePrey(AnimalType animal) =>
        animal is AnimalType.Gazelle or AnimalType.Zebra or AnimalType.Warthog or AnimalType.Wildebeest
            or AnimalType.Giraffe or AnimalType.Hippo or AnimalType.Elephant;
    public static bool IsAnimalTypePredator(AnimalType animal) => !IsAnimalTypePrey(animal) && animal is >= AnimalType.Gazelle and <= AnimalType.Bear;

    static void CreateHead(Frame f, PlayerCharacter* c, CharacterSpec spec)
    {
        var head = f.CreateHeadCollider();
        head->Fields.Owner = c->EntityRef;
        head->Transform.Position = c->Transform.Position + new Fix2(0, spec.headColliderOffset.Y);
        head->Body = new() { Enabled = true, Layer = Layers.Sensor, Shape = Utils.HeadColliderShape };
        head->Feeding.GrassIntReference = -1;
        c->Fields.HeadCollider = head->EntityRef;
        if (!Utils.IsPrey(c)) return;
        head->Feeding.EatingSpeed = c->Stats.EatingSpeed;
        if (Utils.IsGameMode(f, GameMode.SoloClassic, GameMode.TeamClassic)) head->Feeding.FoodTarget = f.GameParams.FoodTargetPerRound * (f.PlayerCount / 2);
    }

    static void CreateTail(Frame f, PlayerCharacter* c, CharacterSpec spec)
    {
        var tail = f.CreateTailCollider();
        tail->Fields.Owner = c->EntityRef;
        tail->Transform.Position = c->Transform.Position + new Fix2(0, spec.tailColliderOffset.Y);
        tail->Body = new() { Enabled = true, Layer = Layers.Sensor, Shape = Utils.TailColliderShape };
        c->Fields.TailCollider = tail->EntityRef;
    }

    public void PlayerCharacterSystem_CleanUp(Frame f)
    {
        foreach (var c in f.GetAllPlayerCharacters()) PlayerCharacterCleanUp(f, c);
        f.Events.CharacterCleanUp();
    }

    static void PlayerCharacterCleanUp(Frame f, PlayerCharacter* c)
    {
        var head = f.GetHeadCollider(c->Fields.HeadCollider);
        if (head != null && f.GetGrass(head->Fields.CollidedGrass) is var grass && grass != null)
        {
            grass->Fields.IsBeingEaten = false;
            grass->Fields.IsCollidedByHead = false;
            f.Events.GrassCollidedWithHead(grass->EntityRef, c->EntityRef, Utils.IsPrey(c), IsPreyIdle: false, IsCollided: false);
        }
        f.Global->EarlierPoints[c->Fields.PlayerId.Index] += c->Zombie.ZombieTagScore;
        f.DestroyHeadCollider(head);
        f.DestroyTailCollider(c->Fields.TailCollider);
        f.DestroyPlayerCharacter(c);
        f.Events.Character_OnDestroyed(c->EntityRef);
    }
}
