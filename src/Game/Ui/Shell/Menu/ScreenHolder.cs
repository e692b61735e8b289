namespace Game.Ui.Shell;

/// <summary>Makes a group of screens when it is first needed, and keeps it until the player is back on the five pages.</summary>
public abstract class ScreenHolder(string layout) : Component
{
    SceneObject? made;

    protected SceneObject? Current => made.OrNone();

    public bool IsInstantiated() => made.Exists();

    protected SceneObject Instantiate() => Current ?? (made = Object.Add(layout));

    protected void Drop()
    {
        // Off first: for the rest of the frame its components would run among things that count as missing.
        Current?.Active = false;
        made?.Destroy();
        made = null;
    }
}
