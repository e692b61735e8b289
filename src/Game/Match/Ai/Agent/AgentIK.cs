namespace Game.Match.Ai;

/// <summary>
/// Bends a footballer's body towards the play: his eyes follow the ball, his foot meets it, his hands hold off an opponent.
/// </summary>
public sealed class AgentIK : Component
{
    /// <summary>What a retry brings back.</summary>
    public readonly record struct IKState(
        float HeadWeight, float BodyWeight, bool UseShootIk, bool RightLegIk,
        bool RightHandIK, bool LeftHandIK, bool LeftElbowIK, bool RightElbowIK);

    const float BODY_IK_MAX_HEIGHT = 1.8f;
    /// <summary>The foot aims this many metres behind the ball, and is drawn this share of the way there.</summary>
    const float DISTANCIA_SHOOT_IK = 0.2f, PESO_SHOOT_IK = 0.8f;
    /// <summary>Metres. Nearer balls turn head and body less.</summary>
    const float FullHeadDistance = 5, FullBodyDistance = 10;
    // Where the hands hold an opponent, seen from the footballer
    const float HandsUp = 1.1f, RightHandAside = 0.35f, LeftHandAside = 0.3f, ElbowsBack = 0.25f;
    // How much the head turns while he runs with the ball
    const float EyesOnBall = 0.15f, EyesAhead = 0.66f;

    /// <summary>Hands that hold an opponent point up the pitch.</summary>
    static readonly Quaternion TmpRotation = Turn.Degrees(0, -1, 0);

    IKState m_savedIKState;
    Animator m_animator = null!;
    Agent m_agent = null!;
    bool m_moveWithBallIK;

    public float HeadWeight { get; private set; }
    public float BodyWeight { get; private set; }
    public bool UseShootIk { get; set; }
    public bool RightLegIk { get; set; }
    public bool RightHandIK { get; private set; }
    public bool LeftHandIK { get; private set; }
    public bool LeftElbowIK { get; private set; }
    public bool RightElbowIK { get; private set; }
    public SceneObject? RightHandIKTarget { get; private set; }
    public SceneObject? LeftHandIKTarget { get; private set; }
    public SceneObject? RightElbowIKTarget { get; private set; }
    public SceneObject? LeftElbowIKTarget { get; private set; }

    public void ShootIk(bool rightLeg)
    {
        RightLegIk = rightLeg;
        UseShootIk = true;
    }

    public void DisableShootIK() => UseShootIk = false;

    public void UseRightHandIK(SceneObject target)
    {
        RightHandIKTarget = target;
        RightHandIK = true;
    }

    public void UseLeftHandIK(SceneObject target)
    {
        LeftHandIKTarget = target;
        LeftHandIK = true;
    }

    public void StopRightHandIK() => RightHandIK = false;
    public void StopLeftHandIK() => LeftHandIK = false;

    public void UseRightElbowIK(SceneObject target)
    {
        RightElbowIKTarget = target;
        RightElbowIK = true;
    }

    public void UseLeftElbowIK(SceneObject target)
    {
        LeftElbowIKTarget = target;
        LeftElbowIK = true;
    }

    public void StopRightElbowIK() => RightElbowIK = false;
    public void StopLeftElbowIK() => LeftElbowIK = false;
    public void StopArmsIK() => RightHandIK = LeftHandIK = RightElbowIK = LeftElbowIK = false;
    public void StartMoveWithBallIK() => m_moveWithBallIK = true;
    public void StopMovewithBallIK() => m_moveWithBallIK = false;

    public void SaveIKState() =>
        m_savedIKState = new(HeadWeight, BodyWeight, UseShootIk, RightLegIk, RightHandIK, LeftHandIK, LeftElbowIK, RightElbowIK);

    public void RestoreIKState() =>
        (HeadWeight, BodyWeight, UseShootIk, RightLegIk, RightHandIK, LeftHandIK, LeftElbowIK, RightElbowIK) = m_savedIKState;

    // Subscribed once and for good, because this component is switched on and off all through a play.
    protected override void Created()
    {
        m_animator = Get<Animator>();
        m_agent = Get<Agent>();
        m_animator.SettingGoals += OnAnimatorIK;
        if (ReplayMNG.InstanceOrNone is not { } replay) return;
        replay.OnSaveStateAllCallback += SaveIKState;
        replay.OnRestoreStateAllCallback += RestoreIKState;
    }

    void OnAnimatorIK(BodyGoals goals)
    {
        if (!IsEnabled || BallController.InstanceOrNone is not { } ball) return;
        var place = ball.CurrentBallPosition();
        LookAtBall(goals, place);
        if (UseShootIk) PlaceFoot(goals, place - ball.Object.Forward * DISTANCIA_SHOOT_IK);
        if (RightHandIK) goals.HandR = ReachFor(RightHandIKTarget, RightElbowIK ? RightElbowIKTarget : null, RightHandAside);
        if (LeftHandIK) goals.HandL = ReachFor(LeftHandIKTarget, LeftElbowIK ? LeftElbowIKTarget : null, -LeftHandAside);
        if (m_moveWithBallIK) LookWhileRunning(goals, place);
    }

    void PlaceFoot(BodyGoals goals, Vector3 behindBall)
    {
        var foot = new LimbGoal { Point = behindBall, Weight = PESO_SHOOT_IK };
        if (RightLegIk) goals.FootR = foot;
        else goals.FootL = foot;
    }

    void LookAt(BodyGoals goals, Vector3 point)
    {
        goals.LookAt = point;
        goals.Look = 1;
        goals.BodyShare = BodyWeight;
        goals.HeadShare = HeadWeight;
    }

    /// <summary>A high ball is followed with the head alone.</summary>
    void LookAtBall(BodyGoals goals, Vector3 ball)
    {
        var distance = Vector3.Distance(Object.Position, ball);
        HeadWeight = Math.Clamp(distance / FullHeadDistance, 0, 1);
        BodyWeight = Math.Clamp(distance / FullBodyDistance, 0, 1) * (1 - Math.Clamp(ball.Y / BODY_IK_MAX_HEIGHT, 0, 1));
        LookAt(goals, ball);
    }

    LimbGoal ReachFor(SceneObject? hand, SceneObject? elbow, float aside)
    {
        if (hand.OrNone() is not { } target) return default;
        var goal = new LimbGoal { Point = target.Position, Rotation = TmpRotation, Weight = 1 };
        if (elbow.OrNone() is not { } bend) return goal;
        goal.Point += Object.Up * HandsUp + Object.Right * aside;
        goal.Bend = bend.Position - Object.Forward * ElbowsBack;
        goal.BendWeight = 1;
        return goal;
    }

    /// <summary>His eyes go from the ball to where he runs, and back, as the clip says.</summary>
    void LookWhileRunning(BodyGoals goals, Vector3 ball)
    {
        var next = m_agent.SavedNextPoint.IsActionPoint ? m_agent.SavedNextPoint.NextPointCollider?.GetOrNone<ActionPoint>() : null;
        var ahead = Math.Clamp(m_animator[SCValues.ANIM_HEAD_IK], 0, 1);
        HeadWeight = float.Lerp(EyesOnBall, EyesAhead, ahead);
        BodyWeight = 0;
        LookAt(goals, Vector3.Lerp(ball, next?.PlayerLookAt.Position ?? m_agent.TargetPosition, ahead));
    }
}
