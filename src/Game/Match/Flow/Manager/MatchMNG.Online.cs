namespace Game.Match.Flow;

/// <summary>A match against another player. The online match chooses when to play and keeps the score.</summary>
public sealed partial class MatchMNG
{
    /// <summary>Both devices must build the same play.</summary>
    public const string OnlinePlay = "Online_Shot";
    const string OnlineTag = "BACKENDMNG";
    /// <summary>Real seconds.</summary>
    const float SecondsBeforeOnlineResult = 1;

    bool isOnlinePlayOn;

    public IEnumerator<Wait> StartOnlineMatch(Action? onMatchTransitionEnd)
    {
        Debugger.Log("TUTORIAL", "Online Match Intro");
        KickOff(isTutorialMatch: false);
        IsFinal = false;
        Debugger.Log(OnlineTag, "StartMatchTransition started");
        yield return Run(StartMatchTransitionAndWait(onMatchTransitionEnd));
        Debugger.Log(OnlineTag, "StartMatchTransition finished");
        ZVCamera.Instance.Object.Active = true;
    }

    /// <summary>The server names a play and the rival's power. For now neither changes anything.</summary>
    public void LoadOnlineSequence(string sequenceName, float rivalPower)
    {
        if (TrainingAgent.InstanceOrNone is not null) return;
        EndOnlinePlay();
        isOnlinePlayOn = true;
        Pitch.LaunchSequence(OnlineRequest(), null);
        Run(OpenOnlinePlay());
    }

    /// <summary>
    /// No retry, and nothing that would differ between the devices: no skills, no difficulty, and no slow motion, in which the physics
    /// steps follow the frames and a ball at the post goes another way.
    /// </summary>
    public static SCSequenceConfig OnlineRequest()
    {
        var config = new SCSequenceConfig
        {
            sequenceJson = SequenceDB.Instance.GetSequence(OnlinePlay), useTimeStop = true, skipGoalReplay = true, skipSlowmo = true,
            PlayerTeamAspectId = MatchINFO.GetPlayerTeamId(), EnemyTeamAspectId = MatchINFO.GetEnemyTeamId(),
        };
        BaseChance.SetMaterials(ref config);
        return config;
    }

    /// <summary>Takes away a play that is still on the pitch: its time is up, or the match is.</summary>
    public void EndOnlinePlay()
    {
        if (isOnlinePlayOn) Pitch.Abandon();
        isOnlinePlayOn = false;
        Pitch.MakeReady();
    }

    IEnumerator<Wait> OpenOnlinePlay()
    {
        yield return Wait.NextFrame;
        LaunchPlaySequence(showComments: false, showTactic: false);
    }

    void OnOnlineGoal()
    {
        OnGoalScoredCallback.Raise();
        if (Pitch.HadPlayerBallLast) MatchINFO.PlayerGoals++;
        if (Pitch.HasPlayerPassedLast) MatchINFO.PlayerAssists++;
        MatchINFO.longestGoal = Math.Max(MatchINFO.longestGoal, Pitch.FlightLength);
    }

    /// <param name="result">None when it is the other device's turn to tell it.</param>
    static void ReportOnlinePlay(PlayResult? result)
    {
        if (result is not null) OnlineMatchMNGv2.Instance.SendPlayResult(result.Value);
        OnlineMatchMNGv2.Instance.SendPlayerOnNextPlayFinished();
    }

    public static IEnumerator<Wait> SendDelayedOnlinePlayResult(PlayResult result)
    {
        yield return Wait.RealSeconds(SecondsBeforeOnlineResult);
        OnlineMatchMNG.Instance.OnSequenceFinished(result);
    }

    /// <param name="onOver">Hears that the final cut scene has been shown.</param>
    public void OnlineMatchEnd(ResultType result, Action? onOver = null)
    {
        Debugger.Log(LogTag, "OnlineMatchEnd");
        EndOnlinePlay();
        LaunchTransition(result switch
        {
            ResultType.Victory => SCTransitionType.MatchEndVictory,
            ResultType.Draw => SCTransitionType.MatchEndDraw,
            _ => SCTransitionType.MatchEndDefeat,
        }, _ => onOver?.Invoke());
    }
}
