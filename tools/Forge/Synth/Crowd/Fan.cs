namespace Forge.Synth;

/// <summary>
/// One person in the stands: a throat's pulse through a mouth's resonances. Filtered noise would sound like surf; these sound like people.
/// </summary>
/// <param name="force">0 talks, 1 shouts: the throat snaps shut sooner and the voice gets harsh.</param>
sealed class Fan(DiceCup dice, double force)
{
    /// <summary>What a voice does at a moment.</summary>
    public readonly record struct Moment(double Pitch, Vowel Vowel, double Level);

    /// <summary>The mouth moves once in this many samples.</summary>
    const int Block = 160;

    readonly double shakeHertz = dice.Between(4, 7), shakeStart = dice.Between(0, MathF.Tau);

    /// <summary>Above 1 for a small mouth, whose voice is higher too.</summary>
    public double Smallness { get; } = 0.92 + 0.32 * dice.Fraction() * dice.Fraction();

    public float[] Utter(double seconds, Func<double, Moment> momentAt)
    {
        var wave = new float[Wave.Samples(seconds)];
        var open = 0.75 - 0.3 * force;
        var breath = (float)(0.04 + 0.08 * force);
        Filter.Run first = new(), second = new(), third = new(), ring = new();
        var ringing = Filter.Band(4100 * Smallness, 2.2);
        double phase = dice.Fraction(), level = 0;
        for (var start = 0; start < wave.Length; start += Block)
        {
            var time = start / (double)Wave.Rate;
            var moment = momentAt(time);
            var step = moment.Pitch * Unsteadiness(time) / Wave.Rate;
            var rise = (moment.Level - level) / Block;
            var jaw = Filter.Band(moment.Vowel.First * Smallness * (1 + 0.15 * force), 5);
            var tongue = Filter.Band(moment.Vowel.Second * Smallness, 7);
            var lips = Filter.Band(moment.Vowel.Third * Smallness, 4);
            foreach (ref var sample in wave.AsSpan(start, Math.Min(Block, wave.Length - start)))
            {
                phase += step;
                if (phase >= 1) phase--;
                var opened = phase / open;
                var pulse = (opened < 1 ? opened * (2 - 3 * opened) : 0) + dice.Between(-breath, breath);
                level += rise;
                sample = (float)(level * (first.Next(pulse, jaw) - (0.4 + 0.7 * force) * second.Next(pulse, tongue)
                    + (0.2 + 0.5 * force) * third.Next(pulse, lips) - (0.12 + 0.25 * force) * ring.Next(pulse, ringing)));
            }
        }
        return wave;
    }

    double Unsteadiness(double time) =>
        1 + 0.012 * Math.Sin(Math.Tau * shakeHertz * time + shakeStart) + 0.02 * force * dice.Between(-1, 1);
}
