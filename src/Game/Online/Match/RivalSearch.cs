using Game.Online.Records;
using static Game.Online.KamunoAPIResponseHelper;
using static Protocol.KamunoAPIBackendTypes;

namespace Game.Online;

/// <summary>
/// One search for a rival, until both are in a room. Who searched first opens the room; the other asks until he learns of it.
/// </summary>
sealed class RivalSearch(OnlineMatchMNGv2 manager, KamunoMatchMaker matchMaker)
{
    const float PollRealSeconds = 1, RoomIdGameSeconds = 1;

    bool isOver, isJoining;

    /// <summary>As the server told it last.</summary>
    public MatchV2? Match { get; private set; }

    static ZVBaseAPIClientMNG Client => ZVBaseAPIClientMNG.Instance;

    /// <summary>A search gives up the match before it, so that one's result goes first.</summary>
    public void Begin() => OnlineAccount.Connect(
        _ => UnsentResult.Send(Find, Failure("No se pudo finalizar el partido anterior")), Failure("No se pudo conectar"));

    void Find()
    {
        if (!isOver) Client.FindOrCreateAMatchV2(
            CreateResponseHelper<MatchAPIDataMessageV2>(answer => OnFound(answer.Match), Failure("No se puedo crear el partido")));
    }

    /// <summary>Answers that are still on their way change nothing any more.</summary>
    public void End() => isOver = true;

    void OnFound(MatchV2 match)
    {
        // The server tells only of his last match. Home would ask on, and keep this one open for others when nobody searches any more.
        Verdict.Forget();
        if (isOver)
        {
            // He cancelled before the server had answered. Left open, the match would be given to the next player who searches.
            if (manager.CurrentPhase == OnlineMatchMNGv2.Phase.Idle) OnlineMatchMNG.SendCancel(null);
            return;
        }
        Write("Partido creado en el servidor");
        Write(System.Text.Json.JsonSerializer.Serialize(match));
        manager.ImTheHost = string.IsNullOrEmpty(match.RivalId);
        if (manager.ImTheHost) OpenRoom(match);
        if (!isOver) OnNews(match);
    }

    void OpenRoom(MatchV2 match)
    {
        Write("Hay que crear una sala de red");
        matchMaker.CreateInternetMatch(match.Id ?? "", roomId => manager.CallAfter(RoomIdGameSeconds, () =>
        {
            if (!isOver) Client.SetMatchRoomIdV2($"{roomId}", CreateResponseHelper(null as Action,
                (code, text) => LoseRoom($"No se pudo setear el RoomId: [{code}] {text}", OnlineAccount.Excuse(code))));
        }), () => LoseRoom($"No se ha podido crear el {match.RoomId}", "K_GameServerRefused"));
    }

    /// <summary>The creator asks too: the server pairs only those of whom it has just heard.</summary>
    void OnNews(MatchV2 match)
    {
        if (match.Status == MatchStatus.ENDED)
        {
            Write("Algún usuario canceló la partida");
            manager.StartMatch();
            return;
        }
        // The time limit counts only from the moment that a rival has been found.
        if (string.IsNullOrEmpty(Match?.RivalId)) manager.KeepWaiting();
        if (string.IsNullOrEmpty(Match?.RivalId) && !string.IsNullOrEmpty(match.RivalId)) manager.OnRivalFoundCallback.Raise();
        Match = match;
        if (!manager.ImTheHost && !isJoining)
        {
            if (string.IsNullOrEmpty(match.RoomId)) Write("No hay room id todavia, esperamos.");
            else JoinToMatchRoom(match.RoomId);
        }
        manager.Run(AskAgain());
    }

    IEnumerator<Wait> AskAgain()
    {
        yield return Wait.RealSeconds(PollRealSeconds);
        if (!isOver) Ask(OnNews);
    }

    public void Ask(Action<MatchV2> hear) => Client.GetCurrentMatch(CreateResponseHelper<MatchAPIDataMessageV2>(
        answer => { if (!isOver) hear(answer.Match); }, Failure("Hubo un error al recibir match")));

    void JoinToMatchRoom(string roomId)
    {
        isJoining = true;
        Write($"Hay jugador a la espera, conéctate a roomid: {roomId}");
        matchMaker.JoinInternetMatch(roomId, () => Write($"Cliente ha accedido a match con roomid {roomId}"),
            () => LoseRoom($"No se ha podido acceder a match con roomid {roomId}", OnlineMatchMNGv2.RivalLost));
    }

    /// <summary>The server closes the room of a match that the rival has cancelled. Then the search begins anew.</summary>
    void LoseRoom(string logLine, string notice) => Ask(match =>
    {
        if (match.Status == MatchStatus.ENDED) OnNews(match);
        else GiveUp(logLine, notice);
    });

    Action<long, string> Failure(string what) => (code, text) => GiveUp($"{what}: [{code}] {text}", OnlineAccount.Excuse(code));

    void GiveUp(string logLine, string notice)
    {
        Debugger.LogError(OnlineMatchMNG.LogTag, logLine);
        if (!isOver) manager.BreakOff(notice);
    }

    static void Write(string line) => Debugger.Log(OnlineMatchMNG.LogTag, line);
}
