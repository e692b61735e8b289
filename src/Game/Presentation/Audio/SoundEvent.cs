namespace Game.Presentation;

/// <summary>A named sound with a life of its own. Each kind is one routine that runs on the sound system.</summary>
public abstract class SoundEvent(SoundBus bus, string eventID, float duration, float volume, float delay, EasingType easing)
{
    float volumeScalar = 1;

    public SoundBus Bus { get; } = bus;
    public string EventID { get; } = eventID;
    public float FadeDuration { get; } = duration;
    public float InitVolume { get; } = volume;
    public float Delay { get; } = delay;
    public EasingType Easing { get; } = easing;
    public Routine? EventCoroutine { get; private set; }
    /// <summary>What runs while it is being stopped. Null until then.</summary>
    public List<Routine>? StopCoroutine { get; set; }
    public List<SoundSource> CurrentAudioSources { get; } = [];

    /// <summary>Makes the whole event quieter or louder, at once.</summary>
    public float VolumeScalar
    {
        get => volumeScalar;
        set
        {
            volumeScalar = value;
            foreach (var source in CurrentAudioSources) source.Volume = InitVolume * value;
        }
    }

    protected static SoundSystem System => SoundSystem.Instance;
    protected SoundSource? FreeSource => System.GetAuxAudioSourceBus(Bus);

    public void Play() => EventCoroutine = System.Run(PlayCoroutine());
    protected abstract IEnumerator<Wait> PlayCoroutine();

    protected void PlayClip(SoundSource source, SoundClip clip, float volume, bool loop)
    {
        (source.Clip, source.Volume, source.Loops) = (clip, volume * volumeScalar, loop);
        source.Play();
        AddAudioSource(source);
        System.AddToPlayingMap(clip, source);
    }

    public void AddAudioSource(SoundSource source) => CurrentAudioSources.Add(source);
    public void RemoveAudioSource(SoundSource source) => CurrentAudioSources.Remove(source);

    protected float FadedIn(float progress) => KMath.EasedLerp(0, InitVolume, progress, Easing);
    protected float FadedOut(float progress) => KMath.EasedLerp(InitVolume, 0, progress, Easing) * volumeScalar;

    /// <summary>The end of every clip that is not a loop.</summary>
    protected void Finish(SoundSource source)
    {
        System.StopAudioSource(source);
        SoundSystemHelper.Instance.RemoveEvent(EventID);
    }

    public void StopFadeOut(float fadeDuration)
    {
        Debugger.Log(SoundSystem.LogTag, $"{EventID} StopFadeOut event.");
        EventCoroutine?.Stop();
        StopCoroutine = [];
        foreach (var source in CurrentAudioSources) StopCoroutine.Add(SoundSystemHelper.Instance.FadeAudioSource(source, fadeDuration, 0, 0, EasingType.SinIn));
        StopCoroutine.Add(System.Run(DestroyAfterTime(fadeDuration)));
    }

    IEnumerator<Wait> DestroyAfterTime(float time)
    {
        yield return Wait.RealSeconds(time);
        StopCoroutine = null;
        SoundSystemHelper.Instance.RemoveEvent(EventID);
    }
}
