namespace Game.Match.Core;

/// <summary>A drill that begins again after each miss. Its score is the number of tries that are left.</summary>
public abstract class TrainingTriesHelper : TrainingHelper
{
    bool m_success;

    protected virtual bool IsTryOver => BallController.Instance.IsDone;

    protected abstract bool IsSuccess(SCSequenceResult result);

    public override void SubscribeEvents()
    {
        base.SubscribeEvents();
        subscriptions.Add(SCEventTypes.TrainingBallLaunch, () => StopRoutines());
    }

    public void UnsubscriveEvents() => UnsubscribeEvents();

    public override void OnTrainingResult(SCSequenceResult result)
    {
        StopRoutines();
        Debugger.Log(LogTag, $"{GetType().Name}->OnTrainingResult {result}");
        m_success = IsSuccess(result);
        if (!m_success) TriesCount++;
        Drill.Score = TotalTries - TriesCount;
        if (!m_success) SCEvents.Notify(SCEventTypes.TrainingScoreChanged);
        if (IsTryOver) EndTry();
        else Run(EndTryOfStrayBall());
    }

    /// <summary>Hitting a board or a ring cancels the try's time-out, so this ends a try whose ball then stays on the pitch.</summary>
    IEnumerator<Wait> EndTryOfStrayBall()
    {
        yield return Wait.RealSeconds(TrainingPlay.TIMEOUT_TIME);
        EndTry();
    }

    protected virtual void EndTry()
    {
        if (m_success || Drill.Score <= 0) Finish(m_success);
        else SCEvents.Notify(SCEventTypes.TrainingRestart);
    }
}
