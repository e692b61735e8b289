namespace Game.Ui.Shell;

/// <summary>After each tap its button takes no other for a moment.</summary>
public sealed class UIButtonLocker : Component
{
    const float LockedSeconds = 0.5f;

    Button Button => (Button)Object;

    protected override void Started() => Button.Tapped += LockButton;

    public void LockButton()
    {
        Button.TakesTouches = false;
        CallAfter(LockedSeconds, UnlockButton);
    }

    public void UnlockButton() => Button.TakesTouches = null;

    /// <summary>Opens the button for good, also in the middle of a lock.</summary>
    public void Remove()
    {
        Button.Tapped -= LockButton;
        UnlockButton();
        Destroy();
    }
}
