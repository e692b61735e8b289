namespace Game.Presentation;

/// <summary>A clip that fades in at its start and out at its end.</summary>
public sealed class SoundEventFadeIn_FadeOutAtEnd(SoundBus bus, string eventId, SoundClip clip, float duration, float volume, float delay, EasingType easing)
    : SoundEvent(bus, eventId, duration, volume, delay, easing)
{
    public SoundClip AudioClip { get; } = clip;

    protected override IEnumerator<Wait> PlayCoroutine()
    {
        yield return Wait.RealSeconds(Delay);
        if (FreeSource is not { } source) yield break;
        PlayClip(source, AudioClip, 0, loop: false);
        for (var fade = new Fade(FadeDuration); fade.GoesOn;)
        {
            source.Volume = FadedIn(fade.Step());
            yield return Wait.NextFrame;
        }
        yield return Wait.RealSeconds(AudioClip.Seconds - source.Position - FadeDuration);
        for (var fade = new Fade(FadeDuration); fade.GoesOn;)
        {
            source.Volume = FadedOut(fade.Step());
            yield return Wait.NextFrame;
        }
        source.Volume = 0;
        Finish(source);
    }
}
