namespace Game.Match.Ball;

/// <summary>The unseen point that the ball is drawn to: it runs along the flight's curve, or follows a foot or a hand.</summary>
public sealed class BallTarget : Component
{
    /// <summary>Metres before the curve's end that count as its end.</summary>
    const float EndTolerance = 0.065f;
    /// <summary>Metres that it moves towards a foot or a hand in one step, at most.</summary>
    const float FollowStep = 0.5f;
    const float ShortPath = 10, LongPath = 100, LowPassFactor = 0.9f;

    PathFollower m_pathMover = null!;
    bool m_swPath, m_swFollow;
    SceneObject? m_target;
    Vector3 m_target_pos;

    /// <summary>Seconds of the current flight.</summary>
    public float PathDuration { get; set; } = 1;
    public PathFollower PathMover => m_pathMover;

    static SCPublicParams Tuned => SCPublicParams.Instance;

    protected override void Created() => m_pathMover = Get<PathFollower>();

    public void InitPath(BezierPath path)
    {
        m_pathMover.Path = path;
        m_pathMover.Distance = 0;
        PathDuration = DurationOf(path.Length, BallController.Instance);
        m_pathMover.IsEnabled = true;
        m_swPath = true;
        m_swFollow = false;
    }

    static float DurationOf(float length, BallController ball)
    {
        var share = KMath.Remap(length, ShortPath, LongPath, 0, 1);
        if (ball.BallSwipe.Mode == SwipeMode.Shoot)
            return float.Lerp(Tuned.PATH_DURATION_SHOOT_MIN, Tuned.PATH_DURATION_SHOOT_MAX, share) * ball.SkillPower_SpeedScalar;
        return float.Lerp(Tuned.PATH_DURATION_MIN, Tuned.PATH_DURATION_MAX, share) * (ball.IsLowShoot ? LowPassFactor : 1);
    }

    public void InitFollow(SceneObject target)
    {
        m_target = target;
        Follow();
        Object.Position = BallController.Instance.CurrentBallPosition();
    }

    /// <summary>Draws the ball to a fixed point.</summary>
    public void SetBallPosition(Vector3 target)
    {
        m_target = null;
        m_target_pos = target;
        Follow();
        BallController.Instance.Ball.MovementMode = BallMovementMode.Animation;
    }

    void Follow()
    {
        m_swPath = false;
        m_swFollow = true;
        m_pathMover.IsEnabled = false;
    }

    public void StopFollow()
    {
        m_target = null;
        m_swPath = m_swFollow = false;
        m_pathMover.IsEnabled = false;
    }

    public void ResetPath() => m_swPath = false;

    /// <summary>Runs before the ball's step. So the ball is free already on the curve's last, shorter step, and keeps its speed.</summary>
    protected override void Step()
    {
        if (m_swPath) MoveAlongPath();
        else if (m_swFollow) Approach(m_target.OrNone()?.Position ?? m_target_pos);
    }

    void MoveAlongPath()
    {
        var length = m_pathMover.Path!.Length;
        m_pathMover.Distance += length / PathDuration * Clock.Frame;
        var ball = BallController.Instance;
        var flown = length > 0 ? m_pathMover.Distance / length : 1;
        ball.Ball.BallTrailRenderer.Seconds = float.Lerp(Tuned.BALL_TRAIL_MAX_TIME, Tuned.BALL_TRAIL_MIN_TIME, flown);
        if (m_pathMover.Distance < length - EndTolerance) return;
        Debugger.Log("BALL", "PATH FINISHED");
        m_swPath = false;
        ball.OnPathFinished();
    }

    void Approach(Vector3 place)
    {
        var way = place - Object.Position;
        var length = way.Length();
        Object.Position = length <= FollowStep ? place : Object.Position + way / length * FollowStep;
    }
}
