namespace Game.Ui.Shell;

/// <summary>A label that follows events of its own, without the manager.</summary>
public abstract class LabelUpdater : Component
{
    protected LabelLerper labelLerper => field ??= Object.All<LabelLerper>().First();

    protected abstract void SuscribeEvents();
    protected abstract void UnsuscribeEvents();
    protected abstract void UpdateValue();

    protected override void Started()
    {
        SuscribeEvents();
        UpdateValue();
    }

    protected override void Destroyed() => UnsuscribeEvents();
}
