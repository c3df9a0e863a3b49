namespace Velmora.Game.Match.Views.Fog;

/// <summary>Shows its things only while somebody of the player's side sees one of its points. While the component is off they are always shown.</summary>
/// <param name="hides">What goes: the model, its circle, its name.</param>
public sealed class FogOfWarHider(params Node[] hides) : Component
{
    /// <summary>Where it can be seen, relative to its node: head and tail stick out first.</summary>
    public Vector3[] SamplePoints { get; init; } = [default];

    public bool IsSeen { get; private set; }

    protected override void OnActivate() => Show(false);
    protected override void OnDeactivate() => Show(true);

    internal void Look(FogOfWarWorld world)
    {
        bool seen = false;
        var place = Node.World;
        foreach (var point in SamplePoints)
        {
            var at = Vector3.Transform(point, place);
            if (seen = world.Sees(new(at.X, at.Z))) break;
        }
        if (seen != IsSeen) Show(seen);
    }

    void Show(bool seen)
    {
        IsSeen = seen;
        foreach (var node in hides) if (node.Exists) node.Active = seen;
    }
}
