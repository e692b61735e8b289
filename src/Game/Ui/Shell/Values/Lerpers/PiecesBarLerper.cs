namespace Game.Ui.Shell;

/// <summary>Steps its pieces bar. Pieces come one by one, and go one in each frame.</summary>
public sealed class PiecesBarLerper : BasePiecesLerper
{
    public override void Play(float pfrom, float pto, float pduration) => base.Play(pfrom, pto, pto < pfrom ? 0 : pduration);

    /// <param name="delay">Game seconds.</param>
    public void PlayDelayed(float pfrom, float pto, float pduration, float delay) =>
        animation = Run(PlayAfter(pfrom, pto, pduration, delay));

    public override void Stop()
    {
        base.Stop();
        UpdateUIElement(To);
    }

    protected override void UpdateUIElement(int pprogress) => Get<UIPiecesBar>().value = pprogress;

    IEnumerator<Wait> PlayAfter(float from, float to, float seconds, float delay)
    {
        yield return Wait.GameSeconds(delay);
        Play(from, to, seconds);
    }
}
