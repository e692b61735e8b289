namespace Game.Ui.Shell;

/// <summary>Hears when a popup that was dismissed with a delay goes.</summary>
public interface IOnDelayedDismissListener
{
    void OnDelayedDismissFinished();
}
