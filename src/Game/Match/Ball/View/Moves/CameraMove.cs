namespace Game.Match.Ball;

/// <summary>One way of steering the match camera. It stands on the camera's object, and owns its routines and its state.</summary>
public abstract class CameraMove : Component
{
    protected const string LogTag = ZVCamera.LogTag;

    protected ZVCamera View => field ??= Get<ZVCamera>();
    protected SceneObject Pivot => View.CameraTarget.Object;
    protected static SCPublicParams Tuned => SCPublicParams.Instance;
}
