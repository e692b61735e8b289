namespace Game.Presentation;

/// <summary>A clip that starts in full and fades out at its end.</summary>
public sealed class SoundEventFadeOutAtEnd(
    SoundBus bus, string eventId, SoundClip clip, float duration, float volume, float delay, EasingType easing)
    : SoundEvent(bus, eventId, duration, volume, delay, easing)
{
    public SoundClip AudioClip { get; } = clip;

    protected override IEnumerator<Wait> PlayCoroutine()
    {
        if (Delay > 0) yield return Wait.RealSeconds(Delay);
        if (TakeFreeSource() is not { } source) yield break;
        PlayClip(source, AudioClip, InitVolume, loop: false);
        yield return Wait.RealSeconds(AudioClip.Seconds - FadeDuration);
        foreach (var frame in Fading(source, FadedOut)) yield return frame;
        Finish(source);
    }
}
