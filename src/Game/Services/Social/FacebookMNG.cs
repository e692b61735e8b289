using System.Text.Json.Nodes;
using static Game.Services.ISocialNetwork;

namespace Game.Services;

/// <summary>The social network: logging in, sharing for coins, friends, and the maker's page. Without a network nothing happens.</summary>
public sealed class FacebookMNG : Component
{
    const string LogTag = "FACEBOOK";
    const int FlyingCoins = 20;
    /// <summary>Game time. If less has passed while the app's link was opened, no app has taken over.</summary>
    const float SecondsInApp = 1;
    const string NewspaperCoin = "Panel_PostMatch/Container_Post_Newspaper/Button_ConnectFacebook_Reward/Icon_Coin";

    static readonly string[] perms = ["public_profile", "email", "user_friends"];

    public static ISocialNetwork? Network { get; set; }
    /// <summary>The network's buttons are shown only while this holds.</summary>
    public static bool IsAvailable => Network is not null;
    public static string AccessToken { get; private set; } = "";
    public static string ProfileID { get; private set; } = "";
    public static string FB_PAGE_ID => Network?.Links.PageId ?? "";

    static PlayfabManager Account => PlayfabManager.Instance;

    protected override void Started() => Init();

    public static void Init()
    {
        if (Network is null) return;
        if (Network.IsInitialized) Activate();
        else
        {
            Write("Init");
            Network.Initialize(InitCallback);
        }
    }

    static void InitCallback()
    {
        if (Network is not { IsInitialized: true }) Write("Failed to Initialize the social network");
        else
        {
            Activate();
            WriteLoginState();
        }
    }

    static void Activate()
    {
        Network!.ActivateApp();
        InitializeSessionPaprams();
    }

    static void InitializeSessionPaprams()
    {
        if (Network?.User is not { } user) return;
        (AccessToken, ProfileID) = user;
        Write($"ProfileID: {ProfileID}");
    }

    public static bool IsLoggedIn() => Network?.User is not null;

    /// <summary>While a career is being created.</summary>
    public static void LogIn() => LogInThen(AuthCallback);

    public static void LogInSettings(Action? cb) => LogInThen(() => AuthCallbackSettings(cb));

    static void LogInThen(Action onLoggedIn) => Network?.LogIn(perms, () =>
    {
        InitializeSessionPaprams();
        if (IsLoggedIn()) onLoggedIn();
        else Write("Login cancelado");
        WriteLoginState();
    });

    static void AuthCallback()
    {
        NewCareerGUI.NewFBProfile = true;
        NameGen_LS.InstanceOrNone?.RenderPlayerName("");
    }

    static void AuthCallbackSettings(Action? settingsLoginCB)
    {
        settingsLoginCB?.Invoke();
        Account.CheckIfPlayfabLoginWithFacebookExists(exists =>
        {
            if (exists) OfferSavedCareer();
            else
            {
                Debugger.Log("PLAYFAB", "Account service<->social network: Login FAIL - We need to link the current account.");
                Account.PlayfabLinkAccountWithFacebook();
            }
        });
    }

    static void OfferSavedCareer() => ZVPopUpMNG.Instance.ShowPopUpOkAndCancel(
        Texts.Get("K_SavedData"), Texts.Get("K_SavedData_Title"), Texts.Get("K_Yes"), Texts.Get("K_No"), button =>
        {
            ZVPopUpMNG.Instance.DismissPopUp();
            if (button == PopUpButtons.BT_OK) LoadSavedCareer();
            else if (button == PopUpButtons.BT_CANCEL) Account.DeviceIdPlayfabLogin(Account.PlayfabLinkAccountWithFacebook);
        });

    static void LoadSavedCareer()
    {
        Debugger.Log("PLAYFAB", "Account service<->social network: Login OK.");
        Account.Login(() =>
        {
            AnalyticsMNG.Instance.EventLogIn();
            ZVGameManager.Instance.LaunchReloadGlobalPersistant(ZVGameManager.MainMenuScene);
        });
    }

    public static void Logout()
    {
        Network?.LogOut();
        Account.PlayfabUnlinkAccountWithFacebook();
    }

    public static string GetURLToShare() => Network?.Links.Game ?? "";

    public static void ShareLink(
        string contentURL, string contentTitle, string contentDescription, string photoURL, Action<ShareResult> callback) =>
        Network?.Share(contentURL, contentTitle, contentDescription, photoURL, callback);

    public static void ShareFBWinCompetition(Action? onShareFinished, Vector3 coinStartPosition) => Share(result =>
    {
        Write($"ShareLink success! id: {result.PostId} platform: {Network!.Platform}");
        Reward(coinStartPosition, EndCompetitionGUI.shareReward);
        Account.FacebookShareEndCompetitionReward();
        onShareFinished?.Invoke();
    });

    public static void ShareFBNewspaper(Action? onShareFinished) => Share(result =>
    {
        Write($"ShareLink success! - result.PostId: {result.PostId} platform: {Network!.Platform}");
        var coin = Scenes.Root.FindOrNone($"/Menu_ROOT/UI Root/PostMatchGUI/{NewspaperCoin}");
        Reward(coin?.Position ?? FX.CornerCoinPosition(), NewsPaperGUI.shareReward);
        Account.FacebookShareNewspaperReward();
        onShareFinished?.Invoke();
    });

    static void Share(Action<ShareResult> onShared) => ShareLink(
        GetURLToShare(), EndCompetitionFacebookData.Title, EndCompetitionFacebookData.Content, EndCompetitionFacebookData.Img, result =>
        {
            // On an iPhone a dialogue that was closed looks like a success without a post.
            var wasClosed = Network!.Platform == Phone.IPhonePlayer && result.PostId == "";
            if (result is { Cancelled: false, Error: "" } && !wasClosed) onShared(result);
            else Write($"ShareLink Error: {result.Error}");
            if (wasClosed) Write("IPhone: login cerrado sin compartir");
        });

    static void Reward(Vector3 from, int coins)
    {
        FX.Coins(from, FX.CornerCoinPosition(), FlyingCoins);
        PlayerMNG.Instance.UpdateCoins(coins, true);
    }

    /// <summary>No screen shows the network's friends, so the answer is only logged.</summary>
    public static void GetFriends() => Query("/me/friends?fields=id,first_name,picture.width(128).height(128)&limit=100", json =>
    {
        Write("GetFriendsCallback");
        Write(json);
    });

    public static void GetProfilePicture(string FacebookID, int picWidth, int picHeight) =>
        Query($"{FacebookID}?fields=picture.width({picWidth}).height({picHeight})", json =>
        {
            var user = JsonNode.Parse(json);
            Write($"ID =  {user?["id"]}   URL FOTO =  {user?["picture"]?["data"]?["url"]}");
        });

    static void Query(string query, Action<string> onAnswer) => Network?.Query(query, result =>
    {
        if (result.Error == "") onAnswer(result.Json);
        else Debugger.LogError(LogTag, result.Error);
    });

    /// <summary>False when there is no network whose page could be opened.</summary>
    public static bool AskForLike()
    {
        OpenFBPageAndroid();
        return Network is not null;
    }

    public static void OpenFBPageAndroid() => OpenPage(inApp: IsAppInstalled());

    public static void OpenFBPageIOs()
    {
        var before = Clock.Game;
        OpenPage(inApp: true);
        if (Clock.Game - before <= SecondsInApp) OpenPage(inApp: false);
    }

    static void OpenPage(bool inApp) => Network?.Open(string.Format(inApp ? Network.Links.PageInApp : Network.Links.PageOnWeb, FB_PAGE_ID));

    public static bool IsAppInstalled() => Network?.InstalledPackages.Contains(Network.Links.AppPackage) ?? false;

    static void WriteLoginState() => Write($"Logged in: {IsLoggedIn()}");
    static void Write(string line) => Debugger.Log(LogTag, line);
}
