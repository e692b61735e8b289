namespace Game.Ui.Shell;

public interface IOnDelayedDismissListener
{
    void OnDelayedDismissFinished();
}
