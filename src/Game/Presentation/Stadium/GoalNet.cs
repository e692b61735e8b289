namespace Game.Presentation;

/// <summary>
/// Lets the net bulge where the ball lies in it, and swing when it is hit. It only looks so: what stops the ball hangs behind it.
/// </summary>
public sealed class GoalNet : Component
{
    /// <summary>The net at rest, in metres. Its back leans: it is deepest at the ground.</summary>
    public const float HalfWidth = 3.7f, Height = 2.48f, Depth = 1.88f, TopDepth = 0.7f;
    /// <summary>Metres from the ball's middle to the cord that lies around it.</summary>
    const float BallReach = 0.2f;
    const float SwingMetres = 0.3f, SwingSeconds = 2.5f;

    /// <summary>The cord's thickness as a share of a mesh.</summary>
    const float UsualCord = 0.055f, FaintCord = 0.018f;

    Material look = null!;
    float hitAt = float.NegativeInfinity;
    Vector2 hit;

    /// <summary>How many metres the ball pushes it back.</summary>
    public float Bulge { get; private set; }

    public static float DepthAt(float height) => float.Lerp(Depth, TopDepth, height / Height);

    /// <summary>For a camera behind the goal, which must see the play through it.</summary>
    public bool IsFaint { set => look.Set("_Cord", value ? FaintCord : UsualCord); }

    protected override void Created()
    {
        look = Get<Drawable>().OwnMaterial();
        look.Set("_Reach", BallReach);
    }

    protected override void LateFrame()
    {
        if (BallController.InstanceOrNone is not { } controller) return;
        var ball = Object.ToLocal(controller.Ball.Object.DrawnPlace.Translation);
        var isInGoal = IsInGoal(ball);
        var bulge = isInGoal ? Math.Max(0, ball.Z + BallReach - DepthAt(ball.Y)) : 0;
        if (bulge > 0 && Bulge == 0 && Clock.Game - hitAt > SwingSeconds / 2)
        {
            hit = new(ball.X, ball.Y);
            hitAt = Clock.Game;
        }
        Bulge = bulge;
        var sinceHit = Math.Min(Clock.Game - hitAt, SwingSeconds);
        look.Set("_Pocket", isInGoal ? new Vector4(ball, Bulge) : Vector4.Zero);
        look.Set("_Wave", new Vector4(hit, sinceHit < SwingSeconds ? SwingMetres : 0, sinceHit));
    }

    /// <summary>A ball that passes behind the goal must not drag the net along.</summary>
    static bool IsInGoal(Vector3 ball)
    {
        const float MostBulge = 0.8f;
        return ball.Z > 0 && ball.Z < DepthAt(ball.Y) + MostBulge && MathF.Abs(ball.X) < HalfWidth && ball.Y < Height;
    }
}
