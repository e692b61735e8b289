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

    string USER_CREATION => BASE_ENDPOINT + "/loginuser";
    string USER_ENDPOINT => BASE_ENDPOINT + "/user";
    string LOGIN_USER_ENDPOINT => BASE_ENDPOINT + "/login";
    string RESET_PASSWORD_ENDPOINT => BASE_ENDPOINT + "/resetpassword";
    string LEAGUE_ENDPOINT => BASE_ENDPOINT + "/leagues";
    string MATCH_ENDPOINT => BASE_ENDPOINT + "/match";
    string MATCH_V2_ENDPOINT => BASE_ENDPOINT + "/v2/match";
    string PLAY_ENDPOINT => BASE_ENDPOINT + "/play";
    string ROOMS_ENDPOINT => BASE_ENDPOINT + "/rooms";
    string CONFIG_ENDPOINT => BASE_ENDPOINT + "/config";
    string SAVEGAMES_ENDPOINT => BASE_ENDPOINT + "/savegame";
    string ITEMS_ENDPOINT => BASE_ENDPOINT + "/items";
    string RANKS_ONLINE_ENDPOINT => BASE_ENDPOINT + "/rank";
    string MYRANK_ONLINE_ENDPOINT => BASE_ENDPOINT + "/myrank";
    string RANKS_OFFLINE_ENDPOINT => BASE_ENDPOINT + "/rank/offline";
    string RANKS_OFFLINE_MYRANK_ENDPOINT => RANKS_OFFLINE_ENDPOINT + "/myrank";
    string REWARDS_ENDPOINT => BASE_ENDPOINT + "/rewards";
    string REWARDS_ALLLEAGUES => REWARDS_ENDPOINT + "/allleagues";
    string REDEEM_LEAGUE_REWARD => REWARDS_ENDPOINT + "/redeemleague";
    string REDEEM_LEAGUE_REWARD_LIST => REWARDS_ENDPOINT + "/redeemleaguelist";
    string GIFTCODE_ENDPOINT => USER_ENDPOINT + "/gift";
    string FRIENDCODE_ENDPOINT => USER_ENDPOINT + "/friendcode";
    string ADD_FRIENDCODE_ENDPOINT => USER_ENDPOINT + "/addfriend";
    string USER_CURRENCY_ENDPOINT => USER_ENDPOINT + "/currency";
    string USER_IAP_CURRENCY_ENDPOINT => USER_ENDPOINT + "/currency/purchased";
    string USER_NEWS => BASE_ENDPOINT + "/news";
    string SERVER_TIME => BASE_ENDPOINT + "/time";

    string USER_CHALLENGE_EVENT(string profile) => $"{USER_ENDPOINT}/{Step(profile)}/challengeevent";
    string USER_CHALLENGE_EVENT_HISTORICAL(string profile) => $"{USER_ENDPOINT}/{Step(profile)}/challengeeventhistorical";
    string USER_GET_CHALLENGE_EVENT(string profile) => $"{USER_ENDPOINT}/{Step(profile)}/getchallengeevent";
    string USER_GET_CHALLENGE_EVENT_HISTORICAL(string profile) => $"{USER_ENDPOINT}/{Step(profile)}/getchallengeeventhistorical";

    static WebRequestHelper Web => WebRequestHelper.Instance;

    public void CreateUserRequest(string userid, string password, string platform, string email, Done done) =>
        PostSealed(USER_CREATION, new KamunoAPILoginMessage(userid, password, platform, email), done);

    public void ResetPasswordRequest(string userid, string password, string platform, Done done) =>
        PostSealed(RESET_PASSWORD_ENDPOINT, new KamunoAPIResetPasswordMessage(userid, password, platform), done);

    public void LoginRequest(string userid, string password, string platform, Done done)
    {
        Debugger.Log(LogTag, $"Logging in with userid:{userid}");
        Web.PostRequest(LOGIN_USER_ENDPOINT, Form(("name", userid), ("platform", platform), ("password", password)), done);
    }

    public void GetLeaguesRequest(string? cookie, Done done) => Get(LEAGUE_ENDPOINT, cookie, done);
    public void GetSpecificLeagueRequest(string? cookie, string leagueid, Done done) =>
        Get($"{LEAGUE_ENDPOINT}/{Step(leagueid)}", cookie, done);
    public void GetUsersInALeagueRequest(string? cookie, string leagueid, Done done) =>
        Get($"{LEAGUE_ENDPOINT}/{Step(leagueid)}/users", cookie, done);
    public void SuscribeToLeagueRequest(string? cookie, string leagueid, Done done) =>
        Post($"{LEAGUE_ENDPOINT}/{Step(leagueid)}/users", cookie, done);
    public void LeagueRenewRequest(string? cookie, Done done) => Post($"{LEAGUE_ENDPOINT}/renew", cookie, done);
    public void GetAllLeagueRewardsRequest(string? cookie, Done done) => Get(REWARDS_ALLLEAGUES, cookie, done);
    public void PostRedeemLeagueRewardRequest(string? cookie, string rewardId, Done done) =>
        Post($"{REDEEM_LEAGUE_REWARD}/{Step(rewardId)}", cookie, done);
    public void PostRedeemLeagueRewardListRequest(string? cookie, string rewardsJson, Done done) =>
        Post(REDEEM_LEAGUE_REWARD_LIST, cookie, done, ("data", rewardsJson));

    public void FindOrCreateAMatchRequest(string? cookie, Done done) => Post(MATCH_ENDPOINT, cookie, done);
    public void FindOrCreateAMatchRequestV2(string? cookie, Done done) => Post(MATCH_V2_ENDPOINT, cookie, done);
    public void GetCurrentMatchInformationRequest(string? cookie, Done done) => Get(MATCH_V2_ENDPOINT, cookie, done);
    public void SetMatchRoomIdRequest(string roomid, string? cookie, Done done) =>
        Post($"{MATCH_V2_ENDPOINT}/{Step(roomid)}", cookie, done);
    public void SetMatchFinishedRequest(string matchData, string? cookie, Done done) =>
        Post($"{MATCH_V2_ENDPOINT}/finished", cookie, done, ("data", matchData));
    public void CancelMatchRequest(string? cookie, Done done) => Post($"{MATCH_V2_ENDPOINT}/cancel", cookie, done);
    public void SendCurrentPlayResultRequest(string? cookie, PlayResult result, Done done) =>
        Post(PLAY_ENDPOINT, cookie, done, ("result", result));
    public void SendPlayIntermediateDataRequest(string? cookie, string jsonizedData, Done done) =>
        Post($"{PLAY_ENDPOINT}/intermediate", cookie, done, ("data", jsonizedData));
    public void SendReadyToPlayRequest(string? cookie, Done done) => Post($"{PLAY_ENDPOINT}/ready", cookie, done);

    public void CreateRoomRequest(string? cookie, string name, int port, Done done) =>
        Post(ROOMS_ENDPOINT, cookie, done, ("name", name), ("port", port));
    public void JoinRoomRequest(string? cookie, ulong roomid, Done done) => Post($"{ROOMS_ENDPOINT}/{roomid}/join", cookie, done);
    public void ListRoomsRequest(string? cookie, string name, Done done) => Get(ROOMS_ENDPOINT, cookie, done, ("name", name));

    public void GetProfilesRequest(string? cookie, Done done) => Get(USER_ENDPOINT, cookie, done);
    public void CreateProfileDataRequest(string? cookie, string playerData, Done done) =>
        PostProfile(USER_ENDPOINT, cookie, playerData, done);
    public void GetCurrentProfileRequest(string? cookie, Done done) => Get($"{USER_ENDPOINT}/current", cookie, done);
    public void GetProfileDataRequest(string? cookie, string profile, Done done) => Get($"{USER_ENDPOINT}/{Step(profile)}", cookie, done);
    public void SetProfileDataRequest(string? cookie, string profile, string playerData, Done done) =>
        PostProfile($"{USER_ENDPOINT}/{Step(profile)}", cookie, playerData, done);
    public void SetDefaultProfileRequest(string? cookie, string profile, Done done) =>
        Post($"{USER_ENDPOINT}/{Step(profile)}/current", cookie, done);
    public void SetLikeRequest(string? cookie, string profile, Done done) => Post($"{USER_ENDPOINT}/{Step(profile)}/like", cookie, done);

    public void GetItemsRequest(string? cookie, Done done) => Get(ITEMS_ENDPOINT, cookie, done);
    public void GetItemsOfSpecificCategoryRequest(string categoryid, string? cookie, Done done) =>
        Get($"{ITEMS_ENDPOINT}/{Step(categoryid)}", cookie, done);
    public void GetCategoriesListRequest(string? cookie, Done done) => Get($"{ITEMS_ENDPOINT}/categories", cookie, done);
    public void GetCurrentProfileItemsRequest(string? cookie, Done done) => Get($"{USER_ENDPOINT}/items", cookie, done);
    public void ModifyItemOfCurrentProfileRequest(string itemid, int amount, string? cookie, Done done) =>
        Post($"{USER_ENDPOINT}/items/{Step(itemid)}", cookie, done, ("quantity", amount));
    public void AddItemToCurrentProfileRequest(string itemid, string? cookie, Done done) =>
        Post($"{USER_ENDPOINT}/items/add/{Step(itemid)}", cookie, done);
    public void RemoveItemFromCurrentProfileRequest(string itemid, string? cookie, Done done) =>
        Post($"{USER_ENDPOINT}/items/remove/{Step(itemid)}", cookie, done);

    public void GetRankingOnlineRequest(string? cookie, int quantity, string leagueId, Done done) =>
        Get(RANKS_ONLINE_ENDPOINT, cookie, done, ("quantity", quantity), ("leagueid", leagueId));
    public void GetMyRankingOnlineRequest(string? cookie, Done done) => Get(MYRANK_ONLINE_ENDPOINT, cookie, done);
    public void GetRankingOfflineRequest(string? cookie, int quantity, Done done) =>
        Get(RANKS_OFFLINE_ENDPOINT, cookie, done, ("quantity", quantity));
    public void GetMyRankingOfflineRequest(string? cookie, Done done) => Get(RANKS_OFFLINE_MYRANK_ENDPOINT, cookie, done);
    public void PostRankingOfflineRequest(string? cookie, int points, Done done) =>
        Post(RANKS_OFFLINE_ENDPOINT, cookie, done, ("points", points));

    public void RedeemCodeRequest(string? cookie, string code, Done done) => Post($"{GIFTCODE_ENDPOINT}/{Step(code)}", cookie, done);
    public void GetFriendCodeRequest(string? cookie, Done done) => Get(FRIENDCODE_ENDPOINT, cookie, done);
    public void AddFriendRequest(string code, string? cookie, Done done) => Post($"{ADD_FRIENDCODE_ENDPOINT}/{Step(code)}", cookie, done);

    public void GetCurrentProfileCurrencyRequest(string? cookie, Done done) => Get(USER_CURRENCY_ENDPOINT, cookie, done);
    public void SetCurrentProfileCurrencyRequest(int coins, int gems, string? cookie, Done done) =>
        Post(USER_CURRENCY_ENDPOINT, cookie, done, ("coins", coins), ("gems", gems));
    public void SetCurrentProfileIAPCurrencyRequest(int gems, int coins, string? cookie, Done done) =>
        Post(USER_IAP_CURRENCY_ENDPOINT, cookie, done, ("purchasedgems", gems), ("purchasedcoins", coins));

    public void GetChallengeEventRequest(string profile, string? cookie, Done done) =>
        Get(USER_GET_CHALLENGE_EVENT(profile), cookie, done);
    public void GetChallengeEventHistoricalRequest(string profile, string? cookie, Done done) =>
        Get(USER_GET_CHALLENGE_EVENT_HISTORICAL(profile), cookie, done);
    public void SetChallengeEventRequest(string challengeEvent, string profile, string? cookie, Done done) =>
        Post(USER_CHALLENGE_EVENT(profile), cookie, done, ("challengeevent", challengeEvent));
    public void SetChallengeEventHistoricalRequest(string challengeEventHistorical, string profile, string? cookie, Done done) =>
        Post(USER_CHALLENGE_EVENT_HISTORICAL(profile), cookie, done, ("challengeeventhistorical", challengeEventHistorical));

    public void GetGlobalConfig(string? cookie, Done done) => Get(CONFIG_ENDPOINT, cookie, done);
    public void DownloadProfilesRequest(string? cookie, Done done) => Get(SAVEGAMES_ENDPOINT, cookie, done);
    public void UploadProfilesRequest(string? cookie, string filePath, Done done) =>
        Web.PutRequest(SAVEGAMES_ENDPOINT, cookie, File.ReadAllBytes(filePath), done, GetOrderByAndSeedHeaders(cookie));
    public void GetNewsRequest(string? cookie, Done done) => Get(USER_NEWS, cookie, done);
    public void GetServerTimeRequest(string? cookie, Done done) => Get(SERVER_TIME, cookie, done);

    /// <summary>The headers that sign a request. They are new each time, for the server refuses a key that it has seen.</summary>
    public OrderedDictionary<string, string> GetOrderByAndSeedHeaders(string? cookie)
    {
#pragma warning disable RS0030 // Two games with the same seed must not draw the same key.
        var uniqueKey = Guid.NewGuid().ToString();
#pragma warning restore RS0030
        return new() { ["order-by"] = uniqueKey, ["seed"] = KamunoAPICryptTools.GetRequestSignature(SIGNATURE_KEY, cookie, uniqueKey) };
    }

    void Get(string url, string? cookie, Done done, params (string Name, object Value)[] query) => Web.GetRequest(
        url, cookie, done, GetOrderByAndSeedHeaders(cookie),
        query.Length == 0 ? null : query.ToDictionary(pair => pair.Name, pair => Text(pair.Value)));

    void Post(string url, string? cookie, Done done, params (string Name, object Value)[] fields) =>
        Web.PostRequest(url, fields.Length == 0 ? null : Form(fields), cookie, done, GetOrderByAndSeedHeaders(cookie));

    void PostProfile(string url, string? cookie, string playerData, Done done)
    {
        Debugger.Log(LogTag, playerData);
        Post(url, cookie, done, ("data", playerData));
    }

    void PostSealed(string url, KamunoAPIBaseMessage message, Done done) => Web.PostRequest(
        url, Form(("data", KamunoAPICryptTools.GetBase64RSAEncrypt(message.ToJSON(), RSA_PUBLIC_KEY))), done);

    static FormData Form(params (string Name, object Value)[] fields) =>
        fields.Aggregate(new FormData(), (form, field) => form.AddDataSection(field.Name, Text(field.Value)));

    static string Text(object value) => Convert.ToString(value, CultureInfo.InvariantCulture)!;

    /// <summary>Encodes an argument so that it stays one segment of the path, also when it holds "/" or "?".</summary>
    static string Step(string argument) => Uri.EscapeDataString(argument);
}
