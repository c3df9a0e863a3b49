namespace Velmora.Headless;

/// <summary>Presses at random, but always the same for a seed, a seat and a tick, so that a match can be left and taken up again.</summary>
public static class RandomPlayer
{
    const int TicksPerWhim = 25;
    [ThreadStatic] static BitStream? writer;

    public static void Press(int seed, int slot, TickInputs inputs)
    {
        var draw = Rng.FromSeed((seed * 31 + slot) * 31 + inputs.Tick / TicksPerWhim);
        var pace = (MovementType)draw.Next(0, 4);
        var angle = draw.Next(-Fix.Pi, Fix.Pi);
        var way = pace == MovementType.Idle ? default : Fix2.FromHeading(angle);
        writer ??= BitStream.Writer(Input.Size);
        writer.Rewind();
        Input.Write(writer, new()
        {
            Player = slot, RawMovement = way, Movement = way, MovementType = pace, LookAngle = angle, Eat = pace == MovementType.Idle,
        });
        writer.Written.CopyTo(inputs.Input(slot));
    }
}
