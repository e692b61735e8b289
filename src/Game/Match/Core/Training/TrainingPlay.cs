namespace Game.Match.Core;

/// <summary>Turns what the ball meets in a drill into one record for each try, and reports it to whoever keeps the score.</summary>
public class TrainingPlay : Component, ISingle
{
    public const string LogTag = "TRAINING";
    /// <summary>Real seconds that a try may last.</summary>
    public const float TIMEOUT_TIME = 2;
    /// <summary>Real seconds. What the ball meets meanwhile goes into the same report.</summary>
    const float ReportSeconds = 0.5f;
    /// <summary>Real seconds in which an offside or a catch can be seen.</summary>
    const float WatchSeconds = 2;

    readonly Subscriptions subscriptions = new();
    Routine? m_timeOutCoroutine;
    SequenceCallBack? m_onTrainingFinishedCallback;
    SCSequenceResult m_sequenceResult;

    /// <summary>Written by the drill's helper.</summary>
    public int Score { get; set; }

    static BallSim Ball => BallController.Instance.Ball;

    protected override void Started()
    {
        if (!VuruduCore.IsTraining) return;
        subscriptions.Add(SCEventTypes.TrainingBallLaunch, OnLaunchBall);
        subscriptions.Add(SCEventTypes.AttackAgentBallCatch, OnAttackAgentCatch);
        subscriptions.Add(SCEventTypes.Offside, Offside);
        subscriptions.Add(SCEventTypes.GoalkeeperCatch, OnGoalkeeperCatch);
    }

    protected override void Destroyed() => subscriptions.Clear();

    public void LaunchTraining(SequenceCallBack? callback)
    {
        if (callback is not null) AddTrainingResultCallback(callback);
        TimeScaleHelper.Instance.EnableTimeInstantly();
        SCEvents.Notify(SCEventTypes.TrainingLaunched);
    }

    public void AddTrainingResultCallback(SequenceCallBack callback) => m_onTrainingFinishedCallback += callback;
    public void RemoveTrainingResultCallback(SequenceCallBack callback) => m_onTrainingFinishedCallback -= callback;

    void OnLaunchBall()
    {
        StopRoutines();
        m_sequenceResult = default;
        m_timeOutCoroutine = Run(TimeOut());
    }

    IEnumerator<Wait> TimeOut()
    {
        yield return Wait.RealSeconds(TIMEOUT_TIME);
        m_timeOutCoroutine = null;
        Debugger.Log(LogTag, "TimeOUT?");
        if (Ball.MovementMode == BallMovementMode.Goal) yield break;
        Debugger.Log(LogTag, "TimeOUT");
        if (Ball.MovementMode != BallMovementMode.GoalKeeper) Ball.MovementMode = BallMovementMode.Out;
        m_sequenceResult.trainingTimeOut = true;
        OnResultChanged();
    }

    public virtual void OnTarget()
    {
        m_sequenceResult.trainingTargetHit = true;
        ReportAnew();
        SCEvents.Notify(SCEventTypes.TargetHit);
        SCEvents.Notify(SCEventTypes.TargetHitSound);
    }

    public virtual void OnRing()
    {
        m_sequenceResult.trainingRingHit = true;
        ReportAnew();
    }

    public virtual void OnGoal()
    {
        Debugger.Log(LogTag, "Training OnGoal");
        m_sequenceResult.playerGoal = true;
        ReportAnew();
        SCEvents.Notify(SCEventTypes.TrainingBallGoal);
    }

    public virtual void OnOut()
    {
        ResetResult();
        m_sequenceResult.outOfField = true;
        Debugger.Log(LogTag, "Training OnOut");
        ReportAnew();
        SCEvents.Notify(SCEventTypes.TrainingBallOut);
    }

    /// <summary>In a drill it counts as a ball that went out.</summary>
    void Offside()
    {
        ResetResult();
        m_sequenceResult.outOfField = true;
        Run(ReportAfterWatching("Training Offside"));
    }

    void OnGoalkeeperCatch()
    {
        m_sequenceResult.goalkeeperCatch = true;
        Run(ReportAfterWatching("Training GoalkeeperCatch"));
    }

    void OnAttackAgentCatch()
    {
        if (AIManager.Instance.AgentWithBall is { IsAttacker: true }) StopTimeOutCheck();
    }

    public void StopTimeOutCheck() => m_timeOutCoroutine?.Stop();

    public void ResetResult() => m_sequenceResult = m_sequenceResult with
    {
        playerGoal = false, outOfField = false, trainingTargetHit = false, trainingRingHit = false, trainingTimeOut = false,
    };

    public void ExecuteOnResultChanged() => OnResultChanged();

    public void OnResultChanged()
    {
        StopTimeOutCheck();
        Run(Report());
    }

    /// <summary>Replaces a report that is still waiting.</summary>
    void ReportAnew()
    {
        StopRoutines();
        OnResultChanged();
    }

    IEnumerator<Wait> ReportAfterWatching(string logText)
    {
        StopTimeOutCheck();
        Debugger.Log(LogTag, logText);
        yield return Wait.RealSeconds(WatchSeconds);
        OnResultChanged();
    }

    IEnumerator<Wait> Report()
    {
        yield return Wait.RealSeconds(ReportSeconds);
        m_onTrainingFinishedCallback?.Invoke(m_sequenceResult);
    }
}
