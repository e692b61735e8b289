namespace Game.Match.Ball;

/// <summary>The pivot that the match camera looks at. It follows one object and leans towards others.</summary>
public sealed class ZVCameraTarget : Component
{
    public SceneObject? Target { get; set; }
    public List<SceneObject?>? TargetB { get; set; } = [];

    public void OnSaveCameraTargetState() { }
    public void OnRestoreCameraTargetState() { }
}
