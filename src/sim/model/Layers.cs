namespace Velmora.Sim;

/// <summary>The physics layers of a match.</summary>
public static class Layers
{
    /// <summary>Pickups have no layer of their own.</summary>
    public const byte Default = 0;
    /// <summary>Water and low obstacles stop animals, but can be looked and leapt over.</summary>
    public const byte Low = 10;
    public const byte Obstacle = 11;
    public const byte Player = 12;
    public const byte Grass = 13;
    public const byte Pickup = 14;
    public const byte Jump = 15;
    public const byte Sensor = 16;

    /// <summary>Who bumps into or steps on whom. Grass and sensors are only asked for, so they meet nobody.</summary>
    public static void Connect(PhysicsWorld physics)
    {
        foreach (byte other in (ReadOnlySpan<byte>)[Default, Low, Obstacle, Player, Jump]) physics.LetMeet(Player, other);
    }
}
