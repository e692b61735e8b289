namespace Game.Ui.Shell;

/// <summary>Steps from one whole number to another on game time, at most one step in a frame.</summary>
public abstract class BasePiecesLerper : Lerper
{
    /// <summary>Where it is now.</summary>
    public int From { get; set; }
    public int To { get; set; } = 100;
    /// <summary>Seconds from one step to the next.</summary>
    public float Duration { get; set; } = 0.3f;

    public override void Play()
    {
        if (!Object.ActiveInHierarchy) return;
        StopRoutines(nameof(Stepping));
        animation = Run(Stepping());
    }

    public override void Play(float pfrom, float pto, float pduration)
    {
        (From, To, Duration, soundEnabled) = ((int)pfrom, (int)pto, pduration, pfrom != pto);
        Play();
    }

    public void ForceValue(int pvalue) => UpdateUIElement(pvalue);

    protected abstract void UpdateUIElement(int pprogress);

    IEnumerator<Wait> Stepping()
    {
        SoundStart(To);
        for (var lastTime = Clock.Game; From != To;)
        {
            if (Clock.Game - lastTime > Duration)
            {
                UpdateUIElement(From += Math.Sign(To - From));
                SoundStep(Clock.Game - lastTime);
                lastTime = Clock.Game;
            }
            yield return Wait.NextFrame;
        }
        Finish();
    }
}
