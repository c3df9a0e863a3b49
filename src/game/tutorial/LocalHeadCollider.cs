using Velmora.Sim;

namespace Velmora.Game.Tutorial;

/// <summary>An animal's head: it knows the tall grass that it reaches, and bites off some.</summary>
public sealed class LocalHeadCollider(LocalPlayer player, LocalGame game)
{
    const float ahead = 0.6f, radius = 0.25f, eatingRadius = 1, eatingSpeed = 4;

    /// <summary>As long as it reaches there, it stays the same.</summary>
    public LocalGrass? Grass { get; private set; }

    /// <param name="eatInput">Whoever eats stretches his neck.</param>
    public void Feel(bool eatInput) => Grass = game.GetGrass(player.Node.Position + player.Node.Ahead * ahead, eatInput ? eatingRadius : radius, Grass);
    public void Forget() => Grass = null;

    /// <returns>How much it was.</returns>
    public float EatGrass(float time)
    {
        float bite = GetGrassAmountToEat(Grass!, time);
        Grass!.SetEaten(bite);
        return bite;
    }

    static float GetGrassAmountToEat(LocalGrass grass, float time) =>
        MathF.Min(grass.CurrentAmount, time * eatingSpeed * 2 * grass.GrassType switch { GrassType.Weak => 0.75f, GrassType.Normal => 1.25f, _ => 1.5f });
}
