using BallPoint = Game.Match.Ball.BallController.BallPoint;

namespace Game.Match.Ai;

/// <summary>Plans a footballer's run to a ball that is under way: which points of its path he can reach, and at what speed.</summary>
sealed class BallApproach(Agent agent, AgentSteering steering) : AgentAbility(agent)
{
    /// <summary>Metres at which he counts as being where he meets the ball.</summary>
    public const float AtTarget = 0.3f;
    /// <summary>Seconds. With less acceleration left he counts as being at full speed.</summary>
    const float ShortestAcceleration = 0.01f;
    /// <summary>Degrees, seen from where the ball started. If he is farther off its path, he looks where he runs instead.</summary>
    const float WidestView = 25;

    float MaxSpeed => steering.MaxSpeed;
    float AccelerationLeft => SCPublicParams.Instance.ACCELERATION_LERP_TIME - Math.Clamp(Agent.CurrentSpeed, 0, MaxSpeed) / MaxSpeed;

    public static bool IsValidHeight(float value) => value >= 0 && value <= SCPublicParams.Instance.MAX_HIGH_CONTROL_HEIGHT;

    /// <summary>Whether he can run that fast. If the play wants his side to get the ball, asking raises his top speed to fit.</summary>
    public bool IsValidSpeed(float value)
    {
        // The tests are written so that NaN is refused.
        if (value >= 0 && value <= MaxSpeed) return true;
        if (AIManager.Instance.ForcedChosenOne is not { } forced || forced.AgentType != Agent.AgentType) return false;
        if (!(value >= 0 && value <= SCPublicParams.Instance.AGENT_MAX_SPEED)) return false;
        steering.OverrideSpeed(value);
        return true;
    }

    /// <summary>He can be there in time, and the ball is low enough then.</summary>
    public bool CanControlAt(BallPoint point) => IsValidSpeed(point.SpeedToReach) && IsValidHeight(point.Point.Y);

    /// <summary>How fast he must run to be below the ball when it comes to a point.</summary>
    public float CalculateSpeedToReachBallPoint(BallPoint ballPoint)
    {
        var ball = BallController.Instance;
        var distance = Vector3.Distance(Position, ballPoint.XZPoint);
        Debugger.Log(LogTag,
            $"d: {distance} t: {TimeUntil(ballPoint)} t1:{AccelerationLeft} ballPoint.BallTimeToReach:{ballPoint.BallTimeToReach} " +
            $"BallController.Instance.PathDuration:{ball.PathDuration} BallController.Instance.TimeToPathEnd:{ball.TimeToPathEnd}");
        return CalculateSpeed(distance, Agent.CurrentSpeed, TimeUntil(ballPoint), AccelerationLeft);
    }

    /// <summary>How fast he must run to a place beside the point, from which he will strike or control the ball.</summary>
    public float CalculateSpeedToReachBallPointWithOffset(BallPoint ballPoint, Vector3 ballPointWithOffset) =>
        CalculateSpeed(Vector3.Distance(Position, ballPointWithOffset), Agent.CurrentSpeed, TimeUntil(ballPoint), AccelerationLeft);

    /// <summary>How fast he really runs to the place from which he controls the ball: never more than his top speed.</summary>
    public float SpeedToMeet(BallPoint ballPoint, Vector3 place)
    {
        // With less time left than speeding up takes, the plan would stop him dead a stride short of the ball.
        var seconds = TimeUntil(ballPoint);
        var speed = seconds > AccelerationLeft
            ? CalculateSpeedToReachBallPointWithOffset(ballPoint, place)
            : Vector3.Distance(Position, place) / seconds;
        return float.IsFinite(speed) ? Math.Clamp(speed, 0, MaxSpeed) : MaxSpeed;
    }

    /// <summary>The speed to reach within lerpTime, and then to keep, in order to cover a distance in the whole time.</summary>
    public static float CalculateSpeed(float distance, float currentSpeed, float totalTime, float lerpTime)
    {
        if (lerpTime <= ShortestAcceleration) return distance / totalTime;
        var secondsAtNewSpeed = totalTime - lerpTime / 2;
        var speed = (distance - totalTime * currentSpeed) / secondsAtNewSpeed + currentSpeed;
        // A runner who would arrive too early can simply stop, so a pass to his feet is within his reach.
        return secondsAtNewSpeed > 0 ? Math.Max(speed, 0) : speed;
    }

    /// <summary>Whether he can keep his eyes on the ball while he runs to a point of its path.</summary>
    public bool WatchesBall(Vector3 groundPoint)
    {
        var start = BallController.Instance.PathStartPoint;
        return !Agent.IsLongPass && MathF.Abs((Position - start).AngleTo(groundPoint - start)) <= WidestView;
    }

    /// <summary>Runs to a place where the ball will be, with his eyes on the ball or on a point.</summary>
    public void MoveToBallPoint(Vector3 target, Vector3 lookAt, float speed, bool watchesBall)
    {
        if (watchesBall) steering.Move(target, BallController.Instance.Ball.Object, speed, true, false);
        else steering.Move(target, lookAt, speed, true, false);
    }

    /// <summary>The last stride before a touch, in which he no longer steers.</summary>
    public void GlideTo(Vector3 place, float seconds) => steering.SetSpeed(Vector3.Distance(Position, place) / seconds, place - Position);

    /// <summary>Where he stands when his foot meets a ball at a place.</summary>
    public Vector3 ControlPlace(Vector3 groundPoint, float height, float turn, Agent.BallControlMode mode) =>
        AIManager.Instance.PlaceAtBall(groundPoint, Object.Rotation, SCValues.GetControlOffset(height, turn, mode));

    /// <summary>Seconds until the ball comes to a point of its way.</summary>
    public static float TimeUntil(BallPoint point) => point.BallTimeToReach - BallController.Instance.ElapsedTimeFromStart;
}
