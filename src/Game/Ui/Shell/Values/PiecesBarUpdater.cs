namespace Game.Ui.Shell;

/// <summary>A value as pieces. Those that are lost burst first and vanish a second later.</summary>
public abstract class PiecesBarUpdater(string key, UpdaterCategory category) : ZVUpdater(key, category)
{
    const float LossDelaySeconds = 1;
    const int PerContainer = UIPiecesBar.PiecesInContainer;

    UIPiecesBar piecesBar = null!;
    PiecesBarLerper piecesBarLerper = null!;

    protected override bool IsMoving => piecesBarLerper.IsPlaying;

    public override void SetReferences()
    {
        piecesBar ??= Object.All<UIPiecesBar>().First();
        piecesBarLerper ??= piecesBar.Object.GetOrAdd<PiecesBarLerper>();
    }

    public override void StopUpdaterCoroutines() => piecesBarLerper.StopRoutines();

    public void DestroyPieces(int fromIndex, int toIndex)
    {
        var (first, last) = (toIndex / PerContainer, (fromIndex - 1) / PerContainer);
        var isWhole = first == last && fromIndex - toIndex == PerContainer;
        for (var container = last; container >= first; container--) piecesBar.PlayContainerAnim(container, isWhole);
    }

    protected override void Show(float shown) => piecesBar.value = (int)shown;

    protected override void Move(float target)
    {
        // A loss that still waits must not undo this change.
        StopUpdaterCoroutines();
        Show(value);
        if (target > value) piecesBarLerper.Play(value, target, unitDuration);
        else
        {
            DestroyPieces(value, (int)target);
            piecesBarLerper.PlayDelayed(value, target, unitDuration, LossDelaySeconds);
        }
    }
}
