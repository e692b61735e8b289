namespace Game.App;

/// <summary>What the log needs of its tuning: that it can be applied.</summary>
public abstract class DebugsTagsAbstractConfig
{
    public abstract void Init();
}
