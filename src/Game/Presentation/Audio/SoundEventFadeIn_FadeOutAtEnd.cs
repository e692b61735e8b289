namespace Game.Presentation;

/// <summary>A clip that fades in at its start and out at its end.</summary>
public sealed class SoundEventFadeIn_FadeOutAtEnd(
    SoundBus bus, string eventId, SoundClip clip, float duration, float volume, float delay, EasingType easing)
    : SoundEvent(bus, eventId, duration, volume, delay, easing)
{
    public SoundClip AudioClip { get; } = clip;

    protected override IEnumerator<Wait> PlayCoroutine()
    {
        yield return Wait.RealSeconds(Delay);
        if (TakeFreeSource() is not { } source) yield break;
        PlayClip(source, AudioClip, 0, loop: false);
        foreach (var frame in Fading(source, FadedIn)) yield return frame;
        yield return Wait.RealSeconds(AudioClip.Seconds - source.Position - FadeDuration);
        foreach (var frame in Fading(source, FadedOut)) yield return frame;
        Finish(source);
    }
}
