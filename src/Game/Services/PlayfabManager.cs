namespace Game.Services;

/// <summary>The game's one road to the account service.
/// The service holds the rules of the economy and the career; the game asks for its named functions and applies what comes back.</summary>
public sealed partial class PlayfabManager : PlayfabManagerBase, ISingle
{
    /// <summary>Currency codes of the service.</summary>
    public const string GEMS = "GE", COINS = "CO";

    /// <summary>What the functions answer. Those from 450 on come as errors: nothing was changed.</summary>
    public enum ResultCodes
    {
        Success = 200, ClearInventoryFinished = 250, ClearInventoryNotFinished = 251, NotEnoughCoins = 451, NotEnoughGems = 452,
        ItemNotFound = 453,
    }

    internal AccountCalls Account => field ??= new(this);
    internal AccountRefresh Refresh => field ??= new(this);
    AwaitedSteps Awaited => field ??= new(this);
    ReconnectNotice Notice => field ??= new(this);

    /// <summary>Titles of the service, one for tests and one for players. Values of the build.</summary>
    public string DevelopmentPlayfabID { get; set; } = "";
    public string ReleasePlayfabID { get; set; } = "";

    public override string GetPlayfabDevelopmentId() => DevelopmentPlayfabID;
    public override string GetPlayfabReleaseId() => ReleasePlayfabID;

    protected override void Created()
    {
        base.Created();
        Window.Closing += KeepBookings;
    }

    void KeepBookings() => Account.Ledger.Write();

    public override void UpdateLoggedIn(bool value)
    {
        // Held bookings go first, before any listener hears of the login and reads the account.
        if (value) Account.GoOn(PlayfabId);
        base.UpdateLoggedIn(value);
        DismissNoInternetConnectionPopup();
        if (value) Awaited.Send();
    }

    public override void ErrorProcess(int errorCode, Action? cancelledRequest)
    {
        base.ErrorProcess(errorCode, cancelledRequest);
        if (!ServiceError.CanPass(errorCode)) return;
        ConnectionLost |= LoggedIn;
        LoggedIn = false;
        Refresh.Demand();
        ShowNoInternetConnection();
        OnDisconnected.Raise();
    }

    /// <summary>Whatever the error was, the game waits for a login: the player is asked to try again.</summary>
    protected override void LoginFailed() => ShowNoInternetConnection();

    protected override void TellOfRestore() => ZVPopUpMNG.Instance.ShowNotice("K_AccountRestored", null);
    protected override void TellOfLoss(string folder) => ZVPopUpMNG.Instance.ShowLoss("K_AccountLost", folder);

    public void ShowNoInternetConnection() => Notice.Show();

    internal void Reconnect()
    {
        Write("Reintentando conectar.");
        Login(m_onLoggedInSuccessCallbackRef);
    }

    public void DismissNoInternetConnectionPopup() => Notice.Dismiss();

    /// <summary>For a flow that cannot go on without an answer:
    /// give it as "onFailed". The player is asked to try again, and the same step is sent once more.</summary>
    public void OfferRetry(Action step) => Awaited.Add(step);

    /// <summary>The account has not followed the game: the game follows the account.</summary>
    internal void TakeBack(Action? onFailed)
    {
        Refresh.Demand();
        // Without a connection another popup speaks.
        if (LoggedIn) ZVPopUpMNG.Instance.ShowFadeInFadeOutPopUp(Texts.Get("K_Error"));
        onFailed?.Invoke();
    }

    protected override void Frame()
    {
        base.Frame();
        Refresh.ReadWhenDue();
        Notice.Keep();
        Awaited.Keep();
    }

    internal void Fail(ServiceAnswer error, string logName, Action? onFailed = null, Action<string>? write = null)
    {
        ErrorProcess(error.Error, null);
        (write ?? Write)($"{logName} FAILED: {error.Message}");
        onFailed?.Invoke();
    }
}
