using System.Buffers.Binary;

namespace Forge.Synth;

/// <summary>From a mix to the compressed file that the game plays, and back.</summary>
static class PackedSound
{
    const int CodeBits = 3;
    const float FullScale = short.MaxValue;

    /// <summary>A sound that is the same on both sides is kept only once.</summary>
    public static byte[] Pack(Mix mix)
    {
        var channels = mix.Left.AsSpan().SequenceEqual(mix.Right) ? [mix.Left] : mix.Channels;
        var packers = Array.ConvertAll(channels, channel => new Packer(channel));
        var length = mix.Left.Length;
        List<ulong> words = [(ulong)Qoa.Mark << 32 | (uint)length];
        for (var start = 0; start < length; start += Qoa.FrameLength)
            AddFrame(words, packers, start, Math.Min(Qoa.FrameLength, length - start));

        var file = new byte[words.Count * sizeof(ulong)];
        for (var i = 0; i < words.Count; i++) BinaryPrimitives.WriteUInt64BigEndian(file.AsSpan(i * sizeof(ulong)), words[i]);
        return file;
    }

    static void AddFrame(List<ulong> words, Packer[] packers, int start, int length)
    {
        var bytes = Qoa.FrameBytes(length, packers.Length);
        words.Add((ulong)packers.Length << 56 | (ulong)Wave.Rate << 32 | (ulong)length << 16 | (uint)bytes);
        foreach (var packer in packers) words.AddRange(packer.Prediction.Past, packer.Prediction.Weights);
        for (var done = 0; done < length; done += Qoa.SliceLength)
            foreach (var packer in packers) words.Add(packer.Slice(start + done, Math.Min(Qoa.SliceLength, length - done)));
    }

    public static Mix Unpack(byte[] file, bool loops = false)
    {
        var header = Qoa.Header.ReadOrNone(file)!.Value;
        var mix = new Mix(header.Length / (double)Wave.Rate, loops);
        var frame = new short[Qoa.FrameLength * header.Channels];
        for (var start = 0; start < header.Length; start += Qoa.FrameLength)
        {
            var length = Qoa.ReadFrame(file, start / Qoa.FrameLength, header.Channels, frame);
            for (var i = 0; i < length; i++)
            {
                mix.Left[start + i] = frame[i * header.Channels] / FullScale;
                mix.Right[start + i] = frame[(i + 1) * header.Channels - 1] / FullScale;
            }
        }
        return mix;
    }

    /// <summary>Packs one channel slice by slice, each at the coarseness that errs least.</summary>
    sealed class Packer(float[] samples)
    {
        /// <summary>
        /// Loudness seldom jumps, so all coarsenesses are tried only when the last one errs this many times more than it did.
        /// </summary>
        const int Surprise = 3;
        /// <summary>
        /// After a sharp attack the closest packing can teach the prediction to swing out of range, which is heard as a crack.
        /// </summary>
        const float SafeStrain = 9, StrainCost = 2_000_000;

        int coarseness;
        long lastError;

        public Qoa.Prediction Prediction { get; private set; } = Qoa.Prediction.Fresh;

        public ulong Slice(int start, int length)
        {
            var slice = samples.AsSpan(start, length);
            var best = Try(slice, coarseness, long.MaxValue);
            var reach = best.Error > Surprise * lastError ? Qoa.Steps.Length : 1;
            for (var tried = Math.Min(coarseness + reach, Qoa.Steps.Length - 1); tried >= Math.Max(0, coarseness - reach); tried--)
                if (tried != coarseness && Try(slice, tried, best.Error) is var attempt && attempt.Error < best.Error) best = attempt;
            coarseness = best.Coarseness;
            lastError = best.Error;
            Prediction = best.After;
            return best.Bits << (Qoa.SliceLength - length) * CodeBits;
        }

        Attempt Try(ReadOnlySpan<float> slice, int tried, long errorToBeat)
        {
            var steps = Qoa.Steps[tried];
            var prediction = Prediction;
            var bits = (ulong)tried;
            var error = 0L;
            for (var i = 0; i < slice.Length && error < errorToBeat; i++)
            {
                var wanted = (int)(slice[i] * FullScale);
                var code = NearestCode(wanted - prediction.Guess, steps);
                long wrong = prediction.Next(steps[code]) - wanted;
                error += wrong * wrong;
                bits = bits << CodeBits | (uint)code;
            }
            var overstrain = Math.Max(0, prediction.Strain - SafeStrain);
            return new(tried, error + (long)(StrainCost * overstrain * overstrain), bits, prediction);
        }

        /// <summary>The steps come in pairs of growing size, each first upwards and then downwards.</summary>
        static int NearestCode(int miss, int[] steps)
        {
            var twice = 2 * Math.Abs(miss);
            var pair = (twice > steps[0] + steps[2] ? 1 : 0)
                + (twice > steps[2] + steps[4] ? 1 : 0)
                + (twice > steps[4] + steps[6] ? 1 : 0);
            return 2 * pair + (miss < 0 ? 1 : 0);
        }

        readonly record struct Attempt(int Coarseness, long Error, ulong Bits, Qoa.Prediction After);
    }
}
