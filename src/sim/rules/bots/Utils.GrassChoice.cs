namespace Velmora.Sim;

/// <summary>Which patch of grass a prey bot walks to next.</summary>
public static unsafe partial class Utils
{
    // When nothing suits, a bot gives up after so many tries and stands still for now.
    const int MostTries = 16;

    /// <summary>A part of the candidates: patches of one richness, of one region, or all.</summary>
    readonly record struct Only(int Richness = -1, int Region = -1)
    {
        public bool Takes(Grass* grass) =>
            !grass->Fields.IsDepleted && (Richness < 0 || RichnessOf(grass) == Richness) && (Region < 0 || grass->Fields.RegionIndex == Region);
    }

    static int RichnessOf(Grass* grass) => Math.Min((int)grass->Fields.GrassType, 2);

    /// <summary>Candidates for one choice, in the order they were found.</summary>
    ref struct Patches(Grass** memory)
    {
        readonly Grass** memory = memory;
        public int Count { get; private set; }
        public readonly Grass* this[int index] => memory[index];
        public void Add(Grass* grass) => memory[Count++] = grass;
    }

    /// <returns>Null when there is nothing left to go to.</returns>
    public static Grass* GetTargetGrass(Frame f, PlayerCharacter* character, int lastGrassIndex, Grass* lastGrass)
    {
        if (!IsPrey(character)) return null;
        bool looksAround = RNGRoll(f, f.Rng.Next(50, 70));
        if (IsBotDifficulty(character, BotDifficulty.Easy)) looksAround = RNGRoll(f, f.Rng.Next(30, 50));
        if (IsBotDifficulty(character, BotDifficulty.Normal)) looksAround = RNGRoll(f, f.Rng.Next(40, 60));

        var memory = stackalloc Grass*[Grass.MAX_COUNT];
        var patches = new Patches(memory);
        var opponent = GetNearestOpponent(f, character);
        if (looksAround)
        {
            var view = GetVisibilityShape(f, character->Bot.BotData.Difficulty);
            foreach (ref readonly var hit in f.Physics.OverlapShape(f, character->Transform.Position, 0, view, GrassLayerMask, Skip.Dynamic))
                if (f.Get<Grass>(hit.Entity) is var grass && IsSelectableGrass(f, grass, opponent, lastGrassIndex)) patches.Add(grass);
        }
        if (patches.Count == 0)
            foreach (var grass in f.GetAllGrass())
                if (IsSelectableGrass(f, grass, opponent, lastGrassIndex)) patches.Add(grass);

        Grass* chosen = null;
        for (int i = 0; i < MostTries && chosen == null && patches.Count > 0; i++)
            chosen = f.Rng.Next(0, 100) % 2 == 1 ? GetHealthyGrass(f, character, patches, lastGrass) : GetGrassFromBestRegion(f, character, patches, lastGrass);
        return chosen;
    }

    public static bool IsSelectableGrass(Frame f, Grass* grass, PlayerCharacter* opponent, int lastGrassIndex) =>
        grass != null && !grass->Fields.IsDepleted && grass->Fields.GrassIndex != lastGrassIndex
            && (opponent == null || !IsPointInPlayerView(f, opponent, grass->Transform.Position));

    /// <summary>Rich grass if there is any, unless the bot makes a mistake.</summary>
    static Grass* GetHealthyGrass(Frame f, PlayerCharacter* prey, Patches grasses, Grass* lastGrass)
    {
        bool hasNormal = false, hasRich = false;
        for (int i = 0; i < grasses.Count; i++)
        {
            hasNormal |= RichnessOf(grasses[i]) == 1;
            hasRich |= RichnessOf(grasses[i]) == 2;
        }
        int richness = hasRich && ChoosesWell() ? 2 : hasNormal && ChoosesWell() ? 1 : 0;
        return GetBestGrass(f, prey, grasses, new(Richness: richness), lastGrass);

        bool ChoosesWell() => RNGRoll(f, GetRollChanceWithMistake(f, 90, prey, reverse: false, isFlatReduction: true));
    }

    /// <summary>The region with the most food left.</summary>
    static Grass* GetGrassFromBestRegion(Frame f, PlayerCharacter* prey, Patches grasses, Grass* lastGrass)
    {
        var food = stackalloc Fix[256];
        for (int i = 0; i < grasses.Count; i++) food[grasses[i]->Fields.RegionIndex] += grasses[i]->Fields.FoodAmount;
        int best = grasses[0]->Fields.RegionIndex;
        for (int i = 1; i < grasses.Count; i++)
            if (food[grasses[i]->Fields.RegionIndex] > food[best]) best = grasses[i]->Fields.RegionIndex;
        return GetBestGrass(f, prey, grasses, new(Region: best), lastGrass);
    }

    /// <summary>Prefers patches that one of the two, prey and hunter, is much nearer to than the other.</summary>
    static Grass* GetBestGrass(Frame f, PlayerCharacter* prey, Patches grasses, Only only, Grass* lastGrass)
    {
        var opponent = GetNearestOpponent(f, prey);
        if (opponent == null) return GetNearestGrass(f, prey, grasses, only);
        var (error, chance) = IsBotDifficulty(prey, BotDifficulty.Easy) ? (4, 50) : IsBotDifficulty(prey, BotDifficulty.Normal) ? (3, 75) : (0, 90);
        Grass* best = null;
        Fix most = default;
        for (int i = 0; i < grasses.Count; i++)
        {
            var grass = grasses[i];
            if (!only.Takes(grass) || lastGrass != null && grass->Fields.GrassIndex == lastGrass->Fields.GrassIndex) continue;
            Fix theirs = GetSquareDistance(opponent->Transform, grass->Transform), own = GetSquareDistance(prey->Transform, grass->Transform);
            int mistake = error == 0 ? 0 : f.Rng.Next(0, error);
            if (IsZombieTag(f) && !DoesAssumedPositionHidePlayer(f, grass->Transform.Position, prey)) continue;
            var lead = Fix.Abs(theirs - own) - mistake * mistake;
            if (best != null && !(lead > most && RNGRoll(f, chance) && IsWithinSqrDistance(own, opponent->Fields.ChaseOrFleeRadius))) continue;
            best = grass;
            most = lead;
        }
        return best;
    }

    static Grass* GetNearestGrass(Frame f, PlayerCharacter* prey, Patches grasses, Only only)
    {
        Grass* nearest = null;
        Fix least = default;
        for (int i = 0; i < grasses.Count; i++)
        {
            var grass = grasses[i];
            if (!only.Takes(grass) || IsZombieTag(f) && !DoesAssumedPositionHidePlayer(f, grass->Transform.Position, prey)) continue;
            var distance = GetSquareDistance(prey->Transform, grass->Transform);
            if (nearest != null && distance >= least) continue;
            nearest = grass;
            least = distance;
        }
        return nearest;
    }

    /// <summary>Whether a character that stood there would have both its head and its tail in grass.</summary>
    public static bool DoesAssumedPositionHidePlayer(Frame f, Fix2 targetPosition, PlayerCharacter* character)
    {
        var here = character->Transform.Position;
        var facing = Fix.Abs(FixMath.Atan2(Fix2.Cross(here, targetPosition), Fix2.Dot(here, targetPosition)));
        var spec = f.SpecOf(character);
        return DoesHeadOrTailCollideWithGrass(f, targetPosition + new Fix2(0, spec.headColliderOffset.Y).Rotated(facing), HeadColliderShape.A)
            && DoesHeadOrTailCollideWithGrass(f, targetPosition + new Fix2(0, spec.tailColliderOffset.Y).Rotated(facing), TailColliderShape.A);
    }

    static bool DoesHeadOrTailCollideWithGrass(Frame f, Fix2 headOrTailPosition, Fix circleRadius)
    {
        foreach (ref readonly var hit in f.Physics.OverlapCircle(f, headOrTailPosition, circleRadius, GrassLayerMask, SkipNormalAndDynamic))
            if (f.Get<Grass>(hit.Entity) is var grass && grass != null && !grass->Fields.IsDepleted) return true;
        return false;
    }
}
