namespace Game.Match.Ball;

/// <summary>The goalkeeper's hands: the boxes that stop the ball, the reach of a parry, and the catch.</summary>
sealed class KeeperHands(SceneObject keeper, KeeperAnimation animation, SceneObject left, SceneObject right)
{
    const string LogTag = PorteroIA.LogTag;
    /// <summary>Metres between hand and ball within which he catches it.</summary>
    const float CatchDistance = 0.75f;
    /// <summary>Real seconds after a catch in which the ball may still cross the line.</summary>
    const float ResultSeconds = 0.5f;
    const float FailDelay = 0.66f, LookShare = 0.25f;

    static readonly Vector3 usualSize = new(0.275f, 0.3f, 0.125f), largeSize = new(0.5f, 0.6f, 0.125f);

    bool m_enableIK;

    /// <summary>He catches the ball when it comes near enough.</summary>
    public bool m_cogerPelota { get; set; }
    /// <summary>He parries it.</summary>
    public bool m_despejarPelota { get; set; }
    /// <summary>He has caught the ball, and whether it is a goal is not known yet.</summary>
    public bool GoalKeeperBallOwner { get; private set; }

    static BallController Ball => BallController.Instance;

    public void Reset() => m_cogerPelota = m_despejarPelota = GoalKeeperBallOwner = m_enableIK = false;
    public void EnableIK() => m_enableIK = true;
    public void DisableIK() => m_enableIK = false;
    public void Resize(bool areLarge) => left.Get<BoxCollider>().Size = right.Get<BoxCollider>().Size = areLarge ? largeSize : usualSize;

    /// <summary>Moves the boxes to where the animation has his hands.</summary>
    public void FollowBones()
    {
        Carry(left, Bone.HandL, toPalm: 90);
        Carry(right, Bone.HandR, toPalm: -90);
    }

    /// <param name="toPalm">Degrees from the bone's forward direction to where the palm looks.</param>
    void Carry(SceneObject hand, Bone bone, float toPalm)
    {
        var pose = animation.PoseOf(bone);
        hand.Position = keeper.ToWorld(pose.Translation);
        hand.Rotation = keeper.Rotation * Quaternion.CreateFromRotationMatrix(pose) * Turn.Degrees(0, toPalm, 0);
    }

    /// <summary>A parrying hand is drawn to the place of the save: the nearer the ball is, the more.</summary>
    public void ReachFor(Vector3 target, BodyGoals goals)
    {
        if (!m_enableIK || !m_despejarPelota) return;
        var ball = Ball.CurrentBallPosition();
        var isLeft = animation.IsMirrored;
        var weight = Math.Clamp(1 / Vector3.Distance(ball, (isLeft ? left : right).Position), 0, 1);
        var goal = new LimbGoal { Point = target, Weight = weight };
        if (isLeft) goals.HandL = goal;
        else goals.HandR = goal;
        goals.LookAt = ball;
        goals.Look = LookShare * weight;
        goals.HeadShare = 1;
    }

    /// <param name="rig">The place in a hand where the ball will lie.</param>
    public bool TryCatch(SceneObject rig)
    {
        var holder = AIManager.Instance.AgentWithBall.OrNone();
        var mode = Ball.Ball.MovementMode;
        var distance = Vector3.Distance(Ball.CurrentBallPosition(), rig.Position);
        Debugger.Log(LogTag, $"Se hace TryCogerPelota. AIManager.Instance.AgentWithBall: {holder} {mode} {distance}");
        if (holder is not null || mode is not (BallMovementMode.Path or BallMovementMode.Free or BallMovementMode.Goal)) return false;
        if (distance >= CatchDistance) return false;
        Debugger.Log(LogTag, "TryCogerPelota -> AIManager.Instance.AgentWithBall:");
        m_cogerPelota = false;
        GoalKeeperBallOwner = true;
        Ball.Ball.BallTrailRenderer.IsEnabled = false;
        Ball.InitGoalKeeperAnimationMode(rig);
        return true;
    }

    /// <summary>Tells the play of the catch, unless he carries the ball over the line: that is a goal all the same.</summary>
    public IEnumerator<Wait> CheckResult()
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
            if (!VuruduCore.IsTraining) SequenceMNG.Instance.SequenceFail(FailDelay);
        }
        GoalKeeperBallOwner = false;
    }
}
