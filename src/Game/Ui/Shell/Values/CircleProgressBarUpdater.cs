/*
 * Drives two lerpers in step, one for the circle and one for the number: Show sets both at once,
 * Move runs both from the present value to the target.
 */
namespace Game.Ui.Shell;

/// <summary>A value in per cent as a circle, with its number in the first label.</summary>
public abstract class CircleProgressBarUpdater(string key, UpdaterCategory category) : ZVUpdater(key, category)
{
    protected CircleProgressBarLerper circleProgressBarLerper { get; private set; } = null!;
    protected LabelLerper labelProgressLerper { get; private set; } = null!;

    protected virtual string Suffix => "%";
    protected override bool IsMoving => circleProgressBarLerper.IsPlaying;

    public override void SetReferences()
    {
        // Keeps what an earlier call found, so calling again adds no second lerper.
        // GUIUpdatersMNG.Suscribe may call this before the display starts.
        circleProgressBarLerper ??= First<CircleProgressBarLerper>() ?? Object.Add<CircleProgressBarLerper>();
        labelProgressLerper ??= First<LabelLerper>() ?? Object.All<Label>().First().Add<LabelLerper>();
    }

    public override void StopUpdaterCoroutines()
    {
        circleProgressBarLerper.Halt();
        labelProgressLerper.Halt();
    }

    protected override void Show(float shown)
    {
        circleProgressBarLerper.ForceValue(shown);
        labelProgressLerper.label.Text = shown.ToShownText() + Suffix;
    }

    protected override void Move(float target)
    {
        // One time for both, so circle and number run equally long and IsMoving need ask the
        // circle alone.
        var seconds = SecondsFor(target - value);
        circleProgressBarLerper.Play(value, target, seconds);
        labelProgressLerper.Play(value, target, seconds, "0", "", Suffix);
    }
}
