namespace Game.Presentation;

/// <summary>Named sounds with a life of their own: they fade, follow each other, and are stopped by their name.</summary>
public sealed partial class SoundSystem
{
    /// <summary>Plays clips of the list without end, each fading into another.</summary>
    public void SoundEvent_CrossFadeLoop(SoundBus bus, string eventID, IReadOnlyList<SoundClip>? clips,
        float fadeDuration, float volume = 1, float delay = 0, EasingType easing = EasingType.Linear)
    {
        if (clips is not { Count: >= 2 }) Debugger.LogError(LogTag, $"{eventID}NO SE REPRODUCIRA. Son necesarios al menos 2 clips.");
        else soundSystemHelper!.PlaySoundEventCrossLoop(new(bus, eventID, clips, fadeDuration, volume, delay, easing));
    }

    public void SoundEvent_FadeIn(SoundBus bus, string eventID, SoundClip? clip, bool loop,
        float fadeDuration, float volume = 1, float delay = 0, EasingType easing = EasingType.Linear)
    {
        if (clip is null) LogNoClip(eventID);
        else soundSystemHelper!.PlaySoundEventFadeIn(new(bus, eventID, clip, loop, fadeDuration, volume, delay, easing));
    }

    public void SoundEvent_FadeOut(SoundBus bus, string eventID, SoundClip? clip,
        float fadeDuration, float volume = 1, float delay = 0, EasingType easing = EasingType.Linear)
    {
        if (clip is null) LogNoClip(eventID);
        else soundSystemHelper!.PlaySoundEventFadeOutAtEnd(new(bus, eventID, clip, fadeDuration, volume, delay, easing));
    }

    public void SoundEvent_FadeInFadeOut(SoundBus bus, string eventID, SoundClip? clip,
        float fadeDuration, float volume = 1, float delay = 0, EasingType easing = EasingType.Linear)
    {
        if (clip is null) LogNoClip(eventID);
        else soundSystemHelper!.PlaySoundEventFadeIn_FadeOutAtEnd(new(bus, eventID, clip, fadeDuration, volume, delay, easing));
    }

    /// <summary>Plays one clip once, then the other without end.</summary>
    public void SoundEvent_IntroLoop(SoundBus bus, string eventID, SoundClip? introClip, SoundClip? loopClip,
        float volume = 1, float volume2 = 1, float delay = 0, EasingType easing = EasingType.Linear)
    {
        if (introClip is null || loopClip is null) Debugger.LogError(LogTag, $"{eventID}NO SE REPRODUCIRA.  Clip nulo.");
        else soundSystemHelper!.PlaySoundEventIntroLoop(
            new(bus, eventID, introClip, loopClip, duration: 1, volume, volume2, delay, easing));
    }

    static void LogNoClip(string eventID) => Debugger.LogError(LogTag, $"{eventID}NO SE REPRODUCIRA. Clip nulo.");

    public void StopEventFadeOut(string eventID, float duration) => soundSystemHelper?.StopSoundEvent(eventID, duration);
    /// <summary>Also while it is being stopped.</summary>
    public bool SoundEventExists(string eventID) => soundSystemHelper?.EventExits(eventID) == true;
    public bool SoundEventRunning(string eventID) => soundSystemHelper?.EventRunning(eventID) == true;
    public void SetSoundEventVolumeScalar(string eventID, float scalar) => soundSystemHelper?.SetSoundEventVolumeScalar(eventID, scalar);
}
