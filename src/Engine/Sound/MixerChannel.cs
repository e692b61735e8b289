namespace Engine.Sound;

/// <summary>What all voices of one group go through together on their way to the speakers: its tone and its level.</summary>
sealed class MixerChannel(MixerGroup? group)
{
    /// <summary>Hertz from which on a tone cuts nothing that could be heard.</summary>
    const float FullTone = 19000;
    /// <summary>A group makes room at once, and comes back slowly.</summary>
    const float YieldSeconds = 0.15f, ReturnSeconds = 0.6f;

    readonly Vector2[] block = new Vector2[Speakers.LongestBlock];
    float? lastGain;
    /// <summary>How far this group has made room for the other, from 0 to 1.</summary>
    float yielded;
    Vector2 dulledOnce, dulledTwice;

    internal void Add(List<Ear> ears, Span<Vector2> samples)
    {
        var own = block.AsSpan(0, samples.Length);
        own.Clear();
        foreach (var ear in ears)
            if (ear.Group == group && !ear.IsDone) ear.AddTo(own);
        if (group is { Tone: < FullTone }) Dull(own, group.Tone);
        else dulledOnce = dulledTwice = own[^1];

        var goal = group is null ? 1 : Gain(group, ears, samples.Length / (float)Speakers.Rate);
        var gain = lastGain ?? goal;
        for (var i = 0; i < samples.Length; i++) samples[i] += own[i] * float.Lerp(gain, goal, i / (float)samples.Length);
        lastGain = goal;
    }

    float Gain(MixerGroup group, List<Ear> ears, float seconds)
    {
        yielded = Math.Clamp(yielded + (IsSounding(group.YieldsTo, ears) ? seconds / YieldSeconds : -seconds / ReturnSeconds), 0, 1);
        return MathF.Pow(10, (group.Level - yielded * group.YieldsBy) / 20);
    }

    static bool IsSounding(string groupName, List<Ear> ears)
    {
        foreach (var ear in ears)
            if (ear.Group?.Name == groupName && !ear.IsDone) return true;
        return false;
    }

    /// <summary>Two gentle filters in a row take away the treble.</summary>
    void Dull(Span<Vector2> samples, float tone)
    {
        var share = 1 - MathF.Exp(-MathF.Tau * tone / Speakers.Rate);
        foreach (ref var sample in samples)
        {
            dulledOnce = Vector2.Lerp(dulledOnce, sample, share);
            sample = dulledTwice = Vector2.Lerp(dulledTwice, dulledOnce, share);
        }
    }
}
