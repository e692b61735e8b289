namespace Game.Presentation;

/// <summary>Clips of a list without end: each begins while the one before fades. It starts at once, whatever its delay.</summary>
public sealed class SoundEventCrossFadeLoop(
    SoundBus bus, string eventId, IReadOnlyList<SoundClip> clips, float duration, float volume, float delay, EasingType easing)
    : SoundEvent(bus, eventId, duration, volume, delay, easing)
{
    const float RetrySeconds = 1;

    public IReadOnlyList<SoundClip> AudioClips { get; } = clips;

    protected override IEnumerator<Wait> PlayCoroutine()
    {
        if (TakeFreeSource() is not { } current) yield break;
        var clip = System.GetRandomClip(AudioClips, null);
        PlayClip(current, clip, 0, loop: false);
        foreach (var frame in Fading(current, FadedIn)) yield return frame;
        if (Plays(current)) current.Volume = InitVolume;

        while (true)
        {
            var untilFade = clip.Seconds - current.Position - FadeDuration;
            yield return Wait.RealSeconds(Plays(current) && untilFade >= 0 ? untilFade : RetrySeconds);
            if (TakeFreeSource() is not { } next)
            {
                Debugger.Log(SoundSystem.LogTag, $"NO FREE AUDIOSOURCE FOR {EventID}");
                continue;
            }
            clip = System.GetRandomClip(AudioClips, clip);
            PlayClip(next, clip, 0, loop: false);
            // After a long frame the old clip is over, and the new one may have got the very same source.
            foreach (var frame in CrossFading(next == current ? null : current, next)) yield return frame;
            current = next;
        }
    }

    IEnumerable<Wait> CrossFading(SoundSource? leaving, SoundSource coming)
    {
        float Blend(float progress)
        {
            if (leaving is not null && Plays(leaving)) leaving.Volume = FadedOut(progress);
            return FadedIn(progress) * VolumeScalar;
        }
        foreach (var frame in Fading(coming, Blend)) yield return frame;
        if (Plays(coming)) coming.Volume = InitVolume;
        if (leaving is not null) Release(leaving);
    }
}
