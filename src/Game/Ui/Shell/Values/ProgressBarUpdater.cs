namespace Game.Ui.Shell;

/// <summary>
/// A value in per cent as a bar. It may have a number "Label_Num" in the bar, a colour tween that tints a rise or a fall, and a warning
/// mark "Notification".
/// </summary>
public abstract class ProgressBarUpdater(string key, UpdaterCategory category) : ZVUpdater(key, category)
{
    protected const int WarningBelow = 40;
    const float TintLingersSeconds = 0.5f;

    ColorTween? tweenColor;

    protected Meter progressBar { get; private set; } = null!;
    protected ProgressBarLerper progressBarLerper { get; private set; } = null!;
    protected LabelLerper? labelLerper { get; private set; }

    /// <summary>Without a child of this name, the first bar counts.</summary>
    protected virtual string BarName => "Progress_Bar";
    protected virtual bool IsWarning => value is >= 1 and < WarningBelow;
    protected override bool IsMoving => progressBarLerper.IsPlaying;

    public ProgressBarLerper GetCurrentProgressBarLerper() => progressBarLerper;

    public override void SetReferences()
    {
        if (progressBar is not null) return;
        progressBar = FindOrNone<Meter>(BarName) ?? Object.All<Meter>().First();
        progressBarLerper = progressBar.GetOrAdd<ProgressBarLerper>();
        tweenColor = progressBar.GetOrNone<ColorTween>();
        tweenColor?.Finished += EndTint;
        if (progressBar.FindOrNone("Label_Num") is not { } numLabel) return;
        labelLerper = numLabel.GetOrAdd<LabelLerper>();
        (labelLerper.AnimCurve, labelLerper.format) = (progressBarLerper.AnimCurve, "0");
        if (numLabel.GetOrNone<UILabelPercent>() is not null) labelLerper.suffix = "%";
    }

    public override void StopUpdaterCoroutines()
    {
        progressBarLerper.Halt();
        labelLerper?.Halt();
    }

    public virtual void UpdateNotification() => Object.FindOrNone("Notification")?.Active = IsWarning;

    protected override void Show(float shown)
    {
        progressBarLerper.ForceValue(shown);
        labelLerper?.ForceValue(shown);
        EndTint();
    }

    protected override void Move(float target)
    {
        // A fraction that is left over from rounding is no rise or fall.
        if (MathF.Round(target) != value) Tint(isFall: target < value, unitDuration * Math.Abs(target - value) + TintLingersSeconds);
        var seconds = SecondsFor(target - value);
        labelLerper?.Play(value, target, seconds, "0");
        progressBarLerper.Play(value, target, seconds);
    }

    protected override void Keep(float shown)
    {
        base.Keep(shown);
        UpdateNotification();
    }

    protected void Tint(bool isFall, float seconds)
    {
        if (tweenColor is null) return;
        tweenColor.Duration = seconds;
        tweenColor.From = Colors.GetColor(isFall ? Colors.ColorRed04 : Colors.ColorGreen07);
        tweenColor.Restart();
    }

    void EndTint()
    {
        if (tweenColor is null) return;
        tweenColor.Stop();
        progressBar.Tint = null;
    }
}
