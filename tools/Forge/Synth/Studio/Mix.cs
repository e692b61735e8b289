namespace Forge.Synth;

/// <summary>
/// A sound in the making: two channels that waves are added to. In a loop, what runs over the end goes on at the start, so there is no
/// seam.
/// </summary>
sealed class Mix(double seconds, bool loops = false)
{
    public float[] Left { get; } = new float[Wave.Samples(seconds)];
    public float[] Right { get; } = new float[Wave.Samples(seconds)];
    public float[][] Channels => [Left, Right];
    public bool Loops => loops;
    public double Seconds => seconds;

    /// <summary>An empty one of the same length, for a layer that is treated by itself.</summary>
    public Mix Blank() => new(seconds, loops);

    /// <summary>The side runs from -1 (left) to 1 (right).</summary>
    public Mix Add(float[] wave, double at = 0, double gain = 1, double side = 0)
    {
        var (right, left) = Math.SinCos((Math.Clamp(side, -1, 1) + 1) * Math.PI / 4);
        AddTo(Left, wave, at, gain * left);
        AddTo(Right, wave, at, gain * right);
        return this;
    }

    public Mix Add(Mix other, double at = 0, double gain = 1)
    {
        AddTo(Left, other.Left, at, gain);
        AddTo(Right, other.Right, at, gain);
        return this;
    }

    /// <summary>
    /// Adds a layer by how loud it is heard while it sounds, in decibels. Layers at 0 are equally loud, whatever they are made of.
    /// </summary>
    public Mix Layer(Mix layer, double decibels, double at = 0) => Add(layer, at, Wave.Gain(decibels - Loudness.Overall(layer)));

    void AddTo(float[] channel, ReadOnlySpan<float> wave, double at, double gain)
    {
        var start = Wave.Samples(at);
        if (loops) start = (start % channel.Length + channel.Length) % channel.Length;
        if (start < 0) wave = wave[Math.Min(-start, wave.Length)..];
        start = Math.Clamp(start, 0, channel.Length);
        var fitting = Math.Min(wave.Length, channel.Length - start);
        Wave.AddTo(channel.AsSpan(start), wave[..fitting], (float)gain);
        if (loops && fitting < wave.Length) AddTo(channel, wave[fitting..], 0, gain);
    }

    public Mix Shaped(Func<double, double> envelope)
    {
        foreach (var channel in Channels) channel.Shaped(envelope);
        return this;
    }

    public Mix FadingOut(double fadeSeconds) => Shaped(Envelope.Through((seconds - fadeSeconds, 1), (seconds, 0)));

    public Mix Filtered(params Filter[] filters)
    {
        const double WarmUpSeconds = 0.25;
        foreach (var channel in Channels)
            foreach (var filter in filters)
            {
                var run = new Filter.Run();
                // A loop's start follows its end.
                if (loops) run.Over(channel[^Wave.Samples(WarmUpSeconds)..], filter);
                run.Over(channel, filter);
            }
        return this;
    }

    /// <summary>With the echoes of a room. At a share of 1 they are about as loud as the sound itself.</summary>
    public Mix In(Room room, double share)
    {
        new Reverb(room).AddTo(this, (float)share);
        return this;
    }
}
