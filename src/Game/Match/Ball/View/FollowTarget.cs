namespace Game.Match.Ball;

/// <summary>Lets an object trail another one and look at it, as the camera of automatic plays does with the ball.</summary>
public sealed class FollowTarget : Component
{
    const float DeepAt = 30, MostAhead = 10, FastestMove = 100;

    Vector3 lastFramePos, vel;
    bool swFirst = true;

    public SceneObject? Target { get; set; }
    public Vector3 Position_GlobalOffset { get; set; }
    public Vector3 LookAt_GlobalOffset { get; set; }
    public PitchArea Limit { get; set; } = new(-20, -20, 20, 20);
    public bool ApplyLimit { get; set; } = true;
    /// <summary>It looks no farther along the pitch than this z, or the stands would fill half of its picture.</summary>
    public float FarthestLook { get; set; } = float.PositiveInfinity;
    public float LookAtSpeed { get; set; } = 1;
    /// <summary>Seconds until it has about caught up.</summary>
    public float MoveSpeed { get; set; } = 3;
    /// <summary>How freely it follows along each axis, 0 to 1.</summary>
    public Vector3 MoveMask { get; set; } = Vector3.One;

    public void Init(SceneObject target)
    {
        Target = target;
        var place = target.Position + Position_GlobalOffset;
        Object.Position = Limited(place);
        Object.LookAt(LookPoint(target.Position, place));
        vel = Vector3.Zero;
        swFirst = true;
    }

    public Vector3 ClampLimit(Vector3 position) => position with
    {
        X = Math.Clamp(position.X, Limit.X, Limit.X + Limit.Width),
        Z = Math.Clamp(position.Z, Limit.Y, Limit.Y + Limit.Height),
    };

    protected override void Step()
    {
        if (Target.OrNone() is not { } target) return;
        // Following the mean of the target's last two places smooths its jerks.
        var seen = swFirst ? target.Position : (lastFramePos + target.Position) / 2;
        var free = Vector3.Clamp(MoveMask, Vector3.Zero, Vector3.One);
        var place = Object.Position + (seen + Position_GlobalOffset - Object.Position) * free;
        Object.Position = Approach(Limited(place), Clock.Frame);
        var look = Turn.Towards(LookPoint(seen, place) - Object.Position);
        if (!swFirst) Object.Rotation = Quaternion.Slerp(Object.Rotation, look, Math.Min(1, Clock.Frame * LookAtSpeed));
        lastFramePos = target.Position;
        swFirst = false;
    }

    Vector3 Limited(Vector3 place) => ApplyLimit ? ClampLimit(place) : place;

    /// <summary>The deeper in the attack it stands, the farther ahead it looks.</summary>
    Vector3 LookPoint(Vector3 seen, Vector3 place)
    {
        var look = seen + LookAt_GlobalOffset;
        return look with { Z = Math.Min(look.Z + KMath.RemapClamped(place.Z, 0, DeepAt, 0, MostAhead), FarthestLook) };
    }

    /// <summary>A step of a critically damped spring: it comes to the place without swinging past it.</summary>
    Vector3 Approach(Vector3 place, float seconds)
    {
        var stiffness = 2 / MoveSpeed;
        var apart = Object.Position - place;
        var farthest = FastestMove * MoveSpeed;
        if (apart.Length() > farthest) apart *= farthest / apart.Length();
        var rest = Object.Position - apart;
        var pull = (vel + stiffness * apart) * seconds;
        var fade = MathF.Exp(-stiffness * seconds);
        vel = (vel - stiffness * pull) * fade;
        return rest + (apart + pull) * fade;
    }
}
