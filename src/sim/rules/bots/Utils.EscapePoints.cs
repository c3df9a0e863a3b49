namespace Velmora.Sim;

/// <summary>The net of escape points that fleeing bots run along.</summary>
public static unsafe partial class Utils
{
    // A point nearer than this has been reached already.
    static readonly Fix NearestEscape = 1 + Tenth;
    const int EscapeRange = 10, WidestEscapeRange = 100;

    /// <summary>How far a bot has to look for its next escape point: usually 10 units, more where none is that near.</summary>
    static Fix GetEscapeRange(EscapeReferencePoint[] points, PlayerCharacter* prey)
    {
        for (int range = EscapeRange; range < WidestEscapeRange; range++)
            foreach (var point in points)
                if (IsInEscapeRange(point, prey, range)) return range;
        return WidestEscapeRange;
    }

    static bool IsInEscapeRange(EscapeReferencePoint point, PlayerCharacter* prey, Fix range)
    {
        var distance = GetSquareDistance(prey->Transform.Position, point.Position);
        return distance >= NearestEscape * NearestEscape && distance <= range * range;
    }

    public static EscapeReferencePoint? GetEscapePointWithPosition(Frame f, Fix2 escapePosition)
    {
        foreach (var point in f.MapData?.EscapePoints ?? []) if (point.Position == escapePosition) return point;
        return null;
    }

    /// <summary>Whether some escape point gives one of the two a longer lead than the present one.</summary>
    public static bool HasBetterPoint(Frame f, PlayerCharacter* player, PlayerCharacter* opponent, Fix preyDistanceToPoint, Fix predatorDistanceToPoint)
    {
        var points = f.MapData?.EscapePoints ?? [];
        var range = GetEscapeRange(points, player);
        var lead = Fix.Abs(preyDistanceToPoint - predatorDistanceToPoint);
        foreach (var point in points)
        {
            if (!IsInEscapeRange(point, player, range)) continue;
            var own = GetSquareDistance(player->Transform.Position, point.Position);
            var theirs = GetSquareDistance(opponent->Transform.Position, point.Position);
            if (Fix.Abs(own - theirs) > lead) return true;
        }
        return false;
    }

    /// <summary>The escape point to run to and the one to run on to: together they lead farthest from all hunters without passing one.</summary>
    /// <returns>False when there is no such plan.</returns>
    public static bool FindEscapeRoute(Frame f, PlayerCharacter* prey, ReadOnlySpan<Fix2> predators, out Fix2 first, out Fix2 second)
    {
        (first, second) = (default, default);
        var points = f.MapData?.EscapePoints ?? [];
        var range = GetEscapeRange(points, prey);
        Fix best = 0;
        bool hasPlan = false;
        foreach (var point in points)
        {
            if (point.LinkedPoints.Length == 0 || !IsInEscapeRange(point, prey, range)) continue;
            var lead = Fix.Abs(GetAveragePredatorsToPointDistance(point.Position, predators) - Fix2.Distance(prey->Transform.Position, point.Position));
            bool isBlocked = DoesRunIntoPredator(prey->Transform.Position, point.Position, predators);
            foreach (var linked in point.LinkedPoints)
            {
                var worth = GetAveragePredatorsToPointDistance(linked, predators) + lead;
                if (hasPlan && (isBlocked || worth <= best)) continue;
                (first, second, best, hasPlan) = (point.Position, linked, worth, true);
            }
        }
        return hasPlan;
    }

    static Fix GetAveragePredatorsToPointDistance(Fix2 point, ReadOnlySpan<Fix2> predators)
    {
        Fix sum = 0;
        foreach (var predator in predators) sum += Fix2.Distance(point, predator);
        return predators.IsEmpty ? 0 : sum / predators.Length;
    }

    static bool DoesRunIntoPredator(Fix2 origin, Fix2 target, ReadOnlySpan<Fix2> predators)
    {
        foreach (var predator in predators)
            if (new Convex { Centre = predator, Radius = 3 }.Crosses(origin, target)) return true;
        return false;
    }

    /// <summary>Of the points linked to this one, the farthest from an opponent.</summary>
    public static Fix2 GetFurthestLinkedPoint(PlayerCharacter* nearestOpponent, EscapeReferencePoint escapePoint)
    {
        var there = nearestOpponent->Transform.Position;
        var farthest = escapePoint.LinkedPoints[0];
        foreach (var linked in escapePoint.LinkedPoints)
            if (GetSquareDistance(linked, there) > GetSquareDistance(farthest, there)) farthest = linked;
        return farthest;
    }
}
