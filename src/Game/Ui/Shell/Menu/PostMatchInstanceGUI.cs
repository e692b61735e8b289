namespace Game.Ui.Shell;

/// <summary>Holds the pages after a match and the newspaper.</summary>
public sealed class PostMatchInstanceGUI() : ScreenHolder("PostMatchGUI")
{
    public SceneObject InstantiatePostMatchGUI() => Instantiate();
    public SceneObject? GetCurrentPostMatch() => Current;
    public void DestroyPostMatchGUI() => Drop();
}
