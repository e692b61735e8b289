using System.Text.Json;
using Version = Game.Services.Versions.Version;

namespace Game.Services;

/// <summary>What the account service says about an account on this device.</summary>
public enum AccountCheck { Unknown, Exists, Missing }

/// <summary>The session with the account service: who is logged in, whether the line is there, and what waits for it.</summary>
public abstract partial class PlayfabManagerBase : Component
{
    public const int RESULT_OK = 200, RESULT_NOT_TESTER = 405;
    public const int ServiceUnavailable = ServiceError.Unavailable;
    protected const string LogTag = "PLAYFAB", SaveVersionKey = "SaveVersion";

    readonly ServiceLine line = new();
    /// <summary>Requests that failed because the service was away, oldest first.</summary>
    readonly Queue<Action> m_enqueuedPetitions = [];
    protected Action? m_onLoggedInSuccessCallbackRef;
    Version localVersion, playfabVersion;
    int lastError;

    /// <summary>The service's time when it was last asked.</summary>
    public DateTime PlayfabTime { get; set; }
    public string PlayfabTitleId => Testing ? GetPlayfabDevelopmentId() : GetPlayfabReleaseId();
    public string PlayfabId { get; protected set; } = "";
    public string DisplayName { get; protected set; } = "";
    public DateTime FirstLogin { get; private set; }
    public string UserCountryCode { get; private set; } = "";
    public bool LoggedIn { get; protected set; }
    /// <summary>Why the service could not be used, for the popup that offers to try again.</summary>
    public string Trouble => lastError == ServiceError.DiskRefuses ? "K_SaveFailed" : "K_ConnectionIssue";
    /// <summary>A session was there and has lost the service.</summary>
    public bool ConnectionLost { get; protected set; }
    public int LocalMajorVersion => localVersion.Major;
    public int LocalUpdateVersion => localVersion.Minor;
    public int LocalInternalBuildVersion => localVersion.Patch;
    public int PlayfabMajorVersion => playfabVersion.Major;
    public int PlayfabUpdateVersion => playfabVersion.Minor;
    public int PlayfabInternalBuildVersion => playfabVersion.Patch;
    /// <summary>For authors: behave as if the service were away.</summary>
    public bool DebugImpossibleConnection { get; set; }
    /// <summary>A test session has accounts of its own.</summary>
    public bool Testing { get; set; }
    public TestingDevicesDataModel? TestingDevicesDataModel { get; set; }

    public Signal OnDisconnected = new(), OnReconnected = new(), OnConnected = new();

    public abstract string GetPlayfabDevelopmentId();
    public abstract string GetPlayfabReleaseId();

    protected override void Created()
    {
        Testing |= TestingDevicesDataModel?.IsTestingDevice(GameServices.DeviceId) ?? false;
        Write($"Playfab en modo {(Testing ? "DEV" : "RELEASE")} para el dispositivo con ID [{GameServices.DeviceHash}]");
    }

    protected override void Frame() => line.GiveUpLate();
    protected override void Destroyed() => line.HangUp();

    /// <summary>The callback runs once, after the first login that succeeds.</summary>
    public void Login(Action? onLoggedIn)
    {
        m_onLoggedInSuccessCallbackRef = onLoggedIn;
        DeviceIdPlayfabLogin(onLoggedIn);
    }

    public void DeviceIdPlayfabLogin(Action? onLoginSuccess) => Ask(ServiceOperation.Login, Device(createAccount: true), answer =>
    {
        PlayfabId = answer.GetProperty("AccountId").GetString()!;
        UpdateLoggedIn(true);
        if (answer.TryGetProperty("WasRestored", out var restored) && restored.GetBoolean()) TellOfRestore();
        if (answer.TryGetProperty("DamagedFilesIn", out var folder) && folder.GetString() is { } damaged) TellOfLoss(damaged);
        m_onLoggedInSuccessCallbackRef = null;
        onLoginSuccess?.Invoke();
        ProcessNextEnqueuedRequest();
        Write("Playfab device ID login successful.");
    }, error =>
    {
        ErrorProcess(error.Error, null);
        WriteError("Playfab device ID login failed.");
        LoginFailed();
    });

    protected abstract void LoginFailed();
    /// <summary>The account was damaged, and an older copy has taken its place.</summary>
    protected abstract void TellOfRestore();
    /// <summary>Its copy was damaged too, and a new account has taken its place.</summary>
    protected abstract void TellOfLoss(string folder);

    /// <summary>Asks without creating an account or logging in.</summary>
    public void CheckIfUserExists(Action<AccountCheck> onResult) => Ask(ServiceOperation.Login, Device(createAccount: false), answer =>
    {
        PlayfabId = answer.GetProperty("AccountId").GetString()!;
        onResult(AccountCheck.Exists);
        Write("Playfab ID exists.");
    }, error =>
    {
        var isNew = error.Error == ServiceError.NoAccount;
        onResult(isNew ? AccountCheck.Missing : AccountCheck.Unknown);
        if (isNew) Write("This device has no account yet.");
        else WriteError($"Whether this device has an account is unknown: {error.Message}");
    });

    /// <summary>The same login under the name that authors' tools use. It can be made to fail.</summary>
    public void EditorPlayfabLogin(Action? onLoginSuccess)
    {
        Write($"EditorPlayfabLogin with ID -> {GameServices.DeviceHash}");
        if (!DebugImpossibleConnection) DeviceIdPlayfabLogin(onLoginSuccess);
        else
        {
            ErrorProcess(ServiceUnavailable, null);
            WriteError("MODO DEBUG -> PlayFab Login FAIL PlayFabErrorCode.ServiceUnavailable DEBUG");
        }
    }

    object Device(bool createAccount) => new { TitleId = PlayfabTitleId, DeviceId = GameServices.DeviceId, CreateAccount = createAccount };

    public virtual void UpdateLoggedIn(bool value)
    {
        LoggedIn = value;
        if (value && ConnectionLost)
        {
            ConnectionLost = false;
            OnReconnected.Raise();
        }
        OnConnected.Raise();
    }

    /// <summary>What failed for a reason that can pass is kept for the next login.</summary>
    public virtual void ErrorProcess(int errorCode, Action? cancelledRequest)
    {
        if (ServiceError.CanPass(errorCode) && cancelledRequest is not null) m_enqueuedPetitions.Enqueue(cancelledRequest);
    }

    /// <summary>One at a time: the next follows when this one has succeeded.</summary>
    public void ProcessNextEnqueuedRequest()
    {
        if (m_enqueuedPetitions.TryDequeue(out var request)) request();
    }

    /// <summary>Whether this game is at least as new as the given version. A text that is no version asks for no update.</summary>
    public bool CheckVersion(string playfabVersion)
    {
        (localVersion, this.playfabVersion) = (Version.Parse(GameVersion.Text), Version.Parse(playfabVersion));
        return localVersion.CompareTo(this.playfabVersion) >= 0;
    }

    internal void Ask(string operation, object arguments, Action<JsonElement> succeeded, Action<ServiceAnswer> failed) =>
        line.Ask(operation, arguments, succeeded, error =>
        {
            lastError = error.Error;
            failed(error);
        });

    internal void Write(string text) => Debugger.Log(LogTag, text, Object);
    protected void WriteError(string text) => Debugger.LogError(LogTag, text, Object);
}
