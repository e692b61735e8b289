namespace Engine.Sound;

/// <summary>Hears one voice for the sound device: unpacks its clip bit by bit, at the voice's pitch and volume.</summary>
sealed class Ear
{
    /// <summary>A voice that was stopped fades this long, so that it does not click.</summary>
    const float StopSeconds = 0.008f;

    readonly Voice voice;
    readonly byte[] file;
    readonly Qoa.Header header;
    readonly short[] frame;
    int frameNumber, frameLength, next, silence;
    float gain = -1, part = 1;
    // The last four samples that went by; what is heard lies between the second and the third.
    (float Left, float Right) a, b, c, d;
    bool ended;

    internal Ear(Voice voice, float delay)
    {
        this.voice = voice;
        file = voice.Clip.Bytes;
        header = voice.Clip.Header;
        frame = new short[Qoa.FrameLength * header.Channels];
        silence = (int)(delay * Speakers.Rate);
    }

    internal bool IsDone { get; private set; }
    internal MixerGroup? Group => voice.Group;

    internal void AddTo(Span<float> samples)
    {
        var start = Math.Min(silence * 2, samples.Length);
        silence -= start / 2;
        if (voice.IsStopped && silence > 0) IsDone = true;
        var goal = voice.IsStopped ? 0 : voice.Gain;
        if (gain < 0) gain = goal;
        // A change of volume is spread over the block; a stop is over sooner.
        var step = (goal - gain) / (voice.IsStopped ? Math.Min(samples.Length / 2, StopSeconds * Speakers.Rate) : samples.Length / 2);
        var speed = voice.Pitch * header.Rate / Speakers.Rate;
        for (var i = start; i < samples.Length; i += 2)
        {
            for (part += speed; part >= 1; part--) Advance();
            samples[i] += gain * Between(a.Left, b.Left, c.Left, d.Left, part);
            samples[i + 1] += gain * Between(a.Right, b.Right, c.Right, d.Right, part);
            gain = step < 0 ? Math.Max(goal, gain + step) : Math.Min(goal, gain + step);
        }
        if (start < samples.Length) gain = goal;
        if (ended || voice.IsStopped) IsDone = true;
    }

    void Advance()
    {
        (a, b, c) = (b, c, d);
        if (next == frameLength && !Unpack()) { d = default; return; }
        d = header.Channels == 1 ? (frame[next], frame[next]) : (frame[2 * next], frame[2 * next + 1]);
        d = (d.Left / 32768f, d.Right / 32768f);
        next++;
    }

    bool Unpack()
    {
        if (frameNumber * Qoa.FrameLength >= header.Length)
        {
            if (!voice.Loops) { ended = true; return false; }
            frameNumber = 0;
        }
        frameLength = Qoa.ReadFrame(file, frameNumber++, header.Channels, frame);
        next = 0;
        return true;
    }

    /// <summary>A smooth curve through four neighbours, at a place between the middle two.</summary>
    static float Between(float a, float b, float c, float d, float part)
    {
        var bend = b - c;
        return b + 0.5f * part * (c - a + part * (2 * a - 5 * b + 4 * c - d + part * (3 * bend + d - a)));
    }
}
