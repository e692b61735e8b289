using static Game.Online.KamunoAPIResponseHelper;

namespace Game.Online;

/// <summary>
/// What every online match has: its flags, its notifications and its plays. By itself it runs a PollingMatch, which no menu offers.
/// </summary>
public class OnlineMatchMNG : Component, ISingle, IKamunoAPIResponse
{
    public const string LogTag = "BACKENDMNG";

    public Signal OnRivalFoundCallback = new(), OnRivalNotFoundCallback = new(), OnMatchCancelledCallback = new();
    /// <summary>Both devices have loaded the stadium.</summary>
    public Signal OnEverythingReadyCallback = new();
    /// <summary>True when this device starts to play, false when it starts to watch.</summary>
    public Signal<bool> OnTurnChangedCallback = new();
    /// <summary>The creator's goals and name come first, on both devices.</summary>
    public Signal<int, int> OnResultChangedCallback = new();
    public Signal<string, string> OnEnemyNameReceivedCallback = new();

    public OnlineMatchMNG() => Polling = new(this);

    /// <summary>A search or a match is under way.</summary>
    public static bool OnLineMatchInProgress { get; set; }
    /// <summary>This device plays the current play; the other one watches.</summary>
    public static bool ImPlaying { get; set; }
    /// <summary>This device watches the other player's play.</summary>
    public bool SimulatingSequence { get; set; }
    /// <summary>This device created the match.</summary>
    public bool ImTheHost { get; set; }
    public bool IsSequenceLoaded { get; set; }
    public PollingMatch.Status CurrentStatus => Polling.CurrentStatus;
    PollingMatch Polling { get; }

    protected static ZVBaseAPIClientMNG m_APIClientMNG => ZVBaseAPIClientMNG.Instance;

    public virtual void StartMatch()
    {
        Debugger.Log(LogTag, "StartMatch");
        Init();
        Polling.Search();
        LoadingOnlineGUI.InstanceOrNone?.ShowOnlineLS(CancelMatch);
    }

    public void Init()
    {
        OnLineMatchInProgress = OnlineMatchINFO.OnlineMatchStarted = true;
        ImTheHost = ImPlaying = SimulatingSequence = false;
    }

    public virtual void CancelMatch()
    {
        OnLineMatchInProgress = false;
        SendCancel(() =>
        {
            SetMatchFinished();
            OnMatchCancelledCallback.Raise();
        });
    }

    /// <summary>A match that is over already counts as cancelled.</summary>
    internal static void SendCancel(Action? onCancelled) => m_APIClientMNG.CancelMatch(CreateResponseHelper(() =>
    {
        Debugger.Log(LogTag, "Mensaje de cancel enviado con éxito");
        onCancelled?.Invoke();
    }, (code, text) =>
    {
        if (code == (long)HttpErrorCodes.CANT_CANCEL_FINISHED_MATCH) onCancelled?.Invoke();
        else Debugger.LogError(LogTag, $"Hubo un error cancelando el partido: [{code}] {text}");
    }));

    public void SetMatchFinished() => OnLineMatchInProgress = OnlineMatchINFO.OnlineMatchStarted = ImPlaying = SimulatingSequence = false;

    public IEnumerator<Wait> LoadPlay(string playName, float teamStrength)
    {
        Debugger.Log(LogTag, "Jugada cargada.");
        IsSequenceLoaded = true;
        MatchMNG.Instance.LoadOnlineSequence(playName, teamStrength);
        yield return Wait.NextFrame;
    }

    public void OnSequenceFinished(PlayResult result)
    {
        if (!SimulatingSequence && OnLineMatchInProgress) IsSequenceLoaded = false;
        else
        {
            Debugger.Log(LogTag, "Fin de la jugada");
            SimulatingSequence = false;
        }
    }

    public void OnSuccess() { }
    public void OnSuccess(string responseMessage) { }
    public void OnSuccess(KamunoAPIBaseMessage responseMessage) => Polling.OnAnswer(responseMessage);
    public void OnError(long httpErrorCode, string message) => Polling.OnError((HttpErrorCodes)httpErrorCode);
    public void OnOwnPlayHasFinished(PlayResult result) => Polling.OnOwnPlayHasFinished(result);
    public void OnSimulatedPlayHasFinished() => Polling.OnSimulatedPlayHasFinished();
    public void IntermediateSimulationFinished() => Polling.IntermediateSimulationFinished();
    public void SendIntermediateData(bool forced) => Polling.SendIntermediateData(forced);

    public virtual void SetShootParams(
        Vector3 targetPos, Vector3 pathStartPoint, SwipeMode swipeMode, float effectDirection, float maxEffectDistance) =>
        Polling.SetShootParams(new(targetPos, pathStartPoint, swipeMode, effectDirection, maxEffectDistance));

    /// <summary>The side whose turn it is wears the kit of the attackers, on both devices.</summary>
    public static void SetTeamClothes(int localTeamId, int visitorTeamId, bool isCreatorTurn) =>
        MaterialsMNG.Instance.SetEquipacionesOnline(localTeamId, visitorTeamId, isCreatorTurn);

    public void SetPlayerScores(int myGoals, int rivalGoals) =>
        OnResultChangedCallback.Raise(ImTheHost ? myGoals : rivalGoals, ImTheHost ? rivalGoals : myGoals);

    public void SetPlayerNames(string creatorName, string rivalName) => OnEnemyNameReceivedCallback.Raise(creatorName, rivalName);

    [OnRestart]
    static void Reset() => ImPlaying = OnLineMatchInProgress = false;
}
