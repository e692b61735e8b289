namespace Game.Match.Ball;

/// <summary>Tells the play what the ball has touched, and whether it went in or out. Only a play's first goal or out counts.</summary>
sealed class BallOutcome
{
    const float RecordingSecondsAfterGoal = 2, FailSecondsAfterOut = 0.66f;

    readonly Subscriptions subscriptions = new();
    bool m_dontSendEvents, m_woodwork;

    public void Listen()
    {
        subscriptions.Add(SCEventTypes.BallCollidedPost, SetWoodworkFlag);
        subscriptions.Add(SCEventTypes.BallLaunched, ResetWoodworkFlag);
        subscriptions.Add(SCEventTypes.LaunchRetry, EnableSendEvents);
    }

    public void StopListening() => subscriptions.Clear();

    public void DontSendEvents() => m_dontSendEvents = true;
    public void EnableSendEvents() => m_dontSendEvents = false;
    void SetWoodworkFlag() => m_woodwork = true;
    void ResetWoodworkFlag() => m_woodwork = false;

    public static void ReportContact(string tag)
    {
        SCEvents.Notify(SCEventTypes.BallCollided);
        if (EventOfContact(tag) is { } contact) SCEvents.Notify(contact);
    }

    static SCEventTypes? EventOfContact(string tag) => tag switch
    {
        TAGS.TAG_NET_COL => SCEventTypes.BallCollidedNet,
        TAGS.TAG_GROUND => SCEventTypes.BallCollidedGround,
        TAGS.TAG_POST_COL => SCEventTypes.BallCollidedPost,
        TAGS.TAG_GOALKEEPER => SCEventTypes.BallCollidedGoalkeeper,
        TAGS.TAG_TRAINING_WALL => SCEventTypes.BallCollidedTrainingWall,
        TAGS.TAG_BARRIER => SCEventTypes.BallCollidedTrainingBarrier,
        _ => null,
    };

    /// <param name="runner">Runs the routine that stops the replay's recording a little later.</param>
    public void ReportGoal(Vector3 shotFrom, Component runner)
    {
        if (m_dontSendEvents) return;
        m_dontSendEvents = true;
        runner.Run(DelayedStopRecording(RecordingSecondsAfterGoal));
        WriteGoal(SequenceMNG.Instance, shotFrom);
        SCEvents.Notify(SCEventTypes.BallGoal);
    }

    void WriteGoal(SequenceMNG play, Vector3 shotFrom)
    {
        ref var result = ref play.SequenceResultData;
        var scorer = AIManager.Instance.LastAgentWithBall.OrNone();
        var player = play.PlayerAgent.OrNone()?.GetOrNone<Agent>();
        result.playerGoal = true;
        if (scorer is not null && player is not null)
        {
            if (scorer == player) result.heroGoal = true;
            if (scorer.WhoPassedMe == player) result.heroAssist = true;
        }
        result.topCorner = CornerDetection.TopCorner;
        result.bottomCorner = CornerDetection.BottomCorner;
        result.offTheWoodwork = m_woodwork;
        result.goalDistance = Vector3.Distance(AIManager.Instance.GoalCenterReference.Position, shotFrom with { Y = 0 });
        var shotType = scorer?.LastExecutedActionPoint.OrNone()?.ShootType;
        result.freekickGoal = shotType == ActionPoint.ShotType.FREEKICK;
        result.penaltyGoal = shotType == ActionPoint.ShotType.PENALTY;
    }

    static IEnumerator<Wait> DelayedStopRecording(float time)
    {
        yield return Wait.GameSeconds(time);
        ReplayMNG.Instance.StopRecordingAll();
    }

    public void ReportOut()
    {
        if (m_dontSendEvents || SequenceMNG.Instance.FailInProgress) return;
        m_dontSendEvents = true;
        SCEvents.Notify(SCEventTypes.BallOut);
        ReplayMNG.Instance.StopRecordingAll();
        SequenceMNG.Instance.SequenceFail(FailSecondsAfterOut);
    }
}
