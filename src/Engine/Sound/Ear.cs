namespace Engine.Sound;

/// <summary>Hears one voice for the sound device: unpacks its clip bit by bit, at the voice's pitch and volume.</summary>
sealed class Ear(Voice voice, float delay)
{
    /// <summary>A voice that was stopped fades this long, so that it does not click.</summary>
    const float StopSeconds = 0.008f;

    readonly byte[] file = voice.Clip.Bytes;
    readonly Qoa.Header header = voice.Clip.Header;
    readonly short[] frame = new short[Qoa.FrameLength * voice.Clip.Header.Channels];
    int silence = (int)(delay * Speakers.Rate);
    int frameNumber, frameLength, next;
    float? lastGain;
    /// <summary>The last four samples that were read. What is heard lies between the second and the third, at "part" of the way.</summary>
    Vector2 first, second, third, fourth;
    float part = 1;

    internal bool IsDone { get; private set; }
    internal MixerGroup? Group => voice.Group;

    internal void AddTo(Span<Vector2> samples)
    {
        var skipped = Math.Min(silence, samples.Length);
        silence -= skipped;
        var isStopped = voice.IsStopped;
        var goal = isStopped ? 0 : voice.Gain;
        var gain = lastGain ?? goal;
        // A change of volume is spread over the block; a stop is over sooner.
        var step = (goal - gain) / (isStopped ? Math.Min(samples.Length, StopSeconds * Speakers.Rate) : samples.Length);
        var speed = voice.Pitch * header.Rate / Speakers.Rate;
        foreach (ref var sample in samples[skipped..])
        {
            for (part += speed; part >= 1; part--) Advance();
            sample += gain * Between();
            gain = Math.Max(0, gain + step);
        }
        lastGain = goal;
        IsDone |= isStopped;
    }

    void Advance()
    {
        (first, second, third) = (second, third, fourth);
        fourth = default;
        if (next == frameLength && !Unpack()) return;
        // A clip with one channel is heard on both sides.
        fourth = new Vector2(frame[next * header.Channels], frame[(next + 1) * header.Channels - 1]) / short.MaxValue;
        next++;
    }

    bool Unpack()
    {
        if (frameNumber * Qoa.FrameLength >= header.Length)
        {
            IsDone |= !voice.Loops;
            if (IsDone) return false;
            frameNumber = 0;
        }
        frameLength = Qoa.ReadFrame(file, frameNumber++, header.Channels, frame);
        next = 0;
        return true;
    }

    /// <summary>On a smooth curve through the four samples.</summary>
    Vector2 Between()
    {
        var cubic = 3 * (second - third) + fourth - first;
        var square = 2 * first - 5 * second + 4 * third - fourth;
        return second + 0.5f * part * (third - first + part * (square + part * cubic));
    }
}
