using System.Security.Cryptography;
using System.Text.Json;
using Game.App.Saves;
using Done = Game.Online.WebRequestHelper.OnRequestResult;

namespace Game.Online;

/// <summary>
/// The game server's client. It owns the account there; a call that is refused for want of a session is repeated after a login.
/// </summary>
public sealed partial class ZVBaseAPIClientMNG : Component, ISingle
{
    /// <summary>LOCAL talks only to the server on this machine. The others prefer the card that lies beside the settings.</summary>
    public enum ApiMode { DEVELOPMENT, LOCAL, PRODUCTION }

    public const string PASSWORD_SEED = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789*_-$#";
    public const string LOGIN_PASSWD_DATA = "API_USER_PASSWD";
    const string UserNameKey = "API_USER_NAME";
    const int PasswordLength = 8, UserNameLength = 24;
    /// <summary>The protocol knows only "android" and "ios". A desktop sends the empty text.</summary>
    const string Platform = "";

    static readonly ServerCard noServer = new("", "", "");

    readonly List<Action> m_enqueuedFunctions = [];
    KamunoAPI m_api = new(noServer);
    string? m_currentCookie;

    /// <summary>A call got no answer at all.</summary>
    public Signal OnDisconnectedCallback = new();

    public ApiMode CurrentApiMode { get; set; } = ApiMode.PRODUCTION;
    public ServerCard? Server { get; private set; }
    public string? CurrentPasswd { get; set; }
    /// <summary>Made up at the first use, and kept.</summary>
    public string UserName { get => field ??= StoredUserName(); set; }

    public static string? StoredPassword => Credentials.Get(LOGIN_PASSWD_DATA);

    /// <summary>
    /// Reads the server's card, which may have come since the game was started. False when there is none that can be used.
    /// </summary>
    public bool FindServer()
    {
        var copied = Path.Combine(Path.GetDirectoryName(Settings.File)!, ServerCard.FileName);
        var card = (CurrentApiMode == ApiMode.LOCAL ? null : ServerCard.Read(copied)) ?? ServerCard.Read(GameServices.LocalServerCard);
        if (card?.IsSafe() == false)
        {
            Debugger.LogError(KamunoAPI.LogTag, $"{card.Address} is refused: beyond this machine it must be HTTPS, or allow plain HTTP");
            card = null;
        }
        if (card != Server)
        {
            (Server, m_api, m_currentCookie) = (card, new(card ?? noServer), null);
            WebRequestHelper.Instance.TalkTo(card);
        }
        return card is not null;
    }

    static string StoredUserName()
    {
        if (Settings.Get(UserNameKey, "") == "")
        {
            Settings.Set(UserNameKey, RandomNumberGenerator.GetHexString(UserNameLength, lowercase: true));
            Settings.Save();
        }
        return Settings.Get(UserNameKey, "");
    }

    public static string RenewPassword() => RandomNumberGenerator.GetString(PASSWORD_SEED, PasswordLength);

    public void Login(IKamunoAPIResponse? loginResponse)
    {
        CurrentPasswd = StoredPassword;
        if (!string.IsNullOrEmpty(CurrentPasswd))
        {
            Login(UserName, CurrentPasswd, loginResponse);
            return;
        }
        Write("There is no password stored for this user, have you created it before?");
        loginResponse?.OnError((long)HttpErrorCodes.USER_DOESNT_EXIST, "No password, we create a new user!.");
    }

    public void Login(string user, string password, IKamunoAPIResponse? loginResponse)
    {
        Write($"Login requested for {user}");
        Write("Sending login request...");
        CallAccount(done => m_api.LoginRequest(user, password, Platform, done), loginResponse, answer =>
        {
            m_currentCookie = answer.Cookie;
            Write("User logged in, cookie obtained");
            ProcessQueuedAPICalls();
        });
    }

    /// <summary>With a password that is made up and stored. No login follows.</summary>
    public void CreateUser(IKamunoAPIResponse? createUserResponse)
    {
        var password = RenewPassword();
        CreateUser(UserName, password, createUserResponse, () => Credentials.Set(LOGIN_PASSWD_DATA, password));
    }

    public void CreateUser(string user, string password, IKamunoAPIResponse? createUserResponse) =>
        CreateUser(user, password, createUserResponse, null);

    void CreateUser(string user, string password, IKamunoAPIResponse? response, Action? store)
    {
        Write("Create a new user requested");
        Write("Sending Create User request...");
        CallAccount(done => m_api.CreateUserRequest(user, password, Platform, Server?.RecoveryEmail ?? "", done), response, _ =>
        {
            Write($"User created correctly -> userName: {user} - platform: {Platform}");
            store?.Invoke();
        });
    }

    public void ResetPassword(IKamunoAPIResponse? resetPasswdResponse)
    {
        Write("Reset password requested");
        var password = RenewPassword();
        Write("Sending reset request...");
        CallAccount(done => m_api.ResetPasswordRequest(UserName, password, Platform, done), resetPasswdResponse, _ =>
        {
            Write("User password reset correctly. Confirmation e-mail has been sent");
            Credentials.Set(LOGIN_PASSWD_DATA, CurrentPasswd = password);
        });
    }

    void CallAccount(Action<Done> send, IKamunoAPIResponse? response, Action<KamunoAPIServerResponseData> take)
    {
        try
        {
            send(answer => KamunoAPIRawResponseProcessor.ProcessResponse(answer, (_, _) =>
            {
                take(answer);
                response?.OnSuccess();
            }, (code, text) => StandardResponse(code, text, response)));
        }
        catch (CryptographicException error) { ReportUnreadable(error, response); }
    }

    void ProcessQueuedAPICalls()
    {
        var waiting = m_enqueuedFunctions.ToList();
        m_enqueuedFunctions.Clear();
        foreach (var call in waiting) call();
    }

    /// <summary>How every operation goes.</summary>
    /// <param name="send">Forms the request with the cookie of that moment, and is called again for a replay.</param>
    /// <param name="read">Makes of a success what the listener is told.</param>
    /// <param name="sentence">Goes into the log before the answer.</param>
    void Call(Action<Done> send, Reader read, IKamunoAPIResponse? response, string sentence)
    {
        try { send(Sort); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { ReportUnreadable(error, response); }

        void Sort(KamunoAPIServerResponseData answer) => KamunoAPIRawResponseProcessor.ProcessResponse(answer,
            onSuccess: (_, _) => Succeed(answer, read, response, sentence),
            onError: (code, text) => StandardResponse(code, text, response),
            onLoginError: () =>
            {
                m_enqueuedFunctions.Add(() => Call(send, read, response, sentence));
                Login(null);
            });
    }

    /// <summary>Reads a successful answer, which may throw, and returns the call that tells a listener of it.</summary>
    delegate Action<IKamunoAPIResponse> Reader(KamunoAPIServerResponseData answer);

    static Reader Nothing => _ => response => response.OnSuccess();
    static Reader Text => answer => response => response.OnSuccess(answer.Text);

    static Reader Record<T>() where T : KamunoAPIBaseMessage, new() => answer =>
    {
        var message = KamunoAPIBaseMessage.Read<T>(answer.Text);
        return response => response.OnSuccess(message);
    };

    void Succeed(KamunoAPIServerResponseData answer, Reader read, IKamunoAPIResponse? response, string sentence)
    {
        Action<IKamunoAPIResponse> report;
        try { report = read(answer); }
        catch (Exception error) when (error is JsonException or InvalidDataException or IOException or UnauthorizedAccessException)
        {
            ReportUnreadable(error, response);
            return;
        }
        if (response is not null) report(response);
        var isArchive = answer.Data.AsSpan().StartsWith("PK"u8);
        if (sentence != Unlogged) Write(isArchive ? sentence : sentence + answer.Text);
    }

    void ReportUnreadable(Exception error, IKamunoAPIResponse? response)
    {
        Debugger.LogError(KamunoAPI.LogTag, error.Message);
        StandardResponse((long)HttpErrorCodes.UNREADABLE, error.Message, response);
    }

    void StandardResponse(long responseCode, string responseText, IKamunoAPIResponse? responseCallback)
    {
        if (responseCode == (long)HttpErrorCodes.NO_ANSWER) OnDisconnectedCallback.Raise();
        responseCallback?.OnError(responseCode, responseText);
    }

    static void Write(string line) => Debugger.Log(KamunoAPI.LogTag, line);
}
