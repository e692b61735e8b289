using Game.Online.Records;
using static Game.Online.OnlineMatchMNG;
using static Protocol.KamunoAPIBackendTypes;
using Record = Game.Online.Records.Match;

namespace Game.Online;

/// <summary>
/// The older online match, in which the devices never meet: each asks the server once a second whose turn it is. It acts on records of the
/// first protocol only, and the client's poll answers in the second, so no menu offers it.
/// </summary>
public sealed class PollingMatch(OnlineMatchMNG manager)
{
    public enum Status { NONE, WAITING_OTHER_PLAYER, WAITING_CANCEL, WAITING_FOR_TWO_PLAYERS_READY, PLAYING, ENDED }

    /// <summary>Numbers of polls.</summary>
    public const int MAX_WAIT_FOR_CANCEL = 4, MAX_RIVAL_WAIT_COUNTER = 25;
    const float PollSeconds = 1, SecondsBetweenSteps = 0.1f;

    Record? m_currentMatch;
    BallController.TouchSwipeParams m_shot;
    float m_lastAPICallTime;
    int m_cancelCounter, m_waitingForRivalCounter, m_lastIntermediate = -1;
    bool m_namesSet, m_initialTransitionEnded, m_shootParamsSet;

    public Status CurrentStatus { get; private set; }

    static ZVBaseAPIClientMNG Client => ZVBaseAPIClientMNG.Instance;
    bool IsTooSoon => Clock.Real - m_lastAPICallTime < PollSeconds;

    public void Search()
    {
        m_waitingForRivalCounter = 0;
        m_initialTransitionEnded = m_namesSet = false;
        Client.FindOrCreateAMatch(manager);
        CurrentStatus = Status.WAITING_OTHER_PLAYER;
    }

    public void OnAnswer(KamunoAPIBaseMessage responseMessage)
    {
        if (responseMessage is not MatchAPIDataMessage { Match: var match }) return;
        switch (CurrentStatus)
        {
            case Status.NONE or Status.WAITING_OTHER_PLAYER: OnSearchAnswer(match); break;
            case Status.WAITING_CANCEL when match.Status == MatchStatus.ENDED:
                CurrentStatus = Status.ENDED;
                Debugger.LogError(LogTag, "Algún usuario canceló la partida");
                manager.StartMatch();
                break;
            case Status.WAITING_CANCEL: manager.Run(WaitingForCancel(match)); break;
            case Status.WAITING_FOR_TWO_PLAYERS_READY:
                ShowLogMsg("Esperando a que todos esten ready...");
                manager.Run(WaitingForReady(match));
                break;
            case Status.PLAYING: OnPlayingAnswer(match); break;
        }
    }

    public void OnError(HttpErrorCodes code)
    {
        if (code is not (HttpErrorCodes.USER_NOT_IN_A_MATCH or HttpErrorCodes.USER_ALREADY_IN_A_MATCH)) return;
        PollAfter(0);
        if (code == HttpErrorCodes.USER_ALREADY_IN_A_MATCH) CurrentStatus = Status.PLAYING;
    }

    void OnSearchAnswer(Record match)
    {
        manager.SimulatingSequence = false;
        Write("Estado interno: Status.WAITING_OTHER_PLAYER");
        Write($"Estado en el servidor: KamunoAPIBackendTypes.MatchStatus.{match.Status}");
        if (match.Status == MatchStatus.WAITING_PLAY)
        {
            ShowLogMsg("Esperando por si el otro cancela la partida.");
            manager.OnRivalFoundCallback.Raise();
            CurrentStatus = Status.WAITING_CANCEL;
            manager.Run(WaitingForCancel(match));
        }
        else if (match.Status == MatchStatus.WAITING_RIVAL)
        {
            ShowLogMsg($"Esperando a rival... {m_waitingForRivalCounter}");
            manager.ImTheHost = ++m_waitingForRivalCounter < MAX_RIVAL_WAIT_COUNTER;
            if (manager.ImTheHost) WaitingForRival();
            else
            {
                manager.OnRivalNotFoundCallback.Raise();
                manager.CancelMatch();
            }
        }
    }

    void WaitingForRival()
    {
        if (IsTooSoon) manager.CallAfter(PollSeconds, WaitingForRival);
        else Poll();
    }

    /// <summary>Gives the other player time to think better of it.</summary>
    IEnumerator<Wait> WaitingForCancel(Record match)
    {
        while (IsTooSoon) yield return Wait.RealSeconds(PollSeconds);
        if (++m_cancelCounter >= MAX_WAIT_FOR_CANCEL)
        {
            Write($"CreatorTeam: {match.CreatorTeam} RivalTeam:{match.RivalTeam}");
            SetTeamClothes(match.CreatorTeam, match.RivalTeam, true);
            OnlineMatchINFO.SetSides(match.CreatorTeam, match.RivalTeam, match.CreatorName, match.RivalName);
            OnlineMatchINFO.SetOpponent(manager.ImTheHost ? match.RivalName : match.CreatorName, number: 0, look: []);
            ZVGameManager.Instance.StartOnlineMatch(null);
            CurrentStatus = Status.WAITING_FOR_TWO_PLAYERS_READY;
        }
        Poll();
    }

    IEnumerator<Wait> WaitingForReady(Record match)
    {
        while (IsTooSoon) yield return Wait.RealSeconds(PollSeconds);
        Write("Waiting for ready");
        if (!match.RivalReady || !match.CreatorReady)
        {
            Poll();
            yield break;
        }
        CurrentStatus = Status.PLAYING;
        manager.Run(MatchMNG.Instance.StartOnlineMatch(() =>
        {
            Write("Partido inicializado, hacemos poll de nuevo para cargar la jugada");
            m_initialTransitionEnded = true;
            Poll();
        }));
        Write("Both players are ready");
    }

    void OnPlayingAnswer(Record match)
    {
        m_currentMatch = match;
        ShowLogMsg($"Recibido mensaje tipo: {match.Status}");
        manager.SetPlayerScores(match.Goals, match.RivalGoals);
        if (!m_namesSet && !manager.OnEnemyNameReceivedCallback.IsEmpty)
        {
            manager.SetPlayerNames(Label.Verbatim(match.CreatorName), Label.Verbatim(match.RivalName));
            m_namesSet = true;
        }
        if (match.Status == MatchStatus.ENDED) End(match);
        else if (match.WaitingYou) TakeOwnTurn(match);
        else Watch(match);
    }

    void TakeOwnTurn(Record match)
    {
        if (!ImPlaying) manager.IsSequenceLoaded = false;
        Write($"SimulatingSequence:{manager.SimulatingSequence} - {Describe(match)}");
        if (!manager.SimulatingSequence && match.Status == MatchStatus.WAITING_PLAY && !manager.IsSequenceLoaded
            && m_initialTransitionEnded)
        {
            ShowLogMsg($"Jugada de tipo {match.PlayType}");
            SetTeamClothes(match.CreatorTeam, match.RivalTeam, manager.ImTheHost);
            LoadPlay(match, asPlayer: true);
        }
        else if (match.Status == MatchStatus.WAITING_CHECK) manager.Run(SimulateRemainingIntermediates());
        else
        {
            ShowLogMsg("GetCurrentMatchPolling.");
            PollAfter(PollSeconds);
        }
    }

    void Watch(Record match)
    {
        if (ImPlaying) ImPlaying = manager.IsSequenceLoaded = false;
        Write(Describe(match));
        if (match.Status == MatchStatus.WAITING_CHECK)
            ShowLogMsg($"[WaitingYou: false] Esperamos que otro jugador simule jugada de [{match.Rival}] -> {match.CurrentPlay}");
        else if (match.Status == MatchStatus.WAITING_PLAY && !manager.IsSequenceLoaded)
        {
            ShowLogMsg("[WaitingYou: false] Cargamos jugada modo espectador");
            manager.SimulatingSequence = true;
            SetTeamClothes(match.RivalTeam, match.CreatorTeam, manager.ImTheHost);
            m_lastIntermediate = -1;
            LoadPlay(match, asPlayer: false);
        }
        else if (match.Status == MatchStatus.WAITING_PLAY) TakeNextIntermediate();
        PollAfter(PollSeconds);
    }

    string Describe(Record match) => $"m_currentMatch.Status == {match.Status}m_sequenceLoaded:{manager.IsSequenceLoaded}";

    void LoadPlay(Record match, bool asPlayer)
    {
        manager.Run(manager.LoadPlay(match.CurrentPlayName ?? "", match.Difficulty));
        ImPlaying = asPlayer;
        manager.OnTurnChangedCallback.Raise(asPlayer);
    }

    /// <summary>The steps are only counted off: nothing shows them.</summary>
    bool TakeNextIntermediate()
    {
        if (m_lastIntermediate + 1 >= (m_currentMatch?.Intermediates?.Length ?? 0)) return false;
        Write($"2 - Procesamos intermediate con index = {++m_lastIntermediate}");
        return true;
    }

    IEnumerator<Wait> SimulateRemainingIntermediates()
    {
        for (var isMore = true; isMore;)
        {
            Write("Intentamos simular los intermediate restantes.");
            isMore = TakeNextIntermediate();
            yield return Wait.RealSeconds(SecondsBetweenSteps);
        }
        PollAfter(PollSeconds);
    }

    void End(Record match)
    {
        ShowLogMsg("El partido ha finalizado.");
        CurrentStatus = Status.ENDED;
        if (match.EndStatus == MatchEndDescription.NORMAL) OnlineMatchINFO.Result = new Goals(match.Goals, match.RivalGoals).Outcome;
        TimeScaleHelper.Instance.EnableTimeInstantly();
        MatchMNG.Instance.OnlineMatchEnd(OnlineMatchINFO.Result);
    }

    public void OnOwnPlayHasFinished(PlayResult result)
    {
        Write($"Mi jugada ha finalizado: {result}");
        Client.SendPlayResult(result, manager);
    }

    public void OnSimulatedPlayHasFinished()
    {
        Write("La jugada SIMULADA ha finalizado.");
        PollAfter(0);
    }

    public void IntermediateSimulationFinished() => Write($"IntermediateSimulationFinished: {m_lastIntermediate}");

    public void SetShootParams(BallController.TouchSwipeParams shot)
    {
        Write($"SetShootParams({shot.TargetPos}, {shot.PathStartPoint}, {shot.SwipeMode}, "
            + $"{shot.EffectDirection}, {shot.MaxEffectDistance})");
        (m_shot, m_shootParamsSet) = (shot, true);
    }

    /// <summary>Only logs. Nothing collects the chasers and the action point, so a step is complete only when it is forced.</summary>
    public void SendIntermediateData(bool forced)
    {
        if (manager.SimulatingSequence || !forced) Write("Faltan parametros para datos intermedios por lo que no se enviarán");
        else
        {
            Write($"forced: {forced} ShootParamsSet: {m_shootParamsSet} ChasersSet: False ActionPointSet:False");
            Write(new Record.PlayIntermediateData
            {
                TargetPos = m_shot.TargetPos, PathStartPoint = m_shot.PathStartPoint, SwipeMode = m_shot.SwipeMode,
                EffectDirection = m_shot.EffectDirection, MaxEffectDistance = m_shot.MaxEffectDistance,
            }.ToString());
        }
        m_shootParamsSet = false;
    }

    void Poll()
    {
        Client.GetCurrentMatch(manager);
        m_lastAPICallTime = Clock.Real;
    }

    void PollAfter(float seconds) => manager.Run(GetCurrentMatchPolling(seconds));

    IEnumerator<Wait> GetCurrentMatchPolling(float delay)
    {
        yield return Wait.RealSeconds(delay);
        ShowLogMsg("GET -> /match a la espera de que el otro jugador acabe.");
        Client.GetCurrentMatch(manager);
    }

    static void ShowLogMsg(string msg) => Write($"[] {msg}");
    static void Write(string line) => Debugger.Log(LogTag, line);
}
