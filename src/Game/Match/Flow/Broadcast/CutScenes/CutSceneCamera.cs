namespace Game.Match.Flow;

/// <summary>One shot of a cut scene: the camera glides from one place to another and keeps its subject in the picture.
/// Places are metres from the subject's feet, along the cut scene's axes. Left as it is, it looks over the pitch from above.</summary>
public sealed class CutSceneCamera : Component
{
    /// <summary>Game seconds for a swing there and back.</summary>
    const float SwingSeconds = 28;

    Camera camera = null!;
    float seconds;

    /// <summary>The camera travels with him. Without one it keeps to the cut scene's own place.</summary>
    public SceneObject? Subject { get; set; }
    public Vector3 From { get; set; } = new(0, 9, -30);
    public Vector3 To { get; set; } = new(0, 7, -22);
    public Vector3 Aim { get; set; } = new(0, 4, 0);
    /// <summary>Metres across and up that the first picture holds around the aim, whatever shape the window has.</summary>
    public Vector2 Holds { get; set; } = new(18, 20);
    /// <summary>Game seconds for the way. It sets off at full speed and arrives gently.</summary>
    public float Duration { get; set; } = 5;
    /// <summary>Degrees by which it circles the aim to either side, so that a scene without an end never stands still.</summary>
    public float Swing { get; set; }

    protected override void Created() => camera = Get<Camera>();

    protected override void Enabled()
    {
        seconds = 0;
        Film();
    }

    protected override void LateFrame()
    {
        seconds += Clock.Frame;
        Film();
    }

    public void Mirror()
    {
        var mirrored = new Vector3(-1, 1, 1);
        (From, To, Aim) = (From * mirrored, To * mirrored, Aim * mirrored);
    }

    void Film()
    {
        var stage = Object.Parent!;
        var feet = Subject is null ? Vector3.Zero : stage.ToLocal(Subject.Position);
        var travelled = KMath.EasingOut_Sin(Math.Min(1, seconds / Duration));
        var circled = Turn.Degrees(0, Swing * MathF.Sin(seconds * MathF.Tau / SwingSeconds), 0);
        Object.LocalPosition = feet + Aim + Vector3.Transform(Vector3.Lerp(From, To, travelled) - Aim, circled);
        Object.LookAt(stage.ToWorld(feet + Aim));
        camera.FieldOfView = Lens();
    }

    float Lens()
    {
        var height = Math.Max(Holds.Y, Holds.X / camera.Aspect);
        return float.RadiansToDegrees(2 * MathF.Atan(height / 2 / Vector3.Distance(From, Aim)));
    }
}
