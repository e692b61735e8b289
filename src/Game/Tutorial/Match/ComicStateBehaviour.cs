namespace Game.Tutorial;

/// <summary>Waits for the reader of a comic page: once the page lies still, a click or Escape says that he has read it.</summary>
public sealed class ComicStateBehaviour : Component
{
    const float SecondsToArrive = 0.7f;

    public Signal Exit = new();

    protected override void Enabled() => Run(WaitForReader());

    IEnumerator<Wait> WaitForReader()
    {
        yield return Wait.RealSeconds(SecondsToArrive);
        yield return Wait.Until(() => UtilsGUI.IsWavedAway);
        SoundMNG.Instance.SoundBoton();
        Exit.Raise();
    }
}
