/*
 * Builds the animation assets of one animal: clips with the times of its footfalls, the animator
 * graph and the handler that ties them together. Make takes clip lengths from the state table, and
 * Ways turns state names into indices of that same table. The handler refers to clips and graph by
 * Guid and looks them up when it is loaded.
 */
namespace Velmora.Sim;

/// <summary>How the animals' animators go from one animation to the next. All animals move by the same graph.</summary>
[OutsideSimulation]
public static class AnimalMotion
{
    /// <summary>
    /// Fade times. Quick also serves as the movement limit between standing and sneaking in Ways,
    /// so changing it moves that limit too.
    /// </summary>
    static readonly Fix Quick = Fix.Ratio(1, 10), Smooth = Fix.Ratio(1, 5);

    /// <summary>
    /// A state's position is its index in the ways and in EventHandler.StepsOf. Names matter as
    /// well: EventHandler picks a clip by the word Walk, Run, Jump or Win in them.
    /// </summary>
    static readonly AnimatorGraph.State[] States =
    [
        new("Idle", 2, Loops: true), new("Sneak", Fix.Ratio(7, 5), Loops: true), new("Walk", 1, Loops: true), new("Run", Fix.Ratio(3, 5), Loops: true),
        new("Eat", Fix.Ratio(6, 5), Loops: true), new("Jump", Fix.Ratio(13, 20), Loops: false), new("Hit", 1, Loops: false), new("Caught", 2, Loops: true),
        new("GetUp", Fix.Half, Loops: false), new("Win", Fix.Ratio(6, 5), Loops: true), new("Lose", 2, Loops: true),
    ];

    public static IEnumerable<Asset> Make(AnimalType animal)
    {
        // The suffixes must match those in EventHandler.ClipOf, or the state ends up without
        // steps. Run lasts 0.6, so its feet land at 0.06 and 0.36 and lift at 0.18 and 0.48.
        var clips = new[] { ("Walk", "_Walk"), ("Run", "_Run"), ("Jump", "_Jumping"), ("Win", "_Win") }
            .Select(c => MakeClip($"{animal}{c.Item2}", States[State(c.Item1)].Length)).ToList();
        string graph = $"{animal}AnimatorGUID", handler = $"{animal}AnimationEventHandler";
        return
        [
            .. clips,
            new AnimatorGraph { Path = graph, Guid = graph, States = States, Ways = [.. Ways()] },
            new EventHandler { Path = handler, Guid = handler, Animal = animal, AnimatorGraphLink = graph, AllClipsLinks = [.. clips.Select(c => c.Guid)] },
        ];
    }

    /// <summary>Two feet touch the ground in every round of an animation.</summary>
    static ClipData MakeClip(string name, Fix length) => new()
    {
        Path = name, Guid = name, AnimationName = name,
        Start = [new(length / 10), new(length * 6 / 10)],
        End = [new(length * 3 / 10), new(length * 8 / 10)],
    };

    /// <summary>
    /// A misspelt name gives -1 instead of an exception.
    /// </summary>
    static int State(string name) => Array.FindIndex(States, s => s.Name == name);

    /// <summary>The first way that holds is taken, so what matters most comes first.</summary>
    static IEnumerable<AnimatorGraph.Way> Ways()
    {
        yield return Way("", "Win", Smooth, On(AnimatorParameters.Win));
        // A caught loser does not match here, so the ways for Caught further down still get their
        // turn.
        yield return Way("", "Lose", Smooth, On(AnimatorParameters.Lose), Off(AnimatorParameters.IsCaught));
        // Two ways out of Caught act as an "or": being told to get up, or no longer being caught.
        // The entry to Caught tests GetBackUp too, or it would pull the animal back while IsCaught
        // is still set.
        yield return Way("Caught", "GetUp", Quick, On(AnimatorParameters.GetBackUp));
        yield return Way("Caught", "GetUp", Quick, Off(AnimatorParameters.IsCaught));
        yield return Way("", "Caught", Quick, On(AnimatorParameters.IsCaught), Off(AnimatorParameters.GetBackUp));
        yield return Way("", "Hit", Quick, On(AnimatorParameters.HitTree));
        yield return Way("", "Jump", Quick, On(AnimatorParameters.IsJumping));
        yield return Way("Jump", "Idle", Quick, Off(AnimatorParameters.IsJumping));
        yield return Way("Hit", "Idle", Smooth) with { After = 1 };
        yield return Way("GetUp", "Idle", Smooth) with { After = 1 };

        // The movement bands leave no gap and do not overlap: from 0.75 Run, from 0.35 Walk, from
        // 0.1 Sneak, and below that Eat or Idle depending on IsEating. A movement of exactly 0.35
        // is Walk. Move a limit in both ways that share it.
        foreach (string from in (string[])["Idle", "Sneak", "Walk", "Run", "Eat"])
        {
            yield return Way(from, "Run", Smooth, AtLeast(Fix.Ratio(3, 4)));
            yield return Way(from, "Walk", Smooth, AtLeast(Fix.Ratio(7, 20)), Below(Fix.Ratio(3, 4)));
            yield return Way(from, "Sneak", Smooth, AtLeast(Quick), Below(Fix.Ratio(7, 20)));
            yield return Way(from, "Eat", Smooth, Below(Quick), On(AnimatorParameters.IsEating));
            yield return Way(from, "Idle", Smooth, Below(Quick), Off(AnimatorParameters.IsEating));
        }
    }

    static AnimatorGraph.Way Way(string from, string to, Fix fade, params AnimatorGraph.Test[] all) => new(State(from), State(to), fade, After: 0, all);
    static AnimatorGraph.Test On(int parameter) => new(parameter, Fix.One);
    static AnimatorGraph.Test Off(int parameter) => new(parameter, Fix.One, Below: true);
    static AnimatorGraph.Test AtLeast(Fix movement) => new(AnimatorParameters.Movement, movement);
    static AnimatorGraph.Test Below(Fix movement) => new(AnimatorParameters.Movement, movement, Below: true);
}
