namespace Game.App;

/// <summary>Marks a loaded scene: which of them exist tells the game what mode it is in.</summary>
public abstract class LevelScript : Component
{
    /// <summary>The class's name up to its first "_".</summary>
    public string SceneName { get; private set; } = "";
    public bool IsLoaded { get; protected set; }
    public bool EnableDebug = true;

    public virtual void OnLoad() { }

    protected override void Created()
    {
        OnLoad();
        SceneName = GetType().Name.Split('_')[0];
        if (EnableDebug) Debugger.Log("LOAD", SceneName + " Level Loaded");
    }

    public void Unload() => Scenes.Unload(SceneName);
}
