namespace Game.Ui.Shell;

/// <summary>Holds the end of a competition or season, and the transfer screen.</summary>
public sealed class EndCompeSeasonInstanceGUI() : ScreenHolder("EndCompeSeasonGUI")
{
    public SceneObject InstanceEndCompeSeasonPanel() => Instantiate();
    public void DestroyEndCompeSeasonPanel() => Drop();
}
