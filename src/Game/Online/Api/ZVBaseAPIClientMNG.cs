using System.Security.Cryptography;
using System.Text;
using Game.App.Saves;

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
    const string UserNameKey = "API_USER_NAME", FirstServerKey = "API_USER_SERVER";
    const int PasswordLength = 8, UserNameLength = 24;
    /// <summary>The protocol knows only "android" and "ios". A desktop sends the empty text.</summary>
    const string m_platform = "";

    static readonly ServerCard noServer = new("", "", "");

    KamunoAPI m_api = new(noServer);
    string? m_currentCookie;
    /// <summary>The card of which the log has told that it is not safe.</summary>
    ServerCard? refused;

    ServerCalls Calls => field ??= new(login: () => Login(null), onNoAnswer: () => OnDisconnectedCallback.Raise());

    /// <summary>A call got no answer at all.</summary>
    public Signal OnDisconnectedCallback = new();

    public ApiMode CurrentApiMode { get; set; } = ApiMode.PRODUCTION;
    public ServerCard? Server { get; private set; }
    public string? CurrentPasswd { get; set; }
    /// <summary>Made up at the first use, and kept.</summary>
    public string UserName
    {
        get
        {
            var key = KeptFor(UserNameKey);
            if (Settings.Get(key, "") == "") RenewUserName();
            return Settings.Get(key, "");
        }
        set => Keep(KeptFor(UserNameKey), value);
    }

    public static string? StoredPassword => Credentials.Get(ZVBaseAPIClientMNG.Instance.KeptFor(LOGIN_PASSWD_DATA));

    /// <summary>
    /// Reads the server's card, which may have come since the game was started. False when there is none that can be used.
    /// </summary>
    public bool FindServer()
    {
        var copied = Path.Combine(Path.GetDirectoryName(Settings.File)!, ServerCard.FileName);
        var card = (CurrentApiMode == ApiMode.LOCAL ? null : ServerCard.Read(copied)) ?? ServerCard.Read(GameServices.LocalServerCard);
        if (card?.IsSafe() == false)
        {
            const string Advice = "beyond this machine it must be HTTPS, or allow plain HTTP";
            if (card != refused) Debugger.LogError(KamunoAPI.LogTag, $"{card.Address} is refused: {Advice}");
            (refused, card) = (card, null);
        }
        if (card != Server)
        {
            (Server, m_api, m_currentCookie) = (card, new(card ?? noServer), null);
            WebRequestHelper.Instance.TalkTo(card);
        }
        return card is not null;
    }

    /// <summary>
    /// Where the account on the present server is kept. Each address has one of its own, or its keeper could log in at all the others. The
    /// first has the plain key, from the time when there was one account for all.
    /// </summary>
    string KeptFor(string key)
    {
        if (Server is null) return key;
        var address = new Uri(Server.Address).AbsoluteUri.TrimEnd('/');
        if (Settings.Get(FirstServerKey, "") == "") Keep(FirstServerKey, address);
        var isFirst = Settings.Get(FirstServerKey, "") == address;
        return isFirst ? key : $"{key}_{Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(address)))}";
    }

    static void Keep(string key, string text)
    {
        Settings.Set(key, text);
        Settings.Save();
    }

    public void RenewUserName() => UserName = RandomNumberGenerator.GetHexString(UserNameLength, lowercase: true);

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
        Calls.SendOnce(done => m_api.LoginRequest(user, password, m_platform, done), loginResponse, answer =>
        {
            m_currentCookie = answer.Cookie;
            Write("User logged in, cookie obtained");
            Calls.ProcessQueuedAPICalls();
        });
    }

    /// <summary>With a password that is made up and stored. No login follows.</summary>
    public void CreateUser(IKamunoAPIResponse? createUserResponse)
    {
        var password = RenewPassword();
        CreateUser(UserName, password, createUserResponse, () => Credentials.Set(KeptFor(LOGIN_PASSWD_DATA), password));
    }

    public void CreateUser(string user, string password, IKamunoAPIResponse? createUserResponse) =>
        CreateUser(user, password, createUserResponse, null);

    void CreateUser(string user, string password, IKamunoAPIResponse? response, Action? store)
    {
        Write("Create a new user requested");
        Write("Sending Create User request...");
        Calls.SendOnce(done => m_api.CreateUserRequest(user, password, m_platform, Server?.RecoveryEmail ?? "", done), response, _ =>
        {
            Write($"User created correctly -> userName: {user} - platform: {m_platform}");
            store?.Invoke();
        });
    }

    public void ResetPassword(IKamunoAPIResponse? resetPasswdResponse)
    {
        Write("Reset password requested");
        var newPassword = RenewPassword();
        Write("Sending reset request...");
        Calls.SendOnce(done => m_api.ResetPasswordRequest(UserName, newPassword, m_platform, done), resetPasswdResponse, _ =>
        {
            Write("User password reset correctly. Confirmation e-mail has been sent");
            Credentials.Set(KeptFor(LOGIN_PASSWD_DATA), CurrentPasswd = newPassword);
        });
    }

    static void Write(string line) => Debugger.Log(KamunoAPI.LogTag, line);
}
