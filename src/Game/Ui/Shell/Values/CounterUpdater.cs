namespace Game.Ui.Shell;

/// <summary>An amount of money that counts up and down. A change of a hundred or more takes the longest time.</summary>
public abstract class CounterUpdater(string key, UpdaterCategory category) : ZVUpdater(key, category)
{
    const float SlowestChange = 100;

    LabelLerper? labelLerper;

    protected bool HasLabel => labelLerper is not null;
    protected override bool IsMoving => labelLerper is { IsPlaying: true };

    public override void SetReferences() => labelLerper ??= First<LabelLerper>() ?? Object.All<Label>().First().Add<LabelLerper>();
    public override void StopUpdaterCoroutines() => labelLerper?.Halt();

    protected override void Show(float shown) => labelLerper!.label.Text = $"{(int)shown}";

    protected override void Move(float target) =>
        labelLerper!.Play(value, target, baseDuration * Math.Min(1, Math.Abs(target - value) / SlowestChange), "0");
}
