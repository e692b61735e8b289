/*
 * Adds the echoes of a room to a stereo mix in place. AddTo sends each pair of samples through
 * Next, which smears them, reads and dulls the echo lines and feeds them back mixed; AddTo then
 * takes its output from dulled. The lines keep their sound between calls, so a second mix through
 * the same Reverb starts with the tail of the first.
 */
namespace Forge.Synth;

/// <summary>
/// Eight echo lines that feed each other. Before them, short lines smear each click, so that it comes back as a wash and not as a rattle.
/// </summary>
sealed class Reverb(Room room)
{
    const float Smear = 0.62f;
    static readonly double[] echoSeconds = [0.0301, 0.0337, 0.0391, 0.0445, 0.0499, 0.0565, 0.0627, 0.0711];

    readonly Line[] echoes = [.. echoSeconds.Select(seconds => new Line(seconds * room.Size))];
    /// <summary>
    /// The share that survives one trip through a line, so that long and short lines alike fall by
    /// 60 decibels in room.Seconds. In the Hall, 0.0301 of 1.7 seconds gives 0.001^0.0177, about
    /// 0.885.
    /// </summary>
    readonly float[] kept = [.. echoSeconds.Select(seconds => (float)Math.Pow(0.001, seconds * room.Size / room.Seconds))];
    readonly float[] dulled = new float[echoSeconds.Length];
    readonly Line[] leftSmears = [new(0.0047), new(0.0127), new(0.0223)], rightSmears = [new(0.0053), new(0.0113), new(0.0241)];
    readonly float damping = (float)Math.Exp(-Math.Tau * room.Tone / Wave.Rate);

    public void AddTo(Mix mix, float share)
    {
        var left = mix.Left;
        var right = mix.Right;
        // A loop begins with the echoes of its end.
        var warmUp = mix.Loops ? Math.Min(left.Length, Wave.Samples(room.Seconds * 1.5)) : 0;
        // Only fills the lines. It must run before the next loop, which overwrites the end of the
        // mix.
        for (var i = left.Length - warmUp; i < left.Length; i++) Next(left[i], right[i]);
        for (var i = 0; i < left.Length; i++)
        {
            Next(left[i], right[i]);
            left[i] += share * (dulled[0] - dulled[2] + dulled[4] - dulled[6]) / 2;
            right[i] += share * (dulled[1] - dulled[3] + dulled[5] - dulled[7]) / 2;
        }
    }

    void Next(float left, float right)
    {
        left = Smeared(left, leftSmears);
        right = Smeared(right, rightSmears);
        var sum = 0f;
        for (var line = 0; line < echoes.Length; line++)
        {
            var echo = echoes[line].Oldest;
            dulled[line] = echo + (dulled[line] - echo) * damping;
            sum += dulled[line];
        }
        // Taking a quarter of the sum from each line keeps the total energy: the quarter is 2
        // divided by eight lines, so another number of lines needs another divisor.
        for (var line = 0; line < echoes.Length; line++)
            echoes[line].Push((line % 2 == 0 ? left : right) + (dulled[line] - sum / 4) * kept[line]);
    }

    static float Smeared(float sample, Line[] lines)
    {
        foreach (var line in lines)
        {
            var fed = sample + Smear * line.Oldest + Filter.Run.Floor;
            sample = line.Oldest - Smear * fed;
            line.Push(fed);
        }
        return sample;
    }

    sealed class Line(double seconds)
    {
        /// <summary>
        /// A ring: Push overwrites the very place that Oldest reads, so Oldest must be read first.
        /// </summary>
        readonly float[] samples = new float[Wave.Samples(seconds)];
        int place;

        public float Oldest => samples[place];

        public void Push(float sample)
        {
            samples[place] = sample;
            if (++place == samples.Length) place = 0;
        }
    }
}
