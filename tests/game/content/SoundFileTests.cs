using Velmora.Game.Content.Sound;

namespace Velmora.Game.Tests.Content;

public class SoundFileTests
{
    /// <summary>Two whole waves of a tone, longer than the file's inner pieces, so that every seam is heard.</summary>
    [Fact]
    public void A_loop_is_read_as_it_was_written_and_goes_on_without_a_seam()
    {
        const int length = 7777;
        var tone = Enumerable.Range(0, length).Select(i => 0.5f * MathF.Sin(i * MathF.Tau * 80 / length)).ToArray();
        var reader = new QoaReader(new Recording(tone).Pack());
        var heard = new short[length * 3];
        for (int at = 0; at < heard.Length; at += 1111) Assert.Equal(Math.Min(1111, heard.Length - at), reader.Read(heard.AsSpan(at, Math.Min(1111, heard.Length - at)), loops: true));
        Assert.All(heard.Index(), sample => Assert.InRange(sample.Item, tone[sample.Index % length] * 32767 - 200, tone[sample.Index % length] * 32767 + 200));
        Assert.Equal(0, reader.Read(heard, loops: false));
    }
}
