namespace Game.Presentation;

/// <summary>A clip that fades in. A loop then stays until it is stopped.</summary>
public sealed class SoundEventFadeIn(
    SoundBus bus, string eventId, SoundClip clip, bool loop, float duration, float volume, float delay, EasingType easing)
    : SoundEvent(bus, eventId, duration, volume, delay, easing)
{
    public SoundClip AudioClip { get; } = clip;
    public bool Loop { get; } = loop;

    protected override IEnumerator<Wait> PlayCoroutine()
    {
        yield return Wait.RealSeconds(Delay);
        if (TakeFreeSource() is not { } source) yield break;
        PlayClip(source, AudioClip, 0, Loop);
        foreach (var frame in Fading(source, FadedIn)) yield return frame;
        if (Loop) yield break;
        yield return Wait.RealSeconds(AudioClip.Seconds - FadeDuration);
        Finish(source);
    }
}
