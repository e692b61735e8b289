namespace Game.Presentation;

/// <summary>Switches objects on and off whenever it is enabled, and others some game time later.</summary>
public sealed class DelayedDisableGameObject : Component
{
    public float delay;
    public List<SceneObject> preDelayDeactivationList = [], preDelayActivationList = [];
    public List<SceneObject> postDelayDeactivationList = [], postDelayActivationList = [];

    protected override void Enabled()
    {
        Switch(preDelayDeactivationList, preDelayActivationList);
        Run(StartDelayedDeactivation());
    }

    IEnumerator<Wait> StartDelayedDeactivation()
    {
        yield return Wait.GameSeconds(delay);
        Switch(postDelayDeactivationList, postDelayActivationList);
    }

    static void Switch(List<SceneObject> off, List<SceneObject> on)
    {
        foreach (var thing in off) thing.Active = false;
        foreach (var thing in on) thing.Active = true;
    }
}
