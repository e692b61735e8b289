namespace Game.Match.Ai;

/// <summary>How he runs and turns: straight to his target, faster and slower by and by, while he turns to what he looks at.</summary>
public sealed partial class Agent
{
    /// <summary>Metres squared. What is nearer does not turn him.</summary>
    const float NearestLookAt = 0.1f;
    /// <summary>Metres a second that remain when he slows down at his target.</summary>
    const float ArrivalSpeed = 0.5f;
    /// <summary>Kilograms. At full speed there would be nothing left to push against.</summary>
    const float LeastMass = 0.1f;

    float m_angleDiff;
    /// <summary>Seconds since the last order, not counting those in which an animation moved him.</summary>
    float tiempoMove;
    bool m_maxSpeedReached, m_restrictedByZone;

    /// <summary>The way from where he was to his target, at the last order.</summary>
    public Vector3 Direction { get; private set; }
    public float TargetSpeed { get; private set; }
    public float MaxSpeed { get; private set; }
    public float CurrentSpeed => RigidBody.Velocity.Length();
    public Vector3 CurrentSpeedDir => RigidBody.Velocity.Unit();

    Vector3 Position { get => Object.Position; set => Object.Position = value; }

    public void Move(Vector3 targetPosition, Vector3 lookAtPosition, float moveSpeed, bool changeState, bool restrictedByZone)
    {
        SetForcedLookAtPosition(lookAtPosition);
        Go(targetPosition, moveSpeed, changeState, restrictedByZone);
    }

    /// <summary>The same with his eyes on something that moves.</summary>
    public void Move(Vector3 targetPosition, SceneObject lookAtTransform, float moveSpeed, bool changeState, bool restrictedByZone)
    {
        LookAtTransform = lookAtTransform;
        LookAtPosition = default;
        Go(targetPosition, moveSpeed, changeState, restrictedByZone);
    }

    void Go(Vector3 targetPosition, float moveSpeed, bool changeState, bool restrictedByZone)
    {
        TargetPosition = targetPosition with { Y = 0 };
        Direction = TargetPosition - Position;
        TargetSpeed = moveSpeed;
        tiempoMove = 0;
        m_restrictedByZone = restrictedByZone;
        m_maxSpeedReached = false;
        if (changeState) CurrentAgentStatus = AgentStatus.CAN_MOVE;
    }

    public void StopAgent()
    {
        m_angleDiff = TargetSpeed = 0;
        Direction = RigidBody.Velocity = default;
    }

    public void SetSpeed(float value)
    {
        TargetSpeed = Math.Clamp(value, 0, MaxSpeed);
        RigidBody.Velocity = CurrentSpeedDir * TargetSpeed;
        Animator[SCValues.ANIM_VELOCITY] = CurrentSpeed;
    }

    public void SetSpeed(float value, Vector3 dir)
    {
        RigidBody.Velocity = dir.Unit();
        SetSpeed(value);
    }

    public void OverrideSpeed(float value) => MaxSpeed = Math.Min(value, SCPublicParams.Instance.AGENT_MAX_SPEED);

    public void SetForcedLookAtPosition(Vector3 lookAtpos)
    {
        LookAtPosition = lookAtpos with { Y = 0 };
        LookAtTransform = null;
    }

    /// <summary>Turns him at once.</summary>
    public void SetRotationDirectly(Vector3 lookAtpos)
    {
        SetForcedLookAtPosition(lookAtpos);
        if (LookAtPosition != Position) Object.LookAt(LookAtPosition);
    }

    /// <summary>He gains a share of the missing speed each time, so in frames a fast monitor would make him a sprinter.</summary>
    protected override void Beat()
    {
        if (AIManager.InstanceOrNone is not { IsReady: true }) return;
        BehaviourTree.IsEnabled = true;
        if (CurrentAgentStatus == AgentStatus.CAN_MOVE)
        {
            TurnToTarget();
            // While time stands still he keeps the speed that he had, however long the player thinks.
            if (Clock.Frame > 0)
            {
                if (IHaveTheBall) Dribble();
                else RunToTarget();
            }
            if (Position.Y != 0) Position = Position with { Y = 0 };
            CheckFieldBounds();
            if (TimeScaleHelper.Instance.IsTimeOn) Animation();
        }
        CalculateAgentMass();
    }

    void TurnToTarget()
    {
        if (LockRotation) return;
        var target = LookAtTransform.OrNone() is { } followed ? followed.Position with { Y = 0 } : LookAtPosition;
        RotateTowards(target);
        m_angleDiff = Object.Forward.AngleTo(target - Position);
    }

    /// <summary>He follows his nose, and the ball goes before his feet.</summary>
    void Dribble() => RigidBody.Velocity = Object.Forward * (TargetSpeed > 0 ? Faster(CurrentSpeed) : 0);

    void RunToTarget()
    {
        if (m_restrictedByZone && !MovementZone.IsPointInZone(Position + Direction * CurrentSpeed * Clock.Frame)) SetSpeed(0);
        var secondsToFullSpeed = SCPublicParams.Instance.ACCELERATION_LERP_TIME - tiempoMove;
        if (secondsToFullSpeed > 0 && secondsToFullSpeed <= Clock.Frame) RigidBody.Velocity = Direction.Unit() * TargetSpeed;
        // An animation that moves him keeps the clock of his run standing.
        if (!Animator.RootMotion) tiempoMove += Clock.Frame;
        RigidBody.Velocity = Direction.Unit() * SpeedOfRun();
        if (RigidBody.Velocity.LengthSquared() >= TargetSpeed * TargetSpeed) m_maxSpeedReached = true;
    }

    float SpeedOfRun()
    {
        var tuning = SCPublicParams.Instance;
        if (tiempoMove < tuning.ACCELERATION_LERP_TIME && TargetSpeed > 0) return Faster(CurrentSpeed);
        if (!m_maxSpeedReached || !IsBraking(Vector3.Distance(Position, TargetPosition))) return TargetSpeed;
        return Lerp(MaxSpeed, ArrivalSpeed, 1 - CurrentSpeed / MaxSpeed + Clock.Frame / tuning.DECELERATION_LERP_TIME);
    }

    float Faster(float speed) =>
        Lerp(speed, TargetSpeed, speed / TargetSpeed + Clock.Frame / SCPublicParams.Instance.ACCELERATION_LERP_TIME);
    bool IsBraking(float distance) => distance < SCPublicParams.Instance.DECELERATION_LERP_TIME * TargetSpeed * 0.5f;
    static float Lerp(float from, float to, float part) => float.Lerp(from, to, Math.Clamp(part, 0, 1));

    public void RotateTowards(Vector3 position)
    {
        var way = position - Position;
        if (way.LengthSquared() <= NearestLookAt) return;
        var rate = IHaveTheBall ? SCPublicParams.Instance.AGENT_WITH_BALL_ROTATION_SPEED : SCPublicParams.Instance.AGENT_ROTATION_SPEED;
        Object.Rotation = Quaternion.Slerp(Object.Rotation, Turn.Towards(way), Math.Clamp(rate * Clock.Frame, 0, 1));
    }

    public void CheckFieldBounds()
    {
        var team = AIManager.Instance;
        var place = Position;
        var inside = place with
        {
            X = Math.Max(Math.Min(place.X, team.FieldBoundsMaxX), team.FieldBoundsMinX),
            Z = Math.Max(Math.Min(place.Z, team.FieldBoundsMaxZ), team.FieldBoundsMinZ),
        };
        if (inside != place) Position = inside;
    }

    /// <summary>Tells his body how he runs.</summary>
    public void Animation()
    {
        if (ReplayMNG.InstanceOrNone is { Playing: true }) return;
        var way = Vector3.Transform(Direction, Quaternion.Inverse(Object.Rotation)).Unit();
        Animator[SCValues.ANIM_DIR_X] = way.X;
        Animator[SCValues.ANIM_DIR_Z] = way.Z;
        Animator[SCValues.ANIM_VELOCITY] = Animator.RootMotion ? MaxSpeed : CurrentSpeed;
        Animator[SCValues.ANIM_ANGLE] = m_angleDiff;
    }

    /// <summary>A sharp turn, which has a movement of its own.</summary>
    public void ChangeDirection(float angleDiff)
    {
        Animator[SCValues.ANIM_ANGLE] = angleDiff;
        Animator.Fire(SCValues.ANIM_CHANGE_DIRECTION);
    }

    /// <summary>Whoever has business with the ball is not pushed aside; a runner is.</summary>
    void CalculateAgentMass()
    {
        var most = SCPublicParams.Instance.AGENT_MAX_MASS;
        var isHeavy = AmITheChosenOne() || Celebrating || IsDesmarking || IHaveTheBall;
        var pace = MaxSpeed > 0 ? CurrentSpeed / MaxSpeed : 0;
        RigidBody.Mass = isHeavy ? most * most : Math.Max(LeastMass, (1 - pace) * most);
    }
}
