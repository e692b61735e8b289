namespace Game.Presentation;

/// <summary>A clip that fades in. A loop then stays until it is stopped.</summary>
public sealed class SoundEventFadeIn(SoundBus bus, string eventId, SoundClip clip, bool loop, float duration, float volume, float delay, EasingType easing)
    : SoundEvent(bus, eventId, duration, volume, delay, easing)
{
    public SoundClip AudioClip { get; } = clip;
    public bool Loop { get; } = loop;

    protected override IEnumerator<Wait> PlayCoroutine()
    {
        yield return Wait.RealSeconds(Delay);
        if (FreeSource is not { } source) yield break;
        PlayClip(source, AudioClip, 0, Loop);
        for (var fade = new Fade(FadeDuration); source.IsPlaying && fade.GoesOn;)
        {
            source.Volume = FadedIn(fade.Step());
            yield return Wait.NextFrame;
        }
        if (Loop) yield break;
        yield return Wait.RealSeconds(AudioClip.Seconds - FadeDuration);
        Finish(source);
    }
}
