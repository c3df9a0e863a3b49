namespace Velmora.Game.Tutorial;

/// <summary>An animal's other end. Whoever hides his head alone is seen.</summary>
public sealed class LocalTailCollider(LocalPlayer player, LocalGame game)
{
    const float behind = 0.6f, radius = 0.15f;

    public LocalGrass? Grass { get; private set; }

    public void Feel() => Grass = game.GetGrass(player.Node.Position - player.Node.Ahead * behind, radius, Grass);
    public void Forget() => Grass = null;
}
