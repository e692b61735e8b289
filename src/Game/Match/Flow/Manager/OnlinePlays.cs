namespace Game.Match.Flow;

/// <summary>Puts the plays of a match against another player on the pitch. The online match says when, and keeps the score.</summary>
sealed class OnlinePlays(MatchMNG match)
{
    /// <summary>Both devices must build the same play.</summary>
    const string OnlinePlay = "Online_Shot";
    /// <summary>Real seconds.</summary>
    const float SecondsBeforeOnlineResult = 1;

    bool isOnlinePlayOn;

    IPitch Pitch => match.Pitch;

    public void Load()
    {
        if (TrainingAgent.InstanceOrNone is not null) return;
        End();
        isOnlinePlayOn = true;
        Pitch.LaunchSequence(Request(), null);
        match.Run(Open());
    }

    /// <summary>
    /// No retry, and nothing that would differ between the devices: no skills, no difficulty, and no slow motion, in which the physics
    /// steps follow the frames and a ball at the post goes another way.
    /// </summary>
    public static SCSequenceConfig Request()
    {
        var config = new SCSequenceConfig
        {
            sequenceJson = SequenceDB.Instance.GetSequence(OnlinePlay), useTimeStop = true, skipGoalReplay = true, skipSlowmo = true,
            PlayerAgentAspect = SequenceConfigHelper.Steered?.Look,
            // As each has worn since the line-up.
            goalKeeperColor = CutScene.KeeperColor(isAlly: !OnlineMatchMNGv2.ImPlaying),
        };
        BaseChance.SetTeams(ref config);
        return config;
    }

    /// <summary>Takes away a play that is still on the pitch: its time is up, or the match is.</summary>
    public void End()
    {
        if (isOnlinePlayOn) Pitch.Abandon();
        isOnlinePlayOn = false;
        Pitch.MakeReady();
    }

    IEnumerator<Wait> Open()
    {
        yield return Wait.NextFrame;
        if (isOnlinePlayOn) match.LaunchPlaySequence(showComments: false, showTactic: false);
    }

    /// <summary>Counts a goal on the board and in the player's figures. The score itself comes from the online match.</summary>
    public void CreditGoal()
    {
        OnlineMatchMNGv2.Instance.ShowGoal();
        if (Pitch.HadPlayerBallLast) MatchINFO.PlayerGoals++;
        if (Pitch.HasPlayerPassedLast) MatchINFO.PlayerAssists++;
        MatchINFO.longestGoal = Math.Max(MatchINFO.longestGoal, Pitch.FlightLength);
    }

    /// <param name="result">None when it is the other device's turn to tell it.</param>
    public static void Report(PlayResult? result)
    {
        if (result is not null) OnlineMatchMNGv2.Instance.SendPlayResult(result.Value);
        OnlineMatchMNGv2.Instance.SendPlayerOnNextPlayFinished();
    }

    public static IEnumerator<Wait> SendDelayedOnlinePlayResult(PlayResult result)
    {
        yield return Wait.RealSeconds(SecondsBeforeOnlineResult);
        OnlineMatchMNG.Instance.OnSequenceFinished(result);
    }
}
