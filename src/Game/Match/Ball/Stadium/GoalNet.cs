namespace Game.Match.Ball;

/// <summary>Lets the net bulge where the ball lies in it, and swing when it is hit. It only looks so: what stops the ball hangs behind it.</summary>
public sealed class GoalNet : Component
{
    /// <summary>How far the net hangs behind the goal line at the ground, and how much less at the bar.</summary>
    const float Depth = 1.88f, Lean = 1.18f, Height = 2.46f, HalfGoal = 3.7f;
    const float BallReach = 0.155f, Strength = 0.3f, SwingSeconds = 2.5f;

    Material look = null!;
    float hitAt = float.NegativeInfinity;
    Vector2 hit;

    protected override void Created() => look = Get<Drawable>().OwnMaterial();

    protected override void LateFrame()
    {
        if (BallController.InstanceOrNone is not { } controller) return;
        var ball = Object.ToLocal(controller.Ball.Object.DrawnPlace.Translation);
        var pocket = IsInGoal(ball) ? Math.Max(0, ball.Z + BallReach - Depth + Lean * ball.Y / Height) : 0;
        if (pocket > 0 && Clock.Game - hitAt > SwingSeconds) (hit, hitAt) = (new(ball.X, ball.Y), Clock.Game);
        look.Set("_Pocket", new Vector4(ball, pocket));
        look.Set("_Wave", new Vector4(hit, Clock.Game - hitAt < SwingSeconds ? Strength : 0, Math.Min(Clock.Game - hitAt, SwingSeconds)));
    }

    static bool IsInGoal(Vector3 ball) => ball.Z > 0 && MathF.Abs(ball.X) < HalfGoal && ball.Y < Height;
}
