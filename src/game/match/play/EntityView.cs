using Velmora.Lockstep;

namespace Velmora.Game.Match.Play;

/// <summary>Names the entity of the match that a node of the scene shows. <see cref="EntityViewUpdater"/> makes, moves and removes such nodes.</summary>
public sealed class EntityView : Component
{
    public EntityRef EntityRef { get; internal set; }
}
