namespace Game.Presentation;

/// <summary>Keeps the sound events that are registered, starts and stops them, and fades sources.</summary>
public sealed class SoundSystemHelper
{
    readonly Dictionary<string, SoundEvent> m_SoundEvents = [];
    /// <summary>The one routine that looks after a source: its fade, or the end of its pitch.</summary>
    readonly Dictionary<SoundSource, Routine> tending = [];
    readonly SoundSystem system;

    public static SoundSystemHelper Instance { get; private set; } = null!;

    public SoundSystemHelper(SoundSystem system)
    {
        this.system = system;
        Instance = this;
    }

    public void AddEvent(string eventID, SoundEvent soundEvent)
    {
        Debugger.Log(SoundSystem.LogTag, $"Added SoundEvent: {eventID} TimeStamp: {Clock.Game}");
        m_SoundEvents.Add(eventID, soundEvent);
    }

    public void RemoveEvent(string eventID)
    {
        var wasThere = m_SoundEvents.Remove(eventID);
        Debugger.Log(SoundSystem.LogTag, $"Remove SoundEvent: {eventID} {wasThere} TimeStamp: {Clock.Game}");
    }

    public bool EventExits(string eventID) => m_SoundEvents.ContainsKey(eventID);
    public bool EventRunning(string eventID) => m_SoundEvents.GetValueOrDefault(eventID) is { StopCoroutine: null };
    public bool IsAudioSourceReserved(SoundSource source) =>
        m_SoundEvents.Values.Any(soundEvent => soundEvent.CurrentAudioSources.Contains(source));
    public void StopAll() => m_SoundEvents.Clear();

    public void SetSoundEventVolumeScalar(string eventID, float scalar)
    {
        if (m_SoundEvents.TryGetValue(eventID, out var soundEvent)) soundEvent.VolumeScalar = scalar;
    }

    public void StopSoundEvent(string eventID, float duration)
    {
        if (!m_SoundEvents.TryGetValue(eventID, out var soundEvent)) return;
        if (soundEvent.StopCoroutine is null) soundEvent.StopFadeOut(duration);
        else Debugger.Log(SoundSystem.LogTag, $"El evento {eventID} ya esta siendo parado.");
    }

    public void PlaySoundEventCrossLoop(SoundEventCrossFadeLoop soundEvent)
    {
        if (!CheckFadeDuration(soundEvent, soundEvent.AudioClips)) return;
        if (EventExits(soundEvent.EventID)) LogRegistered(soundEvent.EventID);
        else Start(soundEvent);
    }

    public void PlaySoundEventFadeIn(SoundEventFadeIn soundEvent) => StartChecked(soundEvent, soundEvent.AudioClip);
    public void PlaySoundEventFadeOutAtEnd(SoundEventFadeOutAtEnd soundEvent) => StartChecked(soundEvent, soundEvent.AudioClip);
    /// <summary>The clip has to have room for both fades.</summary>
    public void PlaySoundEventFadeIn_FadeOutAtEnd(SoundEventFadeIn_FadeOutAtEnd soundEvent) =>
        StartChecked(soundEvent, soundEvent.AudioClip, fades: 2);
    public void PlaySoundEventIntroLoop(SoundEventIntroLoop soundEvent) => StartOrRestart(soundEvent);

    void StartChecked(SoundEvent soundEvent, SoundClip clip, int fades = 1)
    {
        if (CheckFadeDuration(soundEvent, [clip], fades)) StartOrRestart(soundEvent);
    }

    static bool CheckFadeDuration(SoundEvent soundEvent, IEnumerable<SoundClip> clips, int fades = 1)
    {
        if (clips.All(clip => clip.Seconds > soundEvent.FadeDuration * fades)) return true;
        var tooLong = fades == 2 ? "fadeDuration*2" : "fadeDuration";
        var warning = $"SoundSystem: El evento {soundEvent.EventID}tiene un {tooLong} mayor a la duración del clip. NO SE REPRODUCIRA.";
        Log.Write(SoundSystem.LogTag, warning, LogLevel.Warning);
        return false;
    }

    void StartOrRestart(SoundEvent soundEvent)
    {
        if (m_SoundEvents.TryGetValue(soundEvent.EventID, out var registered)) RestartEventFade(registered);
        else Start(soundEvent);
    }

    /// <summary>The event runs up to its first wait before it is registered under its name.</summary>
    void Start(SoundEvent soundEvent)
    {
        soundEvent.Play();
        AddEvent(soundEvent.EventID, soundEvent);
    }

    /// <summary>An event that is being stopped starts again as it was. One that runs goes on.</summary>
    static void RestartEventFade(SoundEvent soundEvent)
    {
        if (soundEvent.StopCoroutine is null)
        {
            LogRegistered(soundEvent.EventID);
            return;
        }
        Debugger.Log(SoundSystem.LogTag, $"Cancelando parada del evento {soundEvent.EventID} y reiniciandolo");
        soundEvent.Restart();
    }

    static void LogRegistered(string eventID) =>
        Debugger.Log(SoundSystem.LogTag, $"El evento {eventID} NO SE REPRODUCIRA porque esta ya registrado.");

    public void PlaySoundOneShot(SoundSource source, SoundClip clip, float volume, float delay)
    {
        if (delay > 0) system.Run(DelayedPlaySoundOneShot(source, clip, volume, delay));
        else source.PlayOnce(clip, volume);
    }

    static IEnumerator<Wait> DelayedPlaySoundOneShot(SoundSource source, SoundClip clip, float volume, float delay)
    {
        yield return Wait.RealSeconds(delay);
        source.PlayOnce(clip, volume);
    }

    public void PlayFadeIn(SoundSource source, float fadeDuration, float targetVolume, float delay, EasingType easing) =>
        FadeAudioSource(source, fadeDuration, targetVolume, delay, easing);

    public Routine FadeAudioSource(SoundSource source, float fadeDuration, float targetVolume, float delay, EasingType easing) =>
        Tend(source, FadeCoroutine(source, fadeDuration, targetVolume, delay, easing));

    /// <summary>Runs a routine for a source, in place of the one before.</summary>
    internal Routine Tend(SoundSource source, IEnumerator<Wait> steps)
    {
        tending.GetValueOrDefault(source)?.Stop();
        return tending[source] = system.Run(steps);
    }

    /// <summary>No routine and no event has a say over the source any longer.</summary>
    internal void Forget(SoundSource source)
    {
        tending.GetValueOrDefault(source)?.Stop();
        foreach (var soundEvent in m_SoundEvents.Values) soundEvent.RemoveAudioSource(source);
    }

    IEnumerator<Wait> FadeCoroutine(SoundSource source, float fadeDuration, float target, float delay, EasingType easing)
    {
        if (delay > 0) yield return Wait.RealSeconds(delay);
        var from = source.Volume;
        var fade = new Fade(fadeDuration);
        while (fade.GoesOn)
        {
            source.Volume = KMath.EasedLerp(from, target, fade.Step(), easing);
            yield return Wait.NextFrame;
        }
        source.Volume = target;
        if (target != 0) yield break;
        yield return Wait.NextFrame;
        system.StopAudioSource(source);
    }
}
