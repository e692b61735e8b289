namespace Game.Match.Ai;

/// <summary>An invisible surface that a swipe can end on: at goal it means a shot, on a team-mate a pass to him.</summary>
public sealed class InteractionPlaneController : Component
{
    public enum InteractionPlaneType { NONE = 0, TOUCH_GOAL = 1, TOUCH_PASS = 2 }

    const float RealSecondsBetweenTurns = 0.2f;

    public InteractionPlaneType InteractionType { get; set; }
    public SceneObject? Plane { get; private set; }

    protected override void Created()
    {
        Plane = Object.FindOrNone("InteractionPlane");
        if (Plane is not null)
        {
            Plane.Active = InteractionType != InteractionPlaneType.NONE;
            if (InteractionType == InteractionPlaneType.TOUCH_PASS) Plane.Tag = TAGS.TAG_TOUCH_PASS;
            if (InteractionType == InteractionPlaneType.TOUCH_GOAL) Plane.Tag = TAGS.TAG_TOUCH_GOAL;
        }
        Run(FaceCamera());
    }

    /// <summary>Turns the plane to the camera while time stands still for a swipe.</summary>
    IEnumerator<Wait> FaceCamera()
    {
        for (; ; )
        {
            if (Clock.Scale == 0 && Plane.Exists() && Camera.MainOrNone is { } camera)
            {
                Plane.LookAt(camera.Object.Position);
                Plane.LocalRotation *= Turn.Degrees(0, 180, 0);
            }
            yield return Wait.RealSeconds(RealSecondsBetweenTurns);
        }
    }
}
