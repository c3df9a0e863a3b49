namespace Velmora.Sim;

/// <summary>Grass around a creeping animal turns see-through for its player.</summary>
public sealed unsafe partial class PlayerCharacterSystem
{
    static void CheckGrassesInTransparentRange(Frame f, PlayerCharacter* c, HeadCollider* head)
    {
        if (f.Number % 5 != 0) return;
        var hits = f.Physics.OverlapCircle(f, c->Transform.Position, c->Stats.GrassTransparentRange, Utils.GrassLayerMask, Utils.SkipNormalAndDynamic);
        for (int i = 0; i < Math.Min(PlayerCharacterFields.GrassesInTransparentRangeSize, hits.Length); i++)
        {
            var grass = GrassOf(f, hits[i]);
            if (grass == null || grass->Fields.IsInTransparentRange) continue;
            if (grass->Fields.RegionIndex != head->Fields.GrassRegionCollided || !IsInTransparentRange(c, grass)) continue;
            c->Fields.GrassesInTransparentRange[i] = grass->EntityRef;
            SetTransparent(f, c, grass, true);
        }
    }

    static void CheckGrassesOutsideRange(Frame f, PlayerCharacter* c)
    {
        var head = f.GetHeadCollider(c->Fields.HeadCollider);
        foreach (ref var reference in (Span<EntityRefGrass>)c->Fields.GrassesInTransparentRange)
        {
            var grass = f.GetGrass(reference);
            if (grass == null || !grass->Fields.IsInTransparentRange) continue;
            if (head != null && IsInTransparentRange(c, grass) && head->Fields.IsCollided && head->Fields.GrassRegionCollided == grass->Fields.RegionIndex
                && !head->Feeding.IsEating && !head->Feeding.HasMoreToEat) continue;
            SetTransparent(f, c, grass, false);
            reference = default;
        }
    }

    static bool IsInTransparentRange(PlayerCharacter* c, Grass* grass) =>
        Utils.IsPointWithinSqrDistance(grass->Transform.Position, c->Transform.Position, c->Stats.GrassTransparentRange);

    static void SetTransparent(Frame f, PlayerCharacter* c, Grass* grass, bool isTransparent)
    {
        grass->Fields.IsInTransparentRange = isTransparent;
        f.Events.GrassTransparencyChanged(c->Fields.PlayerId, grass->EntityRef, isTransparent, IsRoundEnd: false);
    }
}
