namespace Engine.Sound;

/// <summary>
/// Plays one clip at a time, and short sounds over it. Its times are those of the real clock, with or without a sound card.
/// </summary>
public sealed class SoundSource : Component
{
    readonly List<Voice> over = [];
    Voice? main;

    /// <summary>What Play starts. A clip that is sounding already goes on.</summary>
    public SoundClip? Clip { get; set; }
    /// <summary>1 is the clip's own loudness.</summary>
    public float Volume { get; set; } = 1;

    public bool Loops
    {
        get;
        set
        {
            field = value;
            main?.Loops = value;
        }
    }

    /// <summary>Speed and pitch together: 2 is an octave higher and half as long.</summary>
    public float Pitch
    {
        get;
        set
        {
            field = value;
            main?.Pitch = value;
            foreach (var voice in over) voice.Pitch = value;
        }
    } = 1;

    public MixerGroup? Output { get; set; }

    /// <summary>Whether the clip that was played sounds, or waits for its delay. Short sounds over it do not count.</summary>
    public bool IsPlaying => main is { IsOver: false };
    /// <summary>Seconds into the clip.</summary>
    public float Position => main?.Position ?? 0;

    /// <summary>Plays the clip from its start, in place of what was playing.</summary>
    public void Play(float delay = 0)
    {
        main?.Stop();
        main = Clip is null || !Object.ActiveInHierarchy ? null : new Voice(this, Clip, 1, delay, Loops);
    }

    /// <summary>A short sound over everything else that this source plays. It follows the source's volume.</summary>
    public void PlayOnce(SoundClip clip, float volume = 1)
    {
        over.RemoveAll(voice => voice.IsOver);
        if (Object.ActiveInHierarchy) over.Add(new Voice(this, clip, volume, delay: 0, loops: false));
    }

    /// <summary>Ends the clip and the short sounds over it.</summary>
    public void Stop()
    {
        main?.Stop();
        main = null;
        foreach (var voice in over) voice.Stop();
        over.Clear();
    }

    protected override void Disabled() => Stop();
}
