namespace Game.Presentation;

/// <summary>A named sound with a life of its own. Each kind is one routine that runs on the sound system.</summary>
public abstract class SoundEvent(SoundBus bus, string eventID, float duration, float volume, float delay, EasingType easing)
{
    public SoundBus Bus { get; } = bus;
    public string EventID { get; } = eventID;
    public float FadeDuration { get; } = duration;
    public float InitVolume { get; } = volume;
    public float Delay { get; } = delay;
    public EasingType Easing { get; } = easing;
    public Routine? EventCoroutine { get; private set; }
    /// <summary>What runs while it is being stopped. Null until then.</summary>
    public List<Routine>? StopCoroutine { get; private set; }
    /// <summary>A source whose clip has ended leaves this list as soon as another sound takes it.</summary>
    public List<SoundSource> CurrentAudioSources { get; } = [];

    /// <summary>Makes the whole event quieter or louder, at once.</summary>
    public float VolumeScalar
    {
        get;
        set
        {
            field = value;
            foreach (var source in CurrentAudioSources) source.Volume = InitVolume * value;
        }
    } = 1;

    protected static SoundSystem System => SoundSystem.Instance;
    protected SoundSource? TakeFreeSource() => System.GetAuxAudioSourceBus(Bus);

    public void Play() => EventCoroutine = System.Run(PlayCoroutine());
    protected abstract IEnumerator<Wait> PlayCoroutine();

    protected void PlayClip(SoundSource source, SoundClip clip, float volume, bool loop)
    {
        SoundSystem.Start(source, clip, loop, volume * VolumeScalar);
        AddAudioSource(source);
        System.AddToPlayingMap(clip, source);
    }

    public void AddAudioSource(SoundSource source) => CurrentAudioSources.Add(source);
    public void RemoveAudioSource(SoundSource source) => CurrentAudioSources.Remove(source);

    /// <summary>Whether the source still sounds, and for this event.</summary>
    protected bool Plays(SoundSource source) => source.IsPlaying && CurrentAudioSources.Contains(source);

    protected float FadedIn(float progress) => KMath.EasedLerp(0, InitVolume, progress, Easing);
    protected float FadedOut(float progress) => KMath.EasedLerp(InitVolume, 0, progress, Easing) * VolumeScalar;

    /// <summary>Sets the source's volume in each frame of one fade, unless its clip ends before.</summary>
    protected IEnumerable<Wait> Fading(SoundSource source, Func<float, float> volumeAt)
    {
        for (var fade = new Fade(FadeDuration); Plays(source) && fade.GoesOn;)
        {
            source.Volume = volumeAt(fade.Step());
            yield return Wait.NextFrame;
        }
    }

    /// <summary>Stops the source, unless it has gone to another sound already.</summary>
    protected void Release(SoundSource source)
    {
        if (CurrentAudioSources.Remove(source)) System.StopAudioSource(source);
    }

    /// <summary>The end of every clip that is not a loop.</summary>
    protected void Finish(SoundSource source)
    {
        Release(source);
        SoundSystemHelper.Instance.RemoveEvent(EventID);
    }

    public void StopFadeOut(float fadeDuration)
    {
        Debugger.Log(SoundSystem.LogTag, $"{EventID} StopFadeOut event.");
        EventCoroutine?.Stop();
        StopCoroutine = CurrentAudioSources.ConvertAll(
            source => SoundSystemHelper.Instance.FadeAudioSource(source, fadeDuration, targetVolume: 0, delay: 0, EasingType.SinIn));
        StopCoroutine.Add(System.Run(DestroyAfterTime(fadeDuration)));
    }

    IEnumerator<Wait> DestroyAfterTime(float time)
    {
        yield return Wait.RealSeconds(time);
        StopCoroutine = null;
        SoundSystemHelper.Instance.RemoveEvent(EventID);
    }

    /// <summary>Calls off a stop that is under way, and begins anew.</summary>
    public void Restart()
    {
        StopCoroutine?.ForEach(routine => routine.Stop());
        StopCoroutine = null;
        CurrentAudioSources.ForEach(System.StopAudioSource);
        CurrentAudioSources.Clear();
        Play();
    }
}
