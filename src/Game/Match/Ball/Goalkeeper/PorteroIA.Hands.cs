namespace Game.Match.Ball;

/// <summary>His hands: what they reach, catch and hold.</summary>
public sealed partial class PorteroIA
{
    const float CatchDistance = 0.75f, ResultSeconds = 0.5f, FailDelay = 0.66f, LookShare = 0.25f;

    bool m_cogerPelota, m_despejarPelota, m_enableIK;

    /// <summary>The moment his hands close. The play hears of the catch later, when it is sure that it is no goal.</summary>
    public static Signal Caught = new();

    public void EnableIK() => m_enableIK = true;
    public void DisableIK() => m_enableIK = false;

    /// <summary>The boxes that stop the ball go where his hands are.</summary>
    protected override void Step()
    {
        Carry(LeftHand, Bone.HandL, toPalm: 90);
        Carry(RightHand, Bone.HandR, toPalm: -90);
        // In steps, as the ball moves: between two slow frames it could pass his hands unseen.
        if (m_cogerPelota && !ReplayMNG.Instance.Playing) TryCogerPelota(m_animator[mirror] != 0 ? rigPelotaLeft : rigPelotaRight);
    }

    /// <param name="toPalm">Degrees from the bone's forward direction to where the palm looks.</param>
    void Carry(SceneObject hand, Bone bone, float toPalm)
    {
        var pose = m_animator.Bones[(int)bone];
        hand.Position = Object.ToWorld(pose.Translation);
        hand.Rotation = Object.Rotation * Quaternion.CreateFromRotationMatrix(pose) * Turn.Degrees(0, toPalm, 0);
    }

    /// <summary>A parrying hand is drawn to the place of the save, the more the nearer the ball is.</summary>
    void ReachForBall(BodyGoals goals)
    {
        if (!m_enableIK || !m_despejarPelota) return;
        var ball = Ball.CurrentBallPosition();
        var isLeft = m_animator[mirror] != 0;
        var weight = Math.Clamp(1 / Vector3.Distance(ball, (isLeft ? LeftHand : RightHand).Position), 0, 1);
        var goal = new LimbGoal { Point = m_targetParada, Weight = weight };
        if (isLeft) goals.HandL = goal;
        else goals.HandR = goal;
        goals.LookAt = ball;
        goals.Look = LookShare * weight;
        goals.HeadShare = 1;
    }

    void WatchBall(BodyGoals goals)
    {
        if (!isWatching) return;
        goals.LookAt = Ball.CurrentBallPosition();
        goals.Look = goals.HeadShare = 1;
    }

    public void TryCogerPelota(SceneObject rig)
    {
        var holder = AIManager.Instance.AgentWithBall.OrNone();
        var mode = Ball.Ball.MovementMode;
        var distance = Vector3.Distance(Ball.CurrentBallPosition(), rig.Position);
        Debugger.Log(LogTag, $"Se hace TryCogerPelota. AIManager.Instance.AgentWithBall: {holder} {mode} {distance}");
        if (holder is not null || mode is not (BallMovementMode.Path or BallMovementMode.Free or BallMovementMode.Goal)) return;
        if (distance >= CatchDistance) return;
        Debugger.Log(LogTag, "TryCogerPelota -> AIManager.Instance.AgentWithBall:");
        m_cogerPelota = false;
        m_accionPortero = AccionPortero.PARADA;
        Ball.Ball.BallTrailRenderer.IsEnabled = false;
        Ball.InitGoalKeeperAnimationMode(rig);
        GoalKeeperBallOwner = true;
        Caught.Raise();
        Run(CheckResult());
    }

    /// <summary>A ball that he carries over the line is a goal all the same.</summary>
    IEnumerator<Wait> CheckResult()
    {
        var isGoal = false;
        for (var start = Clock.Real; Clock.Real - start < ResultSeconds;)
        {
            isGoal |= AIManager.Instance.GoalCollider is { Bounds: var goal } && goal.Contains(Ball.CurrentBallPosition());
            yield return Wait.NextFrame;
        }
        ResultadoCogerPelota(isGoal);
    }

    void ResultadoCogerPelota(bool isGoal)
    {
        if (isGoal || Ball.Ball.MovementMode == BallMovementMode.Goal)
        {
            Ball.Ball.MovementMode = BallMovementMode.Goal;
            Ball.OnGoal();
        }
        else if (!ReplayMNG.Instance.Playing)
        {
            ReplayMNG.Instance.StopRecordingAll();
            SCEvents.Notify(SCEventTypes.GoalkeeperCatch);
            if (!VuruduCore.IsTraining) Play.SequenceFail(FailDelay);
        }
        GoalKeeperBallOwner = false;
    }
}
