/*
 * Collects the faults of one map as sentences; an empty list means that it passed. Run builds the
 * checker, which derives the ground from the map, and then calls the checks one after another.
 * They share only the map, the ground and the list of faults, which Must fills. A fault does not
 * stop the run, so a check cannot rely on an earlier one having passed.
 */
namespace Velmora.Maps;

/// <summary>Names everything that is wrong with a map: what the rules cannot hold, what nobody can reach, what would be unfair.</summary>
public sealed partial class MapCheck
{
    readonly MapFile map;
    readonly Ground ground;
    readonly List<string> faults = [];

    MapCheck(MapFile map) => (this.map, ground) = (map, new(map));

    public static IReadOnlyList<string> Run(MapFile map)
    {
        var check = new MapCheck(map);
        check.Counts();
        check.Shapes();
        check.Regions();
        check.Places();
        check.Starts();
        check.Escapes();
        check.Leaps();
        return check.faults;
    }

    /// <summary>
    /// The text is built before the call even when all is fine, so whatever it mentions has to be
    /// valid for good maps too.
    /// </summary>
    void Must(bool isFine, string fault) { if (!isFine) faults.Add(fault); }

    void Counts()
    {
        Between(map.Grass.Length, 1, 256, "patches of grass");
        Between(map.Interactables.Length, 0, InteractableObstacle.MAX_COUNT, "interactable obstacles");
        Between(map.Jumps.Length, 0, JumpTrigger.MAX_COUNT, "jumps");
        Between(map.PreySpawns.Length, 4, GameData.PreySpawnPointIsOccupiedSize, "prey spawns");
        Between(map.PredatorSpawns.Length, 4, GameData.PredatorSpawnPointIsOccupiedSize, "predator spawns");
        Between(map.GeneralSpawns.Length, 8, GameData.GeneralSpawnPointIsOccupiedSize, "general spawns");
        Between(map.Pickups.Length, 2, 256, "pickup points");
        Between(map.SearchPoints.Length, 2, GameData.SearchPointLastVisitedArraySize, "search points");
        Between(map.EscapePoints.Length, 2, 256, "escape points");
        // Both kinds share one limit, so each can keep its own above and still be too many
        // together.
        Between(map.Grass.Length + map.Interactables.Length, 1, GameData.StaticReferencesSize, "patches and interactable obstacles together");
        Must(map.DataId == $"{map.Scene}MapData", $"the dataId is {map.DataId}, not {map.Scene}MapData");
        // Unlike the regions below, jumps may leave gaps in their numbers.
        Must(map.Jumps.DistinctBy(j => j.Index).Count() == map.Jumps.Length && map.Jumps.All(j => j.Index is >= 0 and < 256),
            "jumps need numbers of their own, from 0 to 255");
        var regions = map.Grass.Select(g => g.Region).Distinct().Order().ToArray();
        // Sorted and without doubles, the numbers have to equal 0, 1, 2 and so on: 0, 1, 3 fails,
        // because 3 stands where 2 is expected.
        Must(regions.Length <= 256 && regions.SequenceEqual(Enumerable.Range(0, regions.Length)),
            "the regions of grass have to be numbered from 0 without gaps");

        // Both ends are allowed.
        void Between(int count, int least, int most, string what) =>
            Must(count >= least && count <= most, $"there are {count} {what}; there may be {least} to {most}");
    }

    void Shapes()
    {
        Must(new Polygon(map.Border.Outline).IsCounterClockwise, "the border has to run counter-clockwise");
        foreach (var solid in ground.Solids)
        {
            var corners = solid.Shape.Corners;
            Must(corners.Length is >= 3 and <= 8, $"{solid} has {corners.Length} corners; it may have 3 to 8");
            var sides = solid.Shape.Sides.Select(s => s.To - s.From).ToArray();
            // Each side has to turn left into the next, as (1, 0) into (0, 1) with a cross product
            // of 1. A corner on a straight line or a doubled one gives 0 and fails as well.
            Must(sides.Index().All(s => s.Item.Cross(sides[(s.Index + 1) % sides.Length]) > 0), $"{solid} is not convex, or runs clockwise");
        }

        // Somebody who fits into a gap has to come out on the other side, and whoever does not must see it.
        var solids = ground.Solids.Where(s => s.What != "border").ToArray();
        var water = map.Water.Select(w => w.Kind).ToHashSet();
        for (int i = 0; i < solids.Length; i++)
            foreach (var other in solids.Take(i))
            {
                // Pieces of water may lie at any distance from each other. They are known by their
                // kind alone, so an obstacle with the same kind counts as water here.
                if (water.Contains(solids[i].What) && water.Contains(other.What)) continue;
                // Saves the exact distance for pairs far apart. With radii 2 and 1 and centres 5
                // apart the gap is at least 2, which passes anyway. The 1.4 must not drop below
                // the 1.35 of the next test.
                if (solids[i].Shape.Centre.To(other.Shape.Centre) > solids[i].Shape.Radius + other.Shape.Radius + 1.4) continue;
                double gap = solids[i].Shape.DistanceTo(other.Shape);
                // Touching solids have a gap of 0 and pass; a gap of 1 fails.
                Must(gap is < 0.9 or > 1.35, $"the gap of {gap:0.00} between {solids[i]} and {other} is too narrow to pass and too wide to look closed");
            }
    }

    /// <summary>Patches of a region stand together and hide an animal that looks any way.</summary>
    void Regions()
    {
        // A and B are half the sides of a patch, so two patches touch when their centres are no
        // more than twice that apart on both axes.
        double width = Utils.GrassShape.A.ToFloat(), height = Utils.GrassShape.B.ToFloat();
        double head = Utils.HeadColliderShape.A.ToFloat(), tail = Utils.TailColliderShape.A.ToFloat();
        // The largest head offset of all characters is used, and for the tail as well.
        double reach = MatchAssets.All.All<CharacterSpec>().Max(s => s.headColliderOffset.Y).ToFloat();
        foreach (var region in map.Grass.GroupBy(g => g.Region))
        {
            var patches = region.Select(g => (Point)g.At).ToArray();
            string name = $"the grass region {region.Key} at {patches[0]}";
            Must(region.DistinctBy(g => g.HideInZombieTag).Count() == 1, $"{name} loses only a part of its patches in Zombie Tag");
            foreach (var at in patches)
            {
                // A patch is no neighbour to itself, so a region of a single patch fails.
                Must(patches.Any(o => o != at && Math.Abs(o.X - at.X) <= 2 * width && Math.Abs(o.Y - at.Y) <= 2 * height),
                    $"{name} has a patch that stands apart, at {at}");
                // Tries 16 headings, 22.5 degrees apart, with the animal's middle on the patch:
                // the head lies at reach ahead, the tail equally far behind.
                Must(Enumerable.Range(0, 16).Select(turn => Point.Facing(turn * Math.PI / 8) * reach).All(d => Covers(at + d, head) && Covers(at - d, tail)),
                    $"{name} does not hide an animal at {at}");
            }
            // Only regions with higher numbers are compared, so each pair is looked at once.
            // Exactly twice the half side still counts as touching, as it does within a region.
            foreach (var other in map.Grass.Where(g => g.Region > region.Key).Select(g => (Point)g.At))
                Must(patches.All(at => Math.Abs(other.X - at.X) > 2 * width || Math.Abs(other.Y - at.Y) > 2 * height),
                    $"{name} touches another region at {other}");

            // Measures from p to the nearest edge of a patch, 0 inside it. The circle need only
            // touch: with a half side of 1 and a radius of 0.3, a point 1.2 from the centre along
            // one axis is covered, one at 1.4 is not.
            bool Covers(Point p, double radius) => patches.Any(g =>
                new Point(Math.Max(0, Math.Abs(p.X - g.X) - width), Math.Max(0, Math.Abs(p.Y - g.Y) - height)).Length <= radius);
        }
    }
}
