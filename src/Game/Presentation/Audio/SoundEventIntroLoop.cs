namespace Game.Presentation;

/// <summary>One clip once, then another without end. It starts at once, whatever its delay.</summary>
public sealed class SoundEventIntroLoop(
    SoundBus bus, string eventId, SoundClip introClip, SoundClip loopClip,
    float duration, float volume, float volume2, float delay, EasingType easing)
    : SoundEvent(bus, eventId, duration, volume, delay, easing)
{
    /// <summary>The loop needs this long to be heard; then the first source may go.</summary>
    const float OverlapSeconds = 0.33f;

    public SoundClip IntroClip { get; } = introClip;
    public SoundClip LoopClip { get; } = loopClip;
    public float VolumenLoop { get; } = volume2;

    protected override IEnumerator<Wait> PlayCoroutine()
    {
        if (TakeFreeSource() is not { } intro) yield break;
        PlayClip(intro, IntroClip, InitVolume, loop: false);
        yield return Wait.RealSeconds(IntroClip.Seconds);
        // Usually this is the intro's own source, which has just become free.
        var loop = TakeFreeSource();
        if (loop is not null)
        {
            PlayClip(loop, LoopClip, VolumenLoop, loop: true);
            yield return Wait.RealSeconds(OverlapSeconds);
        }
        if (loop == intro) System.RemoveClip(IntroClip);
        else Release(intro);
    }
}
