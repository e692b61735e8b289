using Game.Online.Records;

namespace Game.Online;

/// <summary>Runs an online match from its creator's device: waits until both are ready, gives out the plays, and keeps the score.</summary>
public sealed class OnlineReferee(OnlineMatchMNGv2 manager, CommunicationEntity creator, CommunicationEntity rival)
{
    /// <summary>Real seconds. Who has not shot by then has missed.</summary>
    public const float PlaySeconds = 60;
    /// <summary>Real seconds for the flight and the cheers, even if the play's time ends meanwhile.</summary>
    public const float SecondsAfterShot = 25;

    enum Phase { Loading, WalkOut, Play, Over }

    readonly HashSet<string> ready = [];
    readonly CommunicationEntity[] both = [creator, rival];
    Phase phase;
    Routine? playClock;
    /// <summary>When the play's shot was made, in real seconds.</summary>
    float? shotAt;

    public ScoreSheet Sheet { get; } = new();

    MatchV2 Match => manager.MatchData;
    CommunicationEntity OnTurn => Sheet.CreatorTurn ? creator : rival;
    CommunicationEntity Watching => Sheet.CreatorTurn ? rival : creator;

    public void Begin()
    {
        rival.SetGoogleCloudId(Match.RivalId ?? "");
        creator.SetGoogleCloudId(Match.CreatorId ?? "");
        rival.RpcLoadMatchScenes();
        creator.RpcLoadMatchScenes();
    }

    public void SetPlayerReady(string playerId)
    {
        if (!AreBothReady(Phase.Loading, playerId, "está listo.", "están listos.")) return;
        phase = Phase.WalkOut;
        foreach (var device in both) device.RpcStartInitialTransitionScenes();
    }

    public void SetPlayerInitialTransitionFinished(string playerId)
    {
        if (AreBothReady(Phase.WalkOut, playerId, "transición inicial acabada.", "han terminado la transición inicial.")) MatchFlow();
    }

    public void SetPlayerNextPlayReady(string playerId)
    {
        if (AreBothReady(Phase.Play, playerId, "jugada finalizada y ready.", "han terminado la jugada actual.")) NextPlay();
    }

    bool AreBothReady(Phase wanted, string playerId, string oneIs, string bothAre)
    {
        if (phase != wanted || !ready.Add(playerId)) return false;
        Write($"{(playerId == Match.CreatorId ? "Creador" : "Rival")} {oneIs}");
        if (ready.Count < KamunoMatchMaker.MAX_PLAYERS) return false;
        Write($"Los dos jugadores {bothAre}");
        ready.Clear();
        return true;
    }

    void MatchFlow()
    {
        if (Match.Plays.ElementAtOrDefault(Sheet.CurrentPlayIndex) is not { } play)
        {
            Finish();
            return;
        }
        phase = Phase.Play;
        Sheet.CreatorTurn = play.UserId == Match.CreatorId;
        Write($"Le toca jugar a {(Sheet.CreatorTurn ? "HOST" : "CLIENT")}");
        OnTurn.RpcLoadSequenceAsPlayer(play.PlayName);
        Watching.RpcLoadSequenceAsSpectator(play.PlayName);
        shotAt = null;
        playClock = creator.Run(EndPlayInTime());
    }

    IEnumerator<Wait> EndPlayInTime()
    {
        yield return Wait.RealSeconds(PlaySeconds);
        yield return Wait.Until(() => shotAt is not { } time || Clock.Real > time + SecondsAfterShot);
        playClock = null;
        ready.Clear();
        NextPlay();
    }

    void NextPlay()
    {
        playClock?.Stop();
        Sheet.ClosePlay();
        MatchFlow();
    }

    public void OnPlayResultReceived(PlayResult result, CommunicationEntity from)
    {
        if (phase != Phase.Play) return;
        Write($"OnPlayResultReceived({result})");
        Sheet.Enter(result, isFromPlayer: from == OnTurn);
        foreach (var device in both) device.RpcSetScore(Sheet.CreatorGoals, Sheet.RivalGoals);
    }

    public void SimulateShoot(BallController.TouchSwipeParams shot, CommunicationEntity from)
    {
        if (phase != Phase.Play || from != OnTurn)
        {
            CommunicationEntity.Refuse("a shot out of turn");
            return;
        }
        shotAt ??= Clock.Real;
        Watching.RpcSetShootParams(shot);
    }

    /// <summary>Reports the result to the server. Both devices are told it even if that fails.</summary>
    void Finish()
    {
        phase = Phase.Over;
        UnsentResult.Keep(Sheet.ToJson());
        UnsentResult.Send(EndMatchNormal, (_, _) => EndMatchNormal());
    }

    void EndMatchNormal()
    {
        creator.RpcSetMatchEnded(new Goals(Sheet.CreatorGoals, Sheet.RivalGoals).Outcome);
        rival.RpcSetMatchEnded(new Goals(Sheet.RivalGoals, Sheet.CreatorGoals).Outcome);
    }

    static void Write(string line) => Debugger.Log(OnlineMatchMNG.LogTag, line);
}
