namespace Game.Ui.Career;

/// <summary>Glides to a target inside a rectangle of the ground, and turns smoothly to what it looks at.</summary>
public sealed class CharacterSelectionCamera : Component
{
    const float TopSpeed = 100;

    public SceneObject? Target, LookAtTarget;
    public Vector3 Position_GlobalOffset, LookAt_GlobalOffset;
    public bool ApplyLimit = true;
    /// <summary>The least x and z, then the width and the depth.</summary>
    public float[] Limit = [-20, -20, 20, 20];
    public float LookAtSpeed = 1;
    /// <summary>About the seconds that a glide takes.</summary>
    public float MoveSpeed = 3;
    /// <summary>How much of the way to the target it wants to go along each axis.</summary>
    public Vector3 MoveMask = Vector3.One;

    Vector3 vel;

    protected override void Started() => Init();

    /// <summary>Puts the camera at its target at once.</summary>
    public void Init()
    {
        if (Target is null) return;
        Object.Position = Target.Position + Position_GlobalOffset;
        Object.LookAt((LookAtTarget ?? Target).Position + LookAt_GlobalOffset);
    }

    public Vector3 ClampLimit(Vector3 position) =>
        new(Math.Clamp(position.X, Limit[0], Limit[0] + Limit[2]), position.Y, Math.Clamp(position.Z, Limit[1], Limit[1] + Limit[3]));

    protected override void LateFrame()
    {
        if (Target is null) return;
        var wanted = Vector3.Lerp(Object.Position, Target.Position + Position_GlobalOffset, Vector3.Clamp(MoveMask, default, Vector3.One));
        if (ApplyLimit) wanted = ClampLimit(wanted);
        GlideTo(wanted);
        var facing = LookAtTarget is null ? wanted + LookAt_GlobalOffset - Object.Position : LookAtTarget.Position - wanted;
        if (facing == Vector3.Zero) return;
        Object.Rotation = Quaternion.Slerp(Object.Rotation, Turn.Towards(facing), Math.Min(1, Clock.Frame * LookAtSpeed));
    }

    /// <summary>A spring that is damped just enough not to swing.</summary>
    void GlideTo(Vector3 wanted)
    {
        var away = Object.Position - wanted;
        if (away.Length() > TopSpeed * MoveSpeed) away = Vector3.Normalize(away) * TopSpeed * MoveSpeed;
        var stiffness = 2 / MoveSpeed;
        var left = MathF.Exp(-stiffness * Clock.Frame);
        var push = (vel + stiffness * away) * Clock.Frame;
        vel = (vel - stiffness * push) * left;
        Object.Position += (away + push) * left - away;
    }
}
