using System.Globalization;
using Done = Game.Online.WebRequestHelper.OnRequestResult;

namespace Game.Online;

/// <summary>The game server's address book: each method forms one request and sends it. None looks at the answer.</summary>
public sealed class KamunoAPI(ServerCard server)
{
    public const string LogTag = "KAMUNOAPI";

    public string BASE_ENDPOINT => server.Address.TrimEnd('/');
    public string SIGNATURE_KEY => server.SignatureKey;
    public string RSA_PUBLIC_KEY => server.PublicKey;

    static WebRequestHelper Web => WebRequestHelper.Instance;

    public void CreateUserRequest(string userid, string password, string platform, string email, Done done) =>
        PostSealed("/loginuser", new KamunoAPILoginMessage(userid, password, platform, email), done);

    public void ResetPasswordRequest(string userid, string password, string platform, Done done) =>
        PostSealed("/resetpassword", new KamunoAPIResetPasswordMessage(userid, password, platform), done);

    public void LoginRequest(string userid, string password, string platform, Done done)
    {
        Debugger.Log(LogTag, $"Logging in with userid:{userid}");
        Web.PostRequest(BASE_ENDPOINT + "/login", Form(("name", userid), ("platform", platform), ("password", password)), done);
    }

    public void GetLeaguesRequest(string? cookie, Done done) => Get("/leagues", cookie, done);
    public void GetSpecificLeagueRequest(string? cookie, string leagueid, Done done) => Get($"/leagues/{Step(leagueid)}", cookie, done);
    public void GetUsersInALeagueRequest(string? cookie, string leagueid, Done done) =>
        Get($"/leagues/{Step(leagueid)}/users", cookie, done);
    public void SuscribeToLeagueRequest(string? cookie, string leagueid, Done done) =>
        Post($"/leagues/{Step(leagueid)}/users", cookie, done);
    public void LeagueRenewRequest(string? cookie, Done done) => Post("/leagues/renew", cookie, done);
    public void GetAllLeagueRewardsRequest(string? cookie, Done done) => Get("/rewards/allleagues", cookie, done);
    public void PostRedeemLeagueRewardRequest(string? cookie, string rewardId, Done done) =>
        Post($"/rewards/redeemleague/{Step(rewardId)}", cookie, done);
    public void PostRedeemLeagueRewardListRequest(string? cookie, string rewardsJson, Done done) =>
        Post("/rewards/redeemleaguelist", cookie, done, ("data", rewardsJson));

    public void FindOrCreateAMatchRequest(string? cookie, Done done) => Post("/match", cookie, done);
    public void FindOrCreateAMatchRequestV2(string? cookie, Done done) => Post("/v2/match", cookie, done);
    public void GetCurrentMatchInformationRequest(string? cookie, Done done) => Get("/v2/match", cookie, done);
    public void SetMatchRoomIdRequest(string roomid, string? cookie, Done done) => Post($"/v2/match/{Step(roomid)}", cookie, done);
    public void SetMatchFinishedRequest(string matchData, string? cookie, Done done) =>
        Post("/v2/match/finished", cookie, done, ("data", matchData));
    public void CancelMatchRequest(string? cookie, Done done) => Post("/v2/match/cancel", cookie, done);
    public void SendCurrentPlayResultRequest(string? cookie, PlayResult result, Done done) =>
        Post("/play", cookie, done, ("result", result));
    public void SendPlayIntermediateDataRequest(string? cookie, string jsonizedData, Done done) =>
        Post("/play/intermediate", cookie, done, ("data", jsonizedData));
    public void SendReadyToPlayRequest(string? cookie, Done done) => Post("/play/ready", cookie, done);

    public void CreateRoomRequest(string? cookie, string name, int port, Done done) =>
        Post("/rooms", cookie, done, ("name", name), ("port", port));
    public void JoinRoomRequest(string? cookie, ulong roomid, Done done) => Post($"/rooms/{roomid}/join", cookie, done);
    public void ListRoomsRequest(string? cookie, string name, Done done) => Get("/rooms", cookie, done, ("name", name));

    public void GetProfilesRequest(string? cookie, Done done) => Get("/user", cookie, done);
    public void CreateProfileDataRequest(string? cookie, string playerData, Done done) => PostProfile("/user", cookie, playerData, done);
    public void GetCurrentProfileRequest(string? cookie, Done done) => Get("/user/current", cookie, done);
    public void GetProfileDataRequest(string? cookie, string profile, Done done) => Get($"/user/{Step(profile)}", cookie, done);
    public void SetProfileDataRequest(string? cookie, string profile, string playerData, Done done) =>
        PostProfile($"/user/{Step(profile)}", cookie, playerData, done);
    public void SetDefaultProfileRequest(string? cookie, string profile, Done done) => Post($"/user/{Step(profile)}/current", cookie, done);
    public void SetLikeRequest(string? cookie, string profile, Done done) => Post($"/user/{Step(profile)}/like", cookie, done);

    public void GetItemsRequest(string? cookie, Done done) => Get("/items", cookie, done);
    public void GetItemsOfSpecificCategoryRequest(string categoryid, string? cookie, Done done) =>
        Get($"/items/{Step(categoryid)}", cookie, done);
    public void GetCategoriesListRequest(string? cookie, Done done) => Get("/items/categories", cookie, done);
    public void GetCurrentProfileItemsRequest(string? cookie, Done done) => Get("/user/items", cookie, done);
    public void ModifyItemOfCurrentProfileRequest(string itemid, int amount, string? cookie, Done done) =>
        Post($"/user/items/{Step(itemid)}", cookie, done, ("quantity", amount));
    public void AddItemToCurrentProfileRequest(string itemid, string? cookie, Done done) =>
        Post($"/user/items/add/{Step(itemid)}", cookie, done);
    public void RemoveItemFromCurrentProfileRequest(string itemid, string? cookie, Done done) =>
        Post($"/user/items/remove/{Step(itemid)}", cookie, done);

    public void GetRankingOnlineRequest(string? cookie, int quantity, string leagueId, Done done) =>
        Get("/rank", cookie, done, ("quantity", quantity), ("leagueid", leagueId));
    public void GetMyRankingOnlineRequest(string? cookie, Done done) => Get("/myrank", cookie, done);
    public void GetRankingOfflineRequest(string? cookie, int quantity, Done done) =>
        Get("/rank/offline", cookie, done, ("quantity", quantity));
    public void GetMyRankingOfflineRequest(string? cookie, Done done) => Get("/rank/offline/myrank", cookie, done);
    public void PostRankingOfflineRequest(string? cookie, int points, Done done) => Post("/rank/offline", cookie, done, ("points", points));

    public void RedeemCodeRequest(string? cookie, string code, Done done) => Post($"/user/gift/{Step(code)}", cookie, done);
    public void GetFriendCodeRequest(string? cookie, Done done) => Get("/user/friendcode", cookie, done);
    public void AddFriendRequest(string code, string? cookie, Done done) => Post($"/user/addfriend/{Step(code)}", cookie, done);

    public void GetCurrentProfileCurrencyRequest(string? cookie, Done done) => Get("/user/currency", cookie, done);
    public void SetCurrentProfileCurrencyRequest(int coins, int gems, string? cookie, Done done) =>
        Post("/user/currency", cookie, done, ("coins", coins), ("gems", gems));
    public void SetCurrentProfileIAPCurrencyRequest(int gems, int coins, string? cookie, Done done) =>
        Post("/user/currency/purchased", cookie, done, ("purchasedgems", gems), ("purchasedcoins", coins));

    public void GetChallengeEventRequest(string profile, string? cookie, Done done) =>
        Get($"/user/{Step(profile)}/getchallengeevent", cookie, done);
    public void GetChallengeEventHistoricalRequest(string profile, string? cookie, Done done) =>
        Get($"/user/{Step(profile)}/getchallengeeventhistorical", cookie, done);
    public void SetChallengeEventRequest(string challengeEvent, string profile, string? cookie, Done done) =>
        Post($"/user/{Step(profile)}/challengeevent", cookie, done, ("challengeevent", challengeEvent));
    public void SetChallengeEventHistoricalRequest(string challengeEventHistorical, string profile, string? cookie, Done done) =>
        Post($"/user/{Step(profile)}/challengeeventhistorical", cookie, done, ("challengeeventhistorical", challengeEventHistorical));

    public void GetGlobalConfig(string? cookie, Done done) => Get("/config", cookie, done);
    public void DownloadProfilesRequest(string? cookie, Done done) => Get("/savegame", cookie, done);
    public void UploadProfilesRequest(string? cookie, string filePath, Done done) =>
        Web.PutRequest(BASE_ENDPOINT + "/savegame", cookie, File.ReadAllBytes(filePath), done, GetOrderByAndSeedHeaders(cookie));
    public void GetNewsRequest(string? cookie, Done done) => Get("/news", cookie, done);
    public void GetServerTimeRequest(string? cookie, Done done) => Get("/time", cookie, done);

    /// <summary>New for every request: the server refuses a key that it has seen.</summary>
    public OrderedDictionary<string, string> GetOrderByAndSeedHeaders(string? cookie)
    {
#pragma warning disable RS0030 // Two games with the same seed must not draw the same key.
        var uniqueKey = Guid.NewGuid().ToString();
#pragma warning restore RS0030
        return new() { ["order-by"] = uniqueKey, ["seed"] = KamunoAPICryptTools.GetRequestSignature(SIGNATURE_KEY, cookie, uniqueKey) };
    }

    void Get(string path, string? cookie, Done done, params (string Name, object Value)[] query) => Web.GetRequest(
        BASE_ENDPOINT + path, cookie, done, GetOrderByAndSeedHeaders(cookie),
        query.Length == 0 ? null : query.ToDictionary(pair => pair.Name, pair => Text(pair.Value)));

    void Post(string path, string? cookie, Done done, params (string Name, object Value)[] fields) =>
        Web.PostRequest(BASE_ENDPOINT + path, fields.Length == 0 ? null : Form(fields), cookie, done, GetOrderByAndSeedHeaders(cookie));

    void PostProfile(string path, string? cookie, string playerData, Done done)
    {
        Debugger.Log(LogTag, playerData);
        Post(path, cookie, done, ("data", playerData));
    }

    void PostSealed(string path, KamunoAPIBaseMessage message, Done done) => Web.PostRequest(
        BASE_ENDPOINT + path, Form(("data", KamunoAPICryptTools.GetBase64RSAEncrypt(message.ToJSON(), RSA_PUBLIC_KEY))), done);

    static FormData Form(params (string Name, object Value)[] fields) =>
        fields.Aggregate(new FormData(), (form, field) => form.AddDataSection(field.Name, Text(field.Value)));

    static string Text(object value) => Convert.ToString(value, CultureInfo.InvariantCulture)!;

    /// <summary>One step of a path, whatever it holds.</summary>
    static string Step(string argument) => Uri.EscapeDataString(argument);
}
