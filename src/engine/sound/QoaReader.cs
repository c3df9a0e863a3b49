using System.Buffers.Binary;

namespace Velmora.Engine;

/// <summary>Reads a sound in the QOA format piece by piece, as often as it is wanted.</summary>
public sealed class QoaReader
{
    const int fileHead = 8, frameHead = 8, memory = 16; // bytes; each channel's predictor stands before its slices
    readonly byte[] file;
    readonly int total;
    readonly short[] frame;
    int at = fileHead, left; // the next frame, and how many samples of each channel are still to come
    int taken, ready;        // samples of this frame, all channels counted

    public QoaReader(byte[] file)
    {
        this.file = file;
        int head = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(fileHead));
        (Channels, Rate) = (head >> 24, head & 0xFFFFFF);
        left = total = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(4));
        frame = new short[Qoa.FrameLength * Channels];
    }

    public int Channels { get; }
    public int Rate { get; }

    /// <summary>Fills a buffer with what comes next, beginning anew behind the end of a loop.</summary>
    /// <returns>How much it was; less means that the sound is over.</returns>
    public int Read(Span<short> samples, bool loops)
    {
        int done = 0;
        while (done < samples.Length)
        {
            if (taken == ready)
            {
                if (left == 0 && !loops) break;
                if (left == 0) (at, left) = (fileHead, total);
                Decode();
            }
            int count = Math.Min(samples.Length - done, ready - taken);
            frame.AsSpan(taken, count).CopyTo(samples[done..]);
            (done, taken) = (done + count, taken + count);
        }
        return done;
    }

    void Decode()
    {
        int count = BinaryPrimitives.ReadUInt16BigEndian(file.AsSpan(at + 4)), slices = at + frameHead + memory * Channels;
        for (int channel = 0; channel < Channels; channel++)
        {
            var predictor = Remembered(at + frameHead + memory * channel);
            for (int start = 0, slice = slices + 8 * channel; start < count; start += Qoa.SliceLength, slice += 8 * Channels)
            {
                ulong bits = BinaryPrimitives.ReadUInt64BigEndian(file.AsSpan(slice));
                var distances = Qoa.Distances[bits >> 60];
                bits <<= 4;
                for (int i = start, end = Math.Min(start + Qoa.SliceLength, count); i < end; i++, bits <<= 3)
                {
                    int distance = distances[bits >> 61], sample = Math.Clamp(predictor.Next + distance, short.MinValue, short.MaxValue);
                    frame[i * Channels + channel] = (short)sample;
                    predictor.Learn(sample, distance);
                }
            }
        }
        (taken, ready, left) = (0, count * Channels, left - count);
        at = slices + 8 * Channels * ((count + Qoa.SliceLength - 1) / Qoa.SliceLength);
    }

    Qoa.Predictor Remembered(int from)
    {
        return new() { H0 = Number(0), H1 = Number(1), H2 = Number(2), H3 = Number(3), W0 = Number(4), W1 = Number(5), W2 = Number(6), W3 = Number(7) };

        int Number(int i) => BinaryPrimitives.ReadInt16BigEndian(file.AsSpan(from + i * 2));
    }
}
