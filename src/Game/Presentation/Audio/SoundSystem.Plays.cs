namespace Game.Presentation;

/// <summary>Single sounds.</summary>
public sealed partial class SoundSystem
{
    /// <summary>The usual way: a loop takes a source of its own, anything else sounds over what the bus plays.</summary>
    public void PlaySound(SoundBus bus, SoundClip? clip, bool loop = false, float volume = 1, float delay = 0)
    {
        if (clip is null)
        {
            Debugger.LogError(LogTag, $"PlaySound {bus} NO SE REPRODUCIRA. El Clip nulo.");
            return;
        }
        Debugger.Log(LogTag, $"PlaySound {(loop ? "AUX" : "MAIN")} {bus} {clip.Name}");
        if (loop) PlayAuxSound(bus, clip, loop: true, volume, delay);
        else PlayMainSound(bus, clip, volume, delay);
    }

    public void PlayMainSound(SoundBus bus, SoundClip clip, float volume = 1, float delay = 0) =>
        soundSystemHelper!.PlaySoundOneShot(GetMainAudioSourceBus(bus), clip, volume, delay);

    public void PlayAuxSound(SoundBus bus, SoundClip clip, bool loop = false, float volume = 1, float delay = 0)
    {
        if (GetAuxAudioSourceBus(bus) is not { } source) return;
        Start(source, clip, loop, volume, delay);
        AddToPlayingMap(clip, source);
    }

    internal static void Start(SoundSource source, SoundClip clip, bool loop, float volume, float delay = 0)
    {
        source.Stop();
        source.Loops = loop;
        source.Clip = clip;
        source.Volume = volume;
        source.Play(Math.Max(0, delay));
    }

    /// <summary>Always heard: where no important source is free, the one started last gives way.</summary>
    public void PlayImportantSound(SoundClip clip, bool loop = false, float volume = 1, float pitch = 1, float delay = 0)
    {
        if (m_ImportantSources.Count == 0)
        {
            Log.Write(LogTag, "[SOUND SYSTEM ERROR]: Important Audio es null", LogLevel.Error);
            return;
        }
        var source = GetFreeAudioSource(m_ImportantSources.Keys) ?? m_ImportantSources.MaxBy(entry => entry.Value).Key;
        if (source.IsPlaying) StopAudioSource(source);
        Reclaim(source);
        source.Pitch = pitch;
        Start(source, clip, loop, volume, delay);
        m_ImportantSources[source] = Clock.Now.Ticks;
        AddToPlayingMap(clip, source);
    }

    /// <summary>Small differences in pitch keep a repeated sound from seeming the same.</summary>
    public void PlaySoundRandomPitch(SoundBus bus, SoundClip? clip, float pitchMin, float pitchMax, float volume = 1, float delay = 0)
    {
        if (clip is null) Debugger.LogError(LogTag, $"PlaySoundRandomPitch {bus} NO SE REPRODUCIRA. El Clip nulo.");
        else Run(PlayPitched(bus, clip, Dice.ForShow.Between(pitchMin, pitchMax), volume, delay));
    }

    public void PlaySoundWithPitch(SoundBus bus, SoundClip? clip, float pitch, float volume = 1, float delay = 0)
    {
        if (clip is null) Debugger.LogError(LogTag, $"PlaySoundWithPitch {bus} NO SE REPRODUCIRA. El Clip nulo.");
        else Run(PlayPitched(bus, clip, pitch, volume, delay));
    }

    IEnumerator<Wait> PlayPitched(SoundBus bus, SoundClip clip, float pitch, float volume, float delay)
    {
        if (delay > 0) yield return Wait.RealSeconds(delay);
        if (GetAuxAudioSourceBus(bus) is not { } source) yield break;
        source.Pitch = pitch;
        Start(source, clip, loop: false, volume);
        soundSystemHelper!.Tend(source, RestorePitch(source, clip.Seconds));
    }

    /// <summary>
    /// Stops the source after the clip's own length, whatever the pitch: a clip that is played lower must end in silence.
    /// </summary>
    static IEnumerator<Wait> RestorePitch(SoundSource source, float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        source.Pitch = 1;
        source.Stop();
    }

    public void PlaySoundFadeIn(SoundBus bus, SoundClip clip,
        float fadeDuration, float fadeTarget = 1, float delay = 0, EasingType easing = EasingType.Linear)
    {
        if (GetAuxAudioSourceBus(bus) is not { } source) return;
        Start(source, clip, loop: false, volume: 0, delay);
        soundSystemHelper!.PlayFadeIn(source, fadeDuration, fadeTarget, delay, easing);
    }

    /// <summary>Fades the clip wherever it plays, except as a short sound.</summary>
    public void FadeClip(SoundClip clip, float fadeDuration, float targetVolume, float delay = 0, EasingType easing = EasingType.Linear)
    {
        foreach (var source in m_PlayingSounds.GetValueOrDefault(clip, []))
            soundSystemHelper!.FadeAudioSource(source, fadeDuration, targetVolume, delay, easing);
    }
}
