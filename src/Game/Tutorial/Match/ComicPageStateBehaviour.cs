namespace Game.Tutorial;

/// <summary>A page of the comic: once it lies still, a click turns it.</summary>
public sealed class ComicPageStateBehaviour : Component
{
    const float SecondsToArrive = 0.7f;

    protected override void Enabled() => Run(WaitForReader());

    IEnumerator<Wait> WaitForReader()
    {
        yield return Wait.RealSeconds(SecondsToArrive);
        yield return Wait.Until(() => Touches.Began);
        SoundMNG.Instance.SoundCartas();
        TutorialManager.Instance.GoNextPage();
    }
}
