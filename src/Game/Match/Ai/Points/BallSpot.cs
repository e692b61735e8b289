namespace Game.Match.Ai;

/// <summary>
/// Marks the place where the ball is in a footballer's movement: at his foot while he leads it, at his chest while he takes it down.
/// </summary>
public sealed class BallSpot : Component
{
    Animator? animator;
    Body? body;

    protected override void Created()
    {
        animator = Object.AboveOrNone<Animator>();
        body = Object.AboveOrNone<Body>();
    }

    protected override void Step() => Place();
    protected override void Frame() => Place();

    /// <summary>In a physics step it is where the ball must be at the end of the step.</summary>
    void Place()
    {
        if (animator is null) return;
        Object.Position =
            animator.Object.ToWorld(animator.Ball) + (Clock.IsInStep && body is not null ? body.Velocity * Clock.Frame : default);
    }
}
