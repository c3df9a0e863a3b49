/*
 * Checks the places where animals start, hide, search, escape and leap against the solids and
 * walking ways of the ground. The methods add to the shared list of faults through Must and go on,
 * so that one bad place does not hide the next. None of them needs a result of another.
 */
namespace Velmora.Maps;

/// <summary>Where characters start, run, leap and look.</summary>
public sealed partial class MapCheck
{
    void Places()
    {
        (string What, IEnumerable<Fix2> At, double Room, double Apart)[] lists =
        [
            ("prey spawn", map.PreySpawns, 0.8, 2), ("predator spawn", map.PredatorSpawns, 0.8, 2), ("general spawn", map.GeneralSpawns, 0.8, 8),
            ("search point", map.SearchPoints, 0.8, 3), ("pickup", map.Pickups.Select(p => p.At), 0.7, 3),
            ("escape point", map.EscapePoints.Select(e => e.At), 0.7, 1.2),
            ("patch of grass", map.Grass.Select(g => g.At), 0.5, 0.5),
        ];
        // One search from the first prey spawn serves all lists, so there has to be such a spawn.
        var way = ground.WaysFrom(map.PreySpawns[0]);
        // room is the radius to keep free around a place, apart the least distance within its own
        // list; places of different lists are not compared.
        foreach (var (what, list, room, apart) in lists)
        {
            var places = list.Select(p => (Point)p).ToArray();
            foreach (var (i, at) in places.Index())
            {
                Must(at.Length > 0.01, $"a {what} lies at (0, 0), which means none");
                Must(ground.HasRoom(at, room), $"the {what} at {at} needs {room} of room around it");
                Must(double.IsFinite(way(at)), $"nobody can walk to the {what} at {at}");
                // Looking only at earlier places compares each pair once and names the later one.
                Must(places.Take(i).All(other => other.To(at) >= apart), $"the {what} at {at} is less than {apart} from another");
            }
        }
    }

    void Starts()
    {
        Point[] prey = [.. map.PreySpawns], predators = [.. map.PredatorSpawns];
        foreach (var first in prey.Concat(predators))
        {
            var second = prey.MaxBy(p => p.To(first));           // where the second animal of a duel starts
            Must(second.To(first) >= 25 && !ground.Sees(first, second), $"a duel from {first} starts too near or in plain view, with the other at {second}");
        }
        foreach (var a in prey)
        {
            Must(map.Grass.Any(g => a.To(g.At) <= 10), $"there is no grass within 10 of the prey spawn at {a}");
            // From 22 on plain view is allowed, from 16 to 22 something high has to stand between:
            // at 18 a wall passes, open ground does not.
            foreach (var b in predators)
                Must(a.To(b) >= 22 || a.To(b) >= 16 && !ground.Sees(a, b),
                    $"the prey spawn at {a} is too near to the predator spawn at {b}, or in its plain view");
        }
    }

    void Escapes()
    {
        Point[] places = [.. map.EscapePoints.Select(e => (Point)e.At)];
        var links = map.EscapePoints.Select(e => e.Links).ToArray();
        foreach (var (i, own) in links.Index())
        {
            Must(own.Length > 0 && own.Distinct().Count() == own.Length && !own.Contains(i),
                $"the escape point {i} has no link, a double one, or one to itself");
            foreach (int to in own)
            {
                Must(to >= 0 && to < links.Length && links[to].Contains(i), $"the escape point {i} links to {to}, but not the other way round");
                // An index past the end is already a fault above and must not reach places.
                Must(to >= links.Length || ground.CanRun(places[i], places[to]), $"something stands between the escape points {i} and {to}");
            }
        }
        // One cell is enough to report; a bare corner would otherwise add a fault for each of its
        // cells.
        foreach (var p in ground.Walkable)
            if (places.Min(e => e.To(p)) > 8) { Must(false, $"there is no escape point within 8 of {p}"); break; }
    }

    void Leaps()
    {
        double probe = JumpSystem.jumpOffset.Y.ToFloat();
        foreach (var jump in map.Jumps)
        {
            string name = $"the jump {jump.Index} at {jump.Trigger.At}";
            // At angle 0 ahead is (0, 1) and aside is (1, 0), to the right.
            Point ahead = Point.Facing(jump.Trigger.Angle.ToFloat()), aside = new(ahead.Y, -ahead.X);
            Point start = jump.Trigger.At, across = (Point)jump.Target.At - start;
            // The dot products split the leap into its length along the heading, which may be off
            // by 0.15, and its drift to the side, at most 0.3.
            Must(Math.Abs(across.Dot(ahead) - probe) <= 0.15 && Math.Abs(across.Dot(aside)) <= 0.3, $"{name} has to land {probe} straight ahead");
            // The line ends 0.6 behind the trigger because CanRun keeps 0.5 free around it, and
            // the solid to leap over may begin right ahead.
            Must(ground.CanRun(start - ahead * 3.2, start - ahead * 0.6), $"{name} has no run-up of 3");
            // A half width of 2 tests lines at -1.5, 0 and 1.5; at 0.5 or less all three fall on
            // the middle.
            double edge = Math.Max(0, jump.Trigger.HalfWidth.ToFloat() - 0.5);
            foreach (var from in (Point[])[start - aside * edge, start, start + aside * edge])
            {
                var below = ground.Solids.Where(s => s.Shape.DistanceTo(from, from + ahead * probe) <= 0).ToArray();
                // All is true for an empty list, so the length has to be tested as well.
                Must(below.Length > 0 && below.All(s => s.Low), $"{name} has to lead over something low, and over nothing high");
            }
            // The walk round has to cost 8 or more; where no way leads it is infinite and passes
            // too.
            Must(ground.WaysFrom(start - ahead * 0.6)(jump.Target.At + Fix2.FromHeading(jump.Trigger.Angle) * Fix.Half) >= 8, $"{name} is no shortcut");
        }
    }
}
