namespace Game.Match.Core;

/// <summary>The power drill: three shots, from the play's start and from the flags 1 and 2. One target that falls wins it.</summary>
public sealed class TrainingMultiTargetHelper : TrainingHelper, ISingle
{
    const int Shots = 3;
    /// <summary>Real seconds in which the ball bounces off what it hit, before its copy takes over.</summary>
    const float BounceSeconds = 0.1f;

    bool m_wentNext, m_newShoot;
    int m_targets, m_fakeBallsCounter;
    Agent? m_agent;
    Routine? m_spawnFakeBall;

    public bool TargetHit { get; private set; }

    protected override bool StopsTime => false;

    static BallController Ball => BallController.Instance;

    public override void Init()
    {
        m_targets = m_fakeBallsCounter = 0;
        m_agent = SequenceMNG.Instance.StartAgent?.Get<Agent>();
        base.Init();
    }

    public override void SubscribeEvents()
    {
        base.SubscribeEvents();
        subscriptions.Add(SCEventTypes.TrainingBallLaunch, OnLaunchBall);
        subscriptions.Add(SCEventTypes.AttackAgentBallCatch, OnAttackAgentCatch);
        SCEventTypes[] arrivals =
        [
            SCEventTypes.TargetHit, SCEventTypes.BallCollidedPost, SCEventTypes.BallCollidedTrainingWall,
            SCEventTypes.BallCollidedTrainingBarrier, SCEventTypes.TrainingBallGoal,
        ];
        foreach (var arrival in arrivals) subscriptions.Add(arrival, OnBallArrived);
    }

    void OnLaunchBall()
    {
        Debugger.Log(LogTag, "OnLaunchBall");
        (m_newShoot, m_wentNext, m_spawnFakeBall) = (true, false, null);
        TriesCount++;
        ZVCamera.Instance.StopOnBallCollision = false;
        Team.StopInterceptionCheck();
        Team.ClearChasers();
        m_agent.OrNone()?.IsEnabled = false;
    }

    void OnBallArrived() => m_spawnFakeBall ??= Run(SpawnFakeBall());

    /// <summary>A copy carries the flight on while the real ball goes to the next flag.</summary>
    IEnumerator<Wait> SpawnFakeBall()
    {
        if (m_fakeBallsCounter >= TriesCount || TriesCount >= TotalTries) yield break;
        m_fakeBallsCounter++;
        yield return Wait.RealSeconds(BounceSeconds);
        var copy = Ball.FakeBall!.Copy(Object);
        copy.Position = Ball.CurrentBallPosition();
        copy.Get<Body>().Velocity = Ball.Ball.BallRigidbody.Velocity;
        ActivateNextBall();
    }

    public void ActivateNextBall() => Run(NextBall());

    IEnumerator<Wait> NextBall()
    {
        yield return Wait.NextFrame;
        if (TriesCount is < 1 or >= Shots || m_wentNext) yield break;
        var flag = SequenceMNG.Instance.GetTrainingFlagById(TriesCount)
            ?? throw new ContentException($"the drill has no flag {TriesCount}");
        Drill.StopTimeOutCheck();
        // After a quick hit his kick is not over yet, and he would wind up again without a ball.
        m_agent!.AgentAnimOnShootFinished();
        m_agent.IsEnabled = true;
        Ball.SetBall(flag);
        Debugger.Log(LogTag, "GO NEXT");
        yield return Wait.NextFrame;
        ZVCamera.Instance.FollowTraining(m_agent);
        flag.Get<TrainingPositionDummy>().Hide();
        m_wentNext = true;
    }

    void OnAttackAgentCatch()
    {
        Drill.ResetResult();
        m_wentNext = true;
        Drill.OnResultChanged();
        m_agent = Team.AgentWithBall;
    }

    public override void OnTrainingResult(SCSequenceResult result)
    {
        Debugger.Log(LogTag, $"TrainingMultiTarget->OnTrainingResult {result}");
        TargetHit = result.trainingTargetHit;
        if (TargetHit)
        {
            m_newShoot = true;
            m_targets++;
        }
        if (TargetHit || result.playerGoal || result.outOfField || result.trainingTimeOut) GoOn();
        if (m_newShoot) SCEvents.Notify(SCEventTypes.TrainingScoreChanged);
        m_newShoot = false;
        if (TriesCount < Shots) return;
        Drill.Score = m_targets;
        if (Ball.IsDone) Finish(success: m_targets >= 1);
    }

    void GoOn()
    {
        if (TriesCount < Shots && !m_wentNext) ActivateNextBall();
        else if (m_wentNext && TargetHit) Ball.Ball.MovementMode = BallMovementMode.Free;
    }
}
