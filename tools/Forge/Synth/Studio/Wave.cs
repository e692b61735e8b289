namespace Forge.Synth;

/// <summary>
/// Where sounds begin, and what is done to them. A wave is the samples of one channel; times are seconds and pitches hertz.
/// </summary>
static class Wave
{
    /// <summary>Enough for all that crowds and these instruments hold, at two thirds of the usual cost.</summary>
    public const int Rate = 32000;
    /// <summary>Envelopes and moving pitches are asked once in this many samples.</summary>
    const int Stride = 8;

    public static int Samples(double seconds) => (int)Math.Round(seconds * Rate);
    public static double Gain(double decibels) => Math.Pow(10, decibels / 20);

    public static float[] Of(double seconds, Func<double, double> sample)
    {
        var wave = new float[Samples(seconds)];
        for (var i = 0; i < wave.Length; i++) wave[i] = (float)sample(i / (double)Rate);
        return wave;
    }

    public static float[] Noise(double seconds, int seed)
    {
        var dice = new DiceCup(seed);
        var wave = new float[Samples(seconds)];
        foreach (ref var sample in wave.AsSpan()) sample = dice.Between(-1, 1);
        return wave;
    }

    /// <summary>A pure tone whose pitch may change with time.</summary>
    public static float[] Tone(double seconds, Func<double, double> pitch) =>
        Cycles(seconds, pitch, 0, (phase, _) => Math.Sin(phase * Math.Tau));

    /// <summary>A tone with all its overtones. Its edge is rounded over one sample, or high notes would whistle out of tune.</summary>
    public static float[] Saw(double seconds, Func<double, double> pitch, double firstPhase = 0) =>
        Cycles(seconds, pitch, firstPhase, Tooth);

    static double Tooth(double phase, double step)
    {
        var saw = 2 * phase - 1;
        if (phase < step) return saw + Squared(1 - phase / step);
        return phase > 1 - step ? saw - Squared(1 - (1 - phase) / step) : saw;
    }

    static double Squared(double value) => value * value;

    static float[] Cycles(double seconds, Func<double, double> pitch, double phase, Func<double, double, double> shape)
    {
        var wave = new float[Samples(seconds)];
        var step = 0.0;
        for (var i = 0; i < wave.Length; i++)
        {
            if (i % Stride == 0) step = pitch(i / (double)Rate) / Rate;
            wave[i] = (float)shape(phase, step);
            phase += step;
            if (phase >= 1) phase--;
        }
        return wave;
    }

    /// <summary>Something struck: each mode rings at its pitch and needs its fade to fall by 60 decibels.</summary>
    public static float[] Struck(params (double Pitch, double Fade, double Level)[] modes)
    {
        var wave = new float[Samples(modes.Max(mode => mode.Fade))];
        foreach (var (pitch, fade, level) in modes.Where(mode => mode.Pitch < 0.45 * Rate))
        {
            var turn = Complex.FromPolarCoordinates(Math.Pow(0.001, 1 / (fade * Rate)), Math.Tau * pitch / Rate);
            var swing = new Complex(level, 0);
            foreach (ref var sample in wave.AsSpan(0, Samples(fade)))
            {
                sample += (float)swing.Imaginary;
                swing *= turn;
            }
        }
        return wave;
    }

    /// <summary>A short noise around a pitch: a slap, a tick, a rustle.</summary>
    public static float[] Burst(double pitch, double fade, int seed, double sharpness = 0.8) =>
        Noise(fade + 0.001, seed).Shaped(Envelope.Hit(0.0006, fade)).Filtered(Filter.Band(pitch, sharpness)).Peaking();

    /// <summary>A skin that starts tight and sinks to its pitch: a drum, a ball.</summary>
    public static float[] Thump(double pitch, double above, double sinkSeconds, double fade) =>
        Tone(fade, time => pitch + above * Math.Exp(-time / sinkSeconds)).Shaped(Envelope.Hit(0.001, fade));

    /// <summary>Air that rushes by, from one pitch to another, loudest at a share of its length.</summary>
    public static float[] Whoosh(double seconds, double from, double to, double loudestAt, int seed) => Noise(seconds, seed)
        .Swept(time => Filter.Band(from * Math.Pow(to / from, time / seconds), 1.8))
        .Filtered(Filter.LowPass(8000))
        .Shaped(Envelope.Through((0, 0), (seconds * loudestAt, 1), (seconds, 0)))
        .Peaking();

    extension(float[] wave)
    {
        public float[] Shaped(Func<double, double> envelope)
        {
            var level = envelope(0);
            for (var start = 0; start < wave.Length; start += Stride)
            {
                var step = (envelope((start + Stride) / (double)Rate) - level) / Stride;
                for (var i = start; i < Math.Min(start + Stride, wave.Length); i++, level += step) wave[i] *= (float)level;
            }
            return wave;
        }

        public float[] Filtered(params Filter[] filters)
        {
            foreach (var filter in filters) new Filter.Run().Over(wave, filter);
            return wave;
        }

        /// <summary>Through a filter that changes with time.</summary>
        public float[] Swept(Func<double, Filter> filterAt)
        {
            const int Block = 32;
            var run = new Filter.Run();
            for (var start = 0; start < wave.Length; start += Block)
                run.Over(wave.AsSpan(start, Math.Min(Block, wave.Length - start)), filterAt(start / (double)Rate));
            return wave;
        }

        /// <summary>Both together, as long as the longer one.</summary>
        public float[] Plus(float[] other, double gain = 1)
        {
            var sum = wave;
            Array.Resize(ref sum, Math.Max(wave.Length, other.Length));
            AddTo(sum, other, (float)gain);
            return sum;
        }

        /// <summary>Pressed against a soft wall: deep sounds gain overtones, which small speakers can play.</summary>
        public float[] Driven(float drive)
        {
            foreach (ref var sample in wave.AsSpan()) sample = MathF.Tanh(sample * drive);
            return wave;
        }

        /// <summary>Scaled so that its highest peak is 1.</summary>
        public float[] Peaking()
        {
            var peak = wave.Max(MathF.Abs);
            foreach (ref var sample in wave.AsSpan()) sample /= peak;
            return wave;
        }
    }

    /// <summary>Most of the time of making a crowd is spent here, so it adds many samples at once.</summary>
    public static void AddTo(Span<float> sum, ReadOnlySpan<float> added, float gain)
    {
        var done = 0;
        for (; done + Vector<float>.Count <= added.Length; done += Vector<float>.Count)
            (new Vector<float>(sum[done..]) + new Vector<float>(added[done..]) * gain).CopyTo(sum[done..]);
        for (; done < added.Length; done++) sum[done] += added[done] * gain;
    }
}
