namespace Velmora.Sim;

/// <summary>Finds an animal's steps by the state that its animator is in.</summary>
public sealed class EventHandler : Asset
{
    ClipData?[] steps = [];

    public required AnimalType Animal { get; init; }
    /// <summary>Identifier texts of the <see cref="ClipData"/>. Of two with the same name the first counts.</summary>
    public required IReadOnlyList<string> AllClipsLinks { get; init; }
    /// <summary>Identifier text of the <see cref="AnimatorGraph"/>.</summary>
    public required string AnimatorGraphLink { get; init; }

    /// <summary>Null for a state without steps.</summary>
    public ClipData? StepsOf(int state) => (uint)state < (uint)steps.Length ? steps[state] : null;

    public override void Loaded(AssetDatabase assets)
    {
        var clips = AllClipsLinks.Select(assets.FindByGuid<ClipData>).ToList();
        var states = assets.FindByGuid<AnimatorGraph>(AnimatorGraphLink)?.States ?? [];
        steps = [.. states.Select(s => clips.Find(c => c?.AnimationName == $"{Animal}{ClipOf(s.Name)}"))];
    }

    static string ClipOf(string state) =>
        state.Contains("Walk") ? "_Walk" : state.Contains("Run") ? "_Run" : state.Contains("Jump") ? "_Jumping" : state.Contains("Win") ? "_Win" : "";
}
