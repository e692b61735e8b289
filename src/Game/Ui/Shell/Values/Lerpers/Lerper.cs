namespace Game.Ui.Shell;

/// <summary>What all lerpers share: the sound of counting, and who hears of the end.</summary>
public abstract class Lerper : Component
{
    float currentStep;

    public SoundClip? sound { get; set; }
    /// <summary>The sound is heard at the start only.</summary>
    public bool playOnce { get; set; }
    /// <summary>Seconds from one sound to the next.</summary>
    public float soundStep { get; set; }
    /// <summary>Raised when an animation ends by itself, and then emptied.</summary>
    public Signal OnLerpFinishedCallback = new();

    public bool IsPlaying => animation is { IsRunning: true };

    protected bool soundEnabled { get; set; }
    protected Routine? animation { get; set; }

    public abstract void Play();
    public abstract void Play(float pfrom, float pto, float pduration);

    public void Play(float pfrom, float pto, float pduration, Action pcallback)
    {
        OnLerpFinishedCallback += pcallback;
        Play(pfrom, pto, pduration);
    }

    public virtual void Stop() => StopRoutines();

    protected void SoundStart(float end)
    {
        if (playOnce || end == 0) Sound();
    }

    protected void SoundStep(float seconds)
    {
        if (!soundEnabled || playOnce || (currentStep += seconds) <= soundStep) return;
        currentStep = 0;
        Sound();
    }

    protected void Finish()
    {
        // A callback may play again, with a callback of its own.
        var callbacks = OnLerpFinishedCallback;
        OnLerpFinishedCallback = new();
        callbacks.Raise();
    }

    void Sound()
    {
        if (sound is not null && SoundMNG.InstanceOrNone is { } sounds) sounds.PlaySoundOne(sounds.playerBebidas, sound);
    }
}
