namespace Game.Testing;

/// <summary>A pitch without footballers: each play is over as soon as it is launched, with the events that a real one ends in.</summary>
public sealed class PaperPitch : IPitch
{
    public enum Ending { PlayerScores, PlayerAssists, MateScores, Miss, Unreadable }

    Ending ending;
    bool isPassing;

    /// <summary>Decides how a play ends; by default as its request means it to. In the rival's plays any goal is his.</summary>
    public Func<SCSequenceConfig, Ending> Decide { get; set; } =
        play => play.sequenceType == SCSequenceType.MissedGoalCinematic ? Ending.Miss : Ending.PlayerScores;
    /// <summary>Whether the cut scene after the final whistle ends, so that the match is rated and the season goes on.</summary>
    public bool LetsMatchClose { get; set; }

    public List<(int Minute, SCSequenceConfig Request)> Plays { get; } = [];
    public List<SCTransitionType> CutScenes { get; } = [];
    public bool IsOver => CutScenes is [.., >= SCTransitionType.MatchEndVictory];

    public bool Autoplay { get; private set; }
    public SCSequenceDifficulty Difficulty { get; set; }
    public bool IsPlayerStarting => true;
    public bool HadPlayerBallLast => ending == (isPassing ? Ending.PlayerAssists : Ending.PlayerScores);
    public bool HasPlayerPassedLast => ending == Ending.PlayerAssists;
    public bool WasShotAllowed => true;
    public int FlightLength => 20;

    public void LaunchSequence(SCSequenceConfig config, SequenceCallBack? callback)
    {
        Plays.Add((MatchINFO.Time, config));
        Autoplay = config.sequenceType != SCSequenceType.PlayerGamePlay;
        Difficulty = config.DifficultyMode;
        ending = Decide(config);
        if (ending != Ending.Unreadable)
        {
            Play();
            SCEvents.Notify(SCEventTypes.SequenceEnd);
        }
        callback?.Invoke(default);
    }

    void Play()
    {
        SCEvents.Notify(SCEventTypes.SequenceLoaded);
        if (ending == Ending.Miss)
        {
            SCEvents.Notify(SCEventTypes.PlaySequenceFailed);
            SCEvents.Notify(SCEventTypes.ReplayTimeOut);
            return;
        }
        isPassing = true;
        SCEvents.Notify(SCEventTypes.AttackAgentBallCatch);
        isPassing = false;
        SCEvents.Notify(SCEventTypes.BallGoal);
        SCEvents.Notify(SCEventTypes.SequenceVictory);
    }

    public void LaunchTransition(SCTransitionConfig config, SequenceCallBack callback)
    {
        CutScenes.Add(config.transitionType);
        if (IsOver && !LetsMatchClose) return;
        if (LoadingScreenHelper.InstanceOrNone is { IsLoading: true } overlay) overlay.Run(EndWhenSeen(overlay, callback));
        else callback(default);
    }

    /// <summary>No real match is over before the loading screen has gone.</summary>
    static IEnumerator<Wait> EndWhenSeen(LoadingScreenHelper overlay, SequenceCallBack callback)
    {
        yield return Wait.Until(() => !overlay.IsLoading);
        callback(default);
    }

    public void ShowPlayer(Template? marker) { }
    public void Open(float seconds, float delay) { }
    public void Halt() { }
    public void GiveUp(bool fadeOut) { }
    public void Abandon() { }
    public void ReleaseCamera() { }
    public void Clear() { }
    public void MakeReady() { }
}
