namespace Game.Ui.Shell;

/// <summary>Moves one widget from a value to another on real time. Bars take their values in per cent.</summary>
public abstract class BaseLerper : Lerper
{
    protected const float Percent = 100;
    const float ShortestSeconds = 0.001f;

    public float From { get; set; }
    public float To { get; set; } = 100;
    /// <summary>Real seconds.</summary>
    public float Duration { get; set; } = 10;
    /// <summary>Game seconds before the first step.</summary>
    public float Delay { get; set; }
    public Curve? AnimCurve { get; set; }

    /// <summary>Begins anew. A hidden widget is at the end at once.</summary>
    public override void Play()
    {
        StopRoutines();
        if (Object.ActiveInHierarchy) animation = Run(Animate(timeStart: Clock.Real + Delay));
        else UpdateUIElement(To);
    }

    public override void Play(float pfrom, float pto, float pduration)
    {
        (From, To, Duration, soundEnabled) = (pfrom, pto, pduration, pfrom != pto);
        Play();
    }

    /// <summary>Jumps to the end, and tells nobody.</summary>
    public override void Stop()
    {
        base.Stop();
        UpdateUIElement(To);
    }

    /// <summary>Stays where it is, and tells nobody.</summary>
    public virtual void Halt() => StopRoutines();

    public void ForceValue(float pvalue) => UpdateUIElement(pvalue);

    protected abstract void UpdateUIElement(float pprogress);

    IEnumerator<Wait> Animate(float timeStart)
    {
        UpdateUIElement(From);
        yield return Delay > 0 ? Wait.GameSeconds(Delay) : Wait.NextFrame;
        SoundStart(To);
        for (var elapsed = 0f; elapsed <= Duration && Duration > ShortestSeconds;)
        {
            elapsed = Math.Max(0, Clock.Real - timeStart);
            var part = Math.Clamp(AnimCurve?.At(elapsed / Duration) ?? elapsed / Duration, 0, 1);
            UpdateUIElement(float.Lerp(From, To, part));
            SoundStep(Clock.Frame);
            yield return Wait.NextFrame;
        }
        Finish();
    }
}
