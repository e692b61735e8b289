using BallPoint = Game.Match.Ball.BallController.BallPoint;

namespace Game.Match.Ai;

/// <summary>What he can reach, how fast he must be for it, and whether he is there.</summary>
public sealed partial class Agent
{
    /// <summary>Seconds. With less to gain he counts as being at full speed.</summary>
    const float ShortestAcceleration = 0.01f;

    public bool CheckTargetReached(float margen)
    {
        var reach = CurrentSpeed * Clock.StepLength + margen;
        if (reach * reach < Vector3.DistanceSquared(Position, TargetPosition)) return false;
        MaxSpeed = SCPublicParams.Instance.AGENT_MAX_SPEED * Stats.Speed;
        return true;
    }

    /// <summary>Seconds.</summary>
    public float TimeToArrive()
    {
        var tuning = SCPublicParams.Instance;
        var distance = Vector3.Distance(Position, TargetPosition);
        if (IsBraking(distance)) return tuning.DECELERATION_LERP_TIME * CurrentSpeed / MaxSpeed;
        var time = distance / TargetSpeed + tuning.DECELERATION_LERP_TIME * 0.5f;
        return tiempoMove < tuning.ACCELERATION_LERP_TIME ? time + tuning.ACCELERATION_LERP_TIME - tiempoMove : time;
    }

    public bool IsValidHeight(float value) => value >= 0 && value <= SCPublicParams.Instance.MAX_HIGH_CONTROL_HEIGHT;

    /// <summary>Whether he can run that fast. For the side that must get the ball he may become faster by being asked.</summary>
    public bool IsValidSpeed(float value)
    {
        // A speed that is no number fails every comparison.
        if (value >= 0 && value <= MaxSpeed) return true;
        if (AIManager.Instance.ForcedChosenOne is not { } forced || forced.AgentType != AgentType) return false;
        if (!(value >= 0 && value <= SCPublicParams.Instance.AGENT_MAX_SPEED)) return false;
        OverrideSpeed(value);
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
        return CalculateSpeed(distance, CurrentSpeed, TimeUntil(ballPoint), AccelerationLeft);
    }

    /// <summary>The same for a place beside the point, from which he will strike or control the ball.</summary>
    public float CalculateSpeedToReachBallPointWithOffset(BallPoint ballPoint, Vector3 ballPointWithOffset) =>
        CalculateSpeed(Vector3.Distance(Position, ballPointWithOffset), CurrentSpeed, TimeUntil(ballPoint), AccelerationLeft);

    /// <summary>How fast he runs to the place from which he controls the ball at a point.</summary>
    public float SpeedToMeet(BallPoint ballPoint, Vector3 place)
    {
        // With less time left than speeding up takes, the plan would stop him dead a stride short of the ball.
        var seconds = TimeUntil(ballPoint);
        var speed = seconds > AccelerationLeft
            ? CalculateSpeedToReachBallPointWithOffset(ballPoint, place)
            : Vector3.Distance(Position, place) / seconds;
        return float.IsFinite(speed) ? Math.Clamp(speed, 0, MaxSpeed) : MaxSpeed;
    }

    /// <summary>The last stride before a touch, in which he no longer steers.</summary>
    public void GlideTo(Vector3 place, float seconds) => SetSpeed(Vector3.Distance(Position, place) / seconds, place - Position);

    /// <summary>The speed to reach within lerpTime, and then to keep, in order to cover a distance in the whole time.</summary>
    public static float CalculateSpeed(float distance, float currentSpeed, float totalTime, float lerpTime)
    {
        if (lerpTime <= ShortestAcceleration) return distance / totalTime;
        var secondsAtNewSpeed = totalTime - lerpTime / 2;
        var speed = (distance - totalTime * currentSpeed) / secondsAtNewSpeed + currentSpeed;
        // Who would be there too early need only stop: a pass to the feet of a running man is not out of his reach.
        return secondsAtNewSpeed > 0 ? Math.Max(speed, 0) : speed;
    }

    static float TimeUntil(BallPoint point) => point.BallTimeToReach - BallController.Instance.ElapsedTimeFromStart;
    float AccelerationLeft => SCPublicParams.Instance.ACCELERATION_LERP_TIME - Math.Clamp(CurrentSpeed, 0, MaxSpeed) / MaxSpeed;

    /// <summary>Degrees. A point on the ball's way that lies farther aside of him takes his eyes off the ball.</summary>
    const float WidestView = 25;

    /// <summary>Whether he can keep his eyes on the ball while he runs to a point of its way.</summary>
    public bool WatchesBall(Vector3 groundPoint)
    {
        var start = BallController.Instance.PathStartPoint;
        return !IsLongPass && MathF.Abs((Position - start).AngleTo(groundPoint - start)) <= WidestView;
    }

    /// <summary>Runs to a place where the ball will be, with his eyes on the ball or on a point.</summary>
    public void MoveToBallPoint(Vector3 target, Vector3 lookAt, float speed, bool watchesBall)
    {
        if (watchesBall) Move(target, BallController.Instance.Ball.Object, speed, true, false);
        else Move(target, lookAt, speed, true, false);
    }
}
