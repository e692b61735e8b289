using System.Buffers.Binary;

namespace Engine.Sound;

/// <summary>The compressed form of sounds, a fifth of the plain size. Slices of 20 samples hold what a running prediction missed.</summary>
public static class Qoa
{
    public const int FrameLength = 5120, SliceLength = 20;
    public const uint Mark = 0x716f6166; // "qoaf"
    const int FileHeader = 8, FrameHeader = 8, Memory = 16, Slice = 8;

    /// <summary>What a code of 0 to 7 stands for, at each of the 16 coarsenesses that a slice can have.</summary>
    public static readonly int[][] Steps = [.. Enumerable.Range(1, 16).Select(StepsAt)];

    static int[] StepsAt(int coarseness)
    {
        double[] misses = [0.75, -0.75, 2.5, -2.5, 4.5, -4.5, 7, -7];
        var scale = Math.Round(Math.Pow(coarseness, 2.75));
        return Array.ConvertAll(misses, miss => (int)Math.Round(miss * scale, MidpointRounding.AwayFromZero));
    }

    /// <summary>What a file says of itself at its start.</summary>
    public readonly record struct Header(int Length, int Channels, int Rate)
    {
        public const int Size = FileHeader + FrameHeader;
        public float Seconds => Length / (float)Rate;

        public static Header? ReadOrNone(ReadOnlySpan<byte> start)
        {
            if (start.Length < Size || BinaryPrimitives.ReadUInt32BigEndian(start) != Mark) return null;
            var frame = BinaryPrimitives.ReadUInt64BigEndian(start[FileHeader..]);
            return new((int)BinaryPrimitives.ReadUInt32BigEndian(start[4..]), (int)(frame >> 56), (int)(frame >> 32 & 0xffffff));
        }
    }

    /// <summary>Where a frame begins in its file. All frames but the last are equally long.</summary>
    static int Start(int frame, int channels) => FileHeader + frame * FrameBytes(FrameLength, channels);

    public static int FrameBytes(int length, int channels) =>
        FrameHeader + channels * (Memory + (length + SliceLength - 1) / SliceLength * Slice);

    /// <summary>How long the whole file has to be.</summary>
    internal static int FileBytes(Header header)
    {
        var (frames, rest) = Math.DivRem(header.Length, FrameLength);
        return Start(frames, header.Channels) + (rest == 0 ? 0 : FrameBytes(rest, header.Channels));
    }

    /// <summary>Unpacks one frame, channel beside channel, and returns how many samples each channel has.</summary>
    public static int ReadFrame(ReadOnlySpan<byte> file, int frame, int channels, Span<short> samples)
    {
        var at = Start(frame, channels);
        var length = (int)(BinaryPrimitives.ReadUInt64BigEndian(file[at..]) >> 16 & 0xffff);
        at += FrameHeader;
        Span<Prediction> predictions = stackalloc Prediction[channels];
        foreach (ref var prediction in predictions)
        {
            prediction = Prediction.Read(file[at..]);
            at += Memory;
        }
        for (var start = 0; start < length; start += SliceLength)
            for (var channel = 0; channel < channels; channel++, at += Slice)
            {
                var bits = BinaryPrimitives.ReadUInt64BigEndian(file[at..]);
                var steps = Steps[bits >> 60];
                for (int i = start, end = Math.Min(start + SliceLength, length); i < end; i++, bits <<= 3)
                    samples[i * channels + channel] = (short)predictions[channel].Next(steps[bits >> 57 & 7]);
            }
        return length;
    }

    /// <summary>Guesses the next sample from the last four, and learns from what it missed.</summary>
    public struct Prediction
    {
        int past1, past2, past3, past4, weight1, weight2, weight3, weight4;

        public static Prediction Fresh => new() { weight3 = -8192, weight4 = 16384 };

        public readonly int Guess => past1 * weight1 + past2 * weight2 + past3 * weight3 + past4 * weight4 >> 13;

        /// <summary>How large the weights have grown: 5 when fresh. Beyond some 10 the guesses swing wildly.</summary>
        public readonly float Strain => new Vector4(weight1, weight2, weight3, weight4).LengthSquared() / (8192 * 8192);

        /// <summary>The sample that is heard when the guess was wrong by this much.</summary>
        public int Next(int miss)
        {
            var heard = Math.Clamp(Guess + miss, short.MinValue, short.MaxValue);
            var change = miss >> 4;
            weight1 += past1 < 0 ? -change : change;
            weight2 += past2 < 0 ? -change : change;
            weight3 += past3 < 0 ? -change : change;
            weight4 += past4 < 0 ? -change : change;
            (past1, past2, past3, past4) = (past2, past3, past4, heard);
            return heard;
        }

        internal static Prediction Read(ReadOnlySpan<byte> memory)
        {
            int Word(ReadOnlySpan<byte> from, int i) => BinaryPrimitives.ReadInt16BigEndian(from[(2 * i)..]);
            return new()
            {
                past1 = Word(memory, 0), past2 = Word(memory, 1), past3 = Word(memory, 2), past4 = Word(memory, 3),
                weight1 = Word(memory, 4), weight2 = Word(memory, 5), weight3 = Word(memory, 6), weight4 = Word(memory, 7),
            };
        }

        public readonly ulong Past => Pack(past1, past2, past3, past4);
        public readonly ulong Weights => Pack(weight1, weight2, weight3, weight4);

        static ulong Pack(int a, int b, int c, int d) =>
            (ulong)(ushort)a << 48 | (ulong)(ushort)b << 32 | (ulong)(ushort)c << 16 | (ushort)d;
    }
}
