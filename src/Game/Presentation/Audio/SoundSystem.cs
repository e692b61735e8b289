namespace Game.Presentation;

/// <summary>Plays the sounds of the 3D match and of the training, on four buses.
/// Each has a main source for short sounds and a few others for long ones. All its times are real.</summary>
public sealed partial class SoundSystem : Component, ISingle
{
    internal const string LogTag = "SOUND";

    readonly Dictionary<SoundBus, SoundSource> m_MainSources = [];
    readonly Dictionary<SoundBus, List<SoundSource>> m_AuxSources = [];
    /// <summary>When each important source was last started. Those that were never started rank above all.</summary>
    readonly OrderedDictionary<SoundSource, long> m_ImportantSources = [];
    /// <summary>The sources that play a clip which can be faded by its name.</summary>
    readonly Dictionary<SoundClip, List<SoundSource>> m_PlayingSounds = [];
    SoundSystemHelper? soundSystemHelper;

    public Mixer AudioMixer { get; set; } = Mixer.Main;
    public int MaxAmbSources { get; set; } = 2;
    public int MaxMusicSources { get; set; } = 2;
    public int MaxSFXSources { get; set; } = 5;
    public int MaxVoiceSources { get; set; } = 1;
    public int MaxImportantSFXSources { get; set; }

    protected override void Created()
    {
        CreateBus(SoundBus.Amb, MaxAmbSources);
        CreateBus(SoundBus.Music, MaxMusicSources);
        CreateBus(SoundBus.Sfx, MaxSFXSources);
        CreateBus(SoundBus.Voice, MaxVoiceSources);
        foreach (var source in CreateSources(SoundBus.Sfx, MaxImportantSFXSources)) m_ImportantSources.Add(source, long.MaxValue);
        soundSystemHelper = new(this);
    }

    protected override void Destroyed() => StopAll();

    void CreateBus(SoundBus bus, int auxSources)
    {
        m_MainSources[bus] = CreateSource(bus);
        m_AuxSources[bus] = CreateSources(bus, auxSources);
    }

    List<SoundSource> CreateSources(SoundBus bus, int count) =>
        [.. Enumerable.Range(0, Math.Max(0, count)).Select(_ => CreateSource(bus))];

    /// <summary>Each bus has an object of its own, which holds its sources.</summary>
    SoundSource CreateSource(SoundBus bus)
    {
        var holder = Object.Children.FirstOrDefault(child => child.Name == bus.ToString()) ?? Object.Add(new SceneObject(bus.ToString()));
        return holder.Add(new SoundSource { Output = AudioMixer.GroupOrNone(bus.ToString().ToUpperInvariant()) });
    }

    public SoundSource GetMainAudioSourceBus(SoundBus bus) => m_MainSources[bus];

    public SoundSource? GetAuxAudioSourceBus(SoundBus bus)
    {
        var free = GetFreeAudioSource(m_AuxSources[bus]);
        if (free is null) Debugger.LogError(LogTag, "[SYSTEM AUDIO]: not enough audio sources");
        else Reclaim(free);
        return free;
    }

    /// <summary>Nothing is ever interrupted to make room.</summary>
    static SoundSource? GetFreeAudioSource(IEnumerable<SoundSource> sources) => sources.FirstOrDefault(source => !source.IsPlaying);

    /// <summary>A clip can end before its fade or its event does. Those must not go on to silence the next sound of the source.</summary>
    void Reclaim(SoundSource source)
    {
        soundSystemHelper!.Forget(source);
        if (source.Clip is { } last) m_PlayingSounds.GetValueOrDefault(last)?.Remove(source);
        source.Pitch = 1;
    }

    /// <summary>A clip other than the current one, where there is another.</summary>
    public SoundClip GetRandomClip(IReadOnlyList<SoundClip> clips, SoundClip? current)
    {
        const int Draws = 100;
        if (clips.Count < 2)
        {
            Log.Write(LogTag, "[SYSTEM AUDIO]: clips size is less than 2 and can't be randomed", LogLevel.Error);
            return clips[0];
        }
        var clip = Dice.ForShow.Pick(clips);
        for (var draw = 1; draw < Draws && clip == current; draw++) clip = Dice.ForShow.Pick(clips);
        return clip;
    }

    public void AddToPlayingMap(SoundClip clip, SoundSource source)
    {
        if (!m_PlayingSounds.TryGetValue(clip, out var sources)) m_PlayingSounds[clip] = sources = [];
        if (!sources.Contains(source)) sources.Add(source);
    }

    public void RemoveClip(SoundClip clip) => m_PlayingSounds.Remove(clip);

    public void StopMainAudioSource(SoundBus bus) => GetMainAudioSourceBus(bus).Stop();

    /// <summary>Stops a source and forgets its clip, so FadeClip no longer reaches other sources that play the same one.</summary>
    public void StopAudioSource(SoundSource source)
    {
        source.Stop();
        if (source.Clip is { } clip) RemoveClip(clip);
    }

    public void StopAll()
    {
        StopRoutines();
        soundSystemHelper?.StopAll();
        foreach (var source in m_MainSources.Values.Concat(m_AuxSources.Values.SelectMany(pool => pool))) source.Stop();
        foreach (var source in m_ImportantSources.Keys.ToList())
        {
            source.Stop();
            m_ImportantSources[source] = long.MaxValue;
        }
        m_PlayingSounds.Clear();
    }
}
