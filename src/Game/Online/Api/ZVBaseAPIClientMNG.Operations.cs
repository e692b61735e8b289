using Game.App.Saves;
using Game.Online.Records;
using static Game.Online.ServerCalls;
using Done = Game.Online.WebRequestHelper.OnRequestResult;

namespace Game.Online;

/// <summary>One row for each operation: its request, what its listener gets, and its sentence for the log.</summary>
public sealed partial class ZVBaseAPIClientMNG
{
    const string Said = " Server response: ";
    const string MatchFound = "Match found or created correctly." + Said, ItemsReceived = "Items list received." + Said;
    const string CurrencySet = "Currency set correctly." + Said, ChallengeSet = "Challenge info set correctly." + Said;

    string? Cookie => m_currentCookie;

    /// <param name="send">Forms the request with the cookie of that moment, and is called again for a replay.</param>
    /// <param name="read">Makes of a success what the listener is told.</param>
    /// <param name="sentence">Goes into the log before the answer.</param>
    void Call(Action<Done> send, Reader read, IKamunoAPIResponse? response, string sentence) =>
        Calls.Send(send, read, response, sentence);

    // Matches
    public void FindOrCreateAMatch(IKamunoAPIResponse? response) =>
        Call(done => m_api.FindOrCreateAMatchRequest(Cookie, done), Record<MatchAPIDataMessage>(), response, MatchFound);
    public void FindOrCreateAMatchV2(IKamunoAPIResponse? response) =>
        Call(done => m_api.FindOrCreateAMatchRequestV2(Cookie, done), Record<MatchAPIDataMessageV2>(), response, MatchFound);
    public void GetCurrentMatch(IKamunoAPIResponse? response) =>
        Call(done => m_api.GetCurrentMatchInformationRequest(Cookie, done), Record<MatchAPIDataMessageV2>(), response, MatchFound);
    public void SetMatchRoomIdV2(string roomId, IKamunoAPIResponse? response) =>
        Call(done => m_api.SetMatchRoomIdRequest(roomId, Cookie, done), Text, response, "RoomId establecido correctamente ");
    public void SetMatchFinished(string matchData, IKamunoAPIResponse? response) => Call(
        done => m_api.SetMatchFinishedRequest(matchData, Cookie, done), Nothing, response,
        "Datos de fin de partido enviados correctamente ");
    public void SendPlayResult(PlayResult result, IKamunoAPIResponse? response) => Call(
        done => m_api.SendCurrentPlayResultRequest(Cookie, result, done), Record<MatchAPIDataMessage>(), response,
        "Play result sent correctly." + Said);
    public void SendPlayIntermediateData(string jsonized, IKamunoAPIResponse? response) => Call(
        done => m_api.SendPlayIntermediateDataRequest(Cookie, jsonized, done), Nothing, response,
        "Play intermediate data sent correctly." + Said);
    public void DoSendReadyToPlay(IKamunoAPIResponse? response) =>
        Call(done => m_api.SendReadyToPlayRequest(Cookie, done), Nothing, response, "Ready to play sent correctly." + Said);
    public void CancelMatch(IKamunoAPIResponse? response) =>
        Call(done => m_api.CancelMatchRequest(Cookie, done), Nothing, response, "Match cancelled correctly." + Said);

    // Rooms
    public void CreateRoom(string name, int port, IKamunoAPIResponse? response) =>
        Call(done => m_api.CreateRoomRequest(Cookie, name, port, done), Record<RoomsAPIMessage>(), response, Unlogged);
    public void JoinRoom(ulong roomId, IKamunoAPIResponse? response) =>
        Call(done => m_api.JoinRoomRequest(Cookie, roomId, done), Record<RoomsAPIMessage>(), response, Unlogged);
    public void ListRooms(string name, IKamunoAPIResponse? response) =>
        Call(done => m_api.ListRoomsRequest(Cookie, name, done), Record<RoomsAPIMessage>(), response, "");

    // Leagues
    public void GetLeaguesList(IKamunoAPIResponse? response) =>
        Call(done => m_api.GetLeaguesRequest(Cookie, done), Record<LeaguesAPIDataMessage>(), response,
            "Leagues obtained correctly." + Said);
    public void GetLeagueInfo(string leagueid, IKamunoAPIResponse? response) => Call(
        done => m_api.GetSpecificLeagueRequest(Cookie, leagueid, done), Record<LeaguesAPIDataMessage>(), response,
        "League obtained correctly." + Said);
    public void AddUserToLeague(string leagueid, IKamunoAPIResponse? response) =>
        Call(done => m_api.SuscribeToLeagueRequest(Cookie, leagueid, done), Nothing, response, "User added to league successfully." + Said);
    public void GetUsersOfALeague(string leagueid, IKamunoAPIResponse? response) => Call(
        done => m_api.GetUsersInALeagueRequest(Cookie, leagueid, done), Record<UsersAPIDataMessage>(), response,
        "Users obtained successfully." + Said);
    public void LeagueRenew(IKamunoAPIResponse? response) => Call(done => m_api.LeagueRenewRequest(Cookie, done), Nothing, response, "");
    public void GetAllLeagueRewards(IKamunoAPIResponse? response) => Call(
        done => m_api.GetAllLeagueRewardsRequest(Cookie, done), Record<RewardsAPIDataMessage>(), response,
        "All league rewards got correctly." + Said);
    public void PostRedeemLeagueReward(string rewardId, IKamunoAPIResponse? response) =>
        Call(done => m_api.PostRedeemLeagueRewardRequest(Cookie, rewardId, done), Text, response, "Reward redeemed correctly." + Said);
    public void PostRedeemLeagueRewardList(string rewardsJson, IKamunoAPIResponse? response) => Call(
        done => m_api.PostRedeemLeagueRewardListRequest(Cookie, rewardsJson, done), Text, response,
        "All rewards redeemed correctly." + Said);

    // Rankings
    public void GetRankingOnline(int quantity, string leagueId, IKamunoAPIResponse? response) => Call(
        done => m_api.GetRankingOnlineRequest(Cookie, quantity, leagueId, done), Record<RankingAPIDataMessage>(), response,
        "Rankings got correctly." + Said);
    public void GetMyRankingOnline(IKamunoAPIResponse? response) => Call(
        done => m_api.GetMyRankingOnlineRequest(Cookie, done), Record<MyRankingAPIDataMessage>(), response,
        "My Ranking online got correctly." + Said);
    public void GetRankingOffline(int quantity, IKamunoAPIResponse? response) => Call(
        done => m_api.GetRankingOfflineRequest(Cookie, quantity, done), Record<RankingAPIDataMessage>(), response,
        "Ranking offline got correctly." + Said);
    public void GetMyRankingOffline(IKamunoAPIResponse? response) => Call(
        done => m_api.GetMyRankingOfflineRequest(Cookie, done), Record<MyRankingAPIDataMessage>(), response,
        "My ranking offline got correctly." + Said);
    public void PostRankingOffline(int quantity, IKamunoAPIResponse? response) =>
        Call(done => m_api.PostRankingOfflineRequest(Cookie, quantity, done), Nothing, response, "Ranking offline set correctly." + Said);

    // Friends and gifts
    public void GetFriendCode(IKamunoAPIResponse? response) => Call(
        done => m_api.GetFriendCodeRequest(Cookie, done), Record<FriendCodeAPIMessage>(), response, "Friend code got correctly." + Said);
    public void AddFriend(string code, IKamunoAPIResponse? response) =>
        Call(done => m_api.AddFriendRequest(code, Cookie, done), Nothing, response, "Friend added correctly." + Said);
    public void RedeemGiftCode(string code, IKamunoAPIResponse? response) =>
        Call(done => m_api.RedeemCodeRequest(Cookie, code, done), Record<GiftAPIMessage>(), response, "");

    // Profiles
    public void CreateProfile(BackEndProfile profileData, IKamunoAPIResponse? response) => Call(
        done => m_api.CreateProfileDataRequest(Cookie, profileData.GetJSONizedData(), done), Text, response,
        "Profile created correctly." + Said);
    public void GetProfiles(IKamunoAPIResponse? response) =>
        Call(done => m_api.GetProfilesRequest(Cookie, done), Record<ProfileAPIDataMessage>(), response, "");
    public void SetProfileData(string profileid, BackEndProfile profileData, IKamunoAPIResponse? response) => Call(
        done => m_api.SetProfileDataRequest(Cookie, profileid, profileData.GetJSONizedData(), done), Text, response,
        "Profile data set correctly." + Said);
    public void GetProfileData(string profileId, IKamunoAPIResponse? response) => Call(
        done => m_api.GetProfileDataRequest(Cookie, profileId, done), Record<ProfileAPIDataMessage>(), response,
        "Player data got correctly." + Said);
    public void SetCurrentProfile(string profileid, IKamunoAPIResponse? response) =>
        Call(done => m_api.SetDefaultProfileRequest(Cookie, profileid, done), Text, response, "Current profile set correctly." + Said);
    public void SetLikeToProfile(string profileid, IKamunoAPIResponse? response) =>
        Call(done => m_api.SetLikeRequest(Cookie, profileid, done), Text, response, "Like set correctly." + Said);
    public void GetCurrentProfile(IKamunoAPIResponse? response) => Call(
        done => m_api.GetCurrentProfileRequest(Cookie, done), Record<ProfileAPIDataMessage>(), response,
        "Current profile got correctly." + Said);

    // Currency and items
    public void SetCurrentProfileCurrency(int coins, int gems, IKamunoAPIResponse? response) =>
        Call(done => m_api.SetCurrentProfileCurrencyRequest(coins, gems, Cookie, done), Nothing, response, CurrencySet);
    public void SetCurrentProfileIAPCurrency(int gems, int coins, IKamunoAPIResponse? response) =>
        Call(done => m_api.SetCurrentProfileIAPCurrencyRequest(gems, coins, Cookie, done), Nothing, response, CurrencySet);
    public void GetCurrentProfileCurrency(IKamunoAPIResponse? response) => Call(
        done => m_api.GetCurrentProfileCurrencyRequest(Cookie, done), Record<CurrencyAPIMessage>(), response,
        "Currency got correctly." + Said);
    public void GetItemsList(IKamunoAPIResponse? response) =>
        Call(done => m_api.GetItemsRequest(Cookie, done), Record<ItemsAPIDataMessage>(), response, ItemsReceived);
    public void GetItemsListOfSpecificCategory(string categoryId, IKamunoAPIResponse? response) => Call(
        done => m_api.GetItemsOfSpecificCategoryRequest(categoryId, Cookie, done), Record<ItemsAPIDataMessage>(), response, ItemsReceived);
    public void GetCategoriesList(IKamunoAPIResponse? response) =>
        Call(done => m_api.GetCategoriesListRequest(Cookie, done), Record<ItemCategoriesAPIDataMessage>(), response, ItemsReceived);
    public void GetCurrentProfileItemsList(IKamunoAPIResponse? response) =>
        Call(done => m_api.GetCurrentProfileItemsRequest(Cookie, done), Record<ItemsAPIDataMessage>(), response, ItemsReceived);
    public void ModifyCurrentProfileItem(string itemid, int amount, IKamunoAPIResponse? response) =>
        Call(done => m_api.ModifyItemOfCurrentProfileRequest(itemid, amount, Cookie, done), Text, response, ItemsReceived);
    public void AddItemToCurrentProfile(string itemid, IKamunoAPIResponse? response) =>
        Call(done => m_api.AddItemToCurrentProfileRequest(itemid, Cookie, done), Text, response, ItemsReceived);
    public void RemoveItemFromCurrentProfile(string itemid, IKamunoAPIResponse? response) =>
        Call(done => m_api.RemoveItemFromCurrentProfileRequest(itemid, Cookie, done), Text, response, ItemsReceived);

    // Challenge events
    public void GetChallengeEvent(string profile, IKamunoAPIResponse? response) => Call(
        done => m_api.GetChallengeEventRequest(profile, Cookie, done), Text, response,
        "Challenge profile information got correctly." + Said);
    public void GetChallengeEventHistorical(string profile, IKamunoAPIResponse? response) => Call(
        done => m_api.GetChallengeEventHistoricalRequest(profile, Cookie, done), Text, response,
        "Challenge historical got correctly." + Said);
    public void SetChallengeEvent(string challengeEvent, string profile, IKamunoAPIResponse? response) =>
        Call(done => m_api.SetChallengeEventRequest(challengeEvent, profile, Cookie, done), Text, response, ChallengeSet);
    public void SetChallengeEventHistorical(string challengeEventHistorical, string profile, IKamunoAPIResponse? response) =>
        Call(done => m_api.SetChallengeEventHistoricalRequest(challengeEventHistorical, profile, Cookie, done), Text, response,
            ChallengeSet);

    // News, time and configuration
    public void GetNews(IKamunoAPIResponse? response) =>
        Call(done => m_api.GetNewsRequest(Cookie, done), Record<NewsAPIMessage>(), response, "");
    public void GetServerTime(IKamunoAPIResponse? response) => Call(
        done => m_api.GetServerTimeRequest(Cookie, done), Record<ServerTimeAPIMessage>(), response,
        "Hora obtenida correctamente del servidor." + Said);
    public void GetGlobalConfig(IKamunoAPIResponse? response) => Call(
        done => m_api.GetGlobalConfig(Cookie, done), Record<ConfigAPIDataMessage>(), response, "Global config obtained correctly." + Said);

    // Cloud saves
    string Archive => Storage.PathOf($"{UserName}.zip");

    public void SaveProfiles(IKamunoAPIResponse? response) => Call(done =>
    {
        CompressionTools.CompressFolderZip(Storage.Folder, Archive);
        m_api.UploadProfilesRequest(Cookie, Archive, done);
    }, Nothing, response, "Savegame uploaded successfully." + Said);

    /// <summary>
    /// Downloads and restores the saves. Restart the game after a success, or its managers would write over the restored files.
    /// </summary>
    public void GetCloudSavedProfiles(IKamunoAPIResponse? response) => Call(done =>
    {
        if (File.Exists(Archive)) Storage.Delete(Archive);
        m_api.DownloadProfilesRequest(Cookie, done);
    }, Restore, response, "Savegame downloaded successfully." + Said);

    Action<IKamunoAPIResponse> Restore(KamunoAPIServerResponseData answer)
    {
        Storage.WriteSafely(Archive, answer.Data);
        try { CompressionTools.ExtractZip(Archive, Storage.Folder); }
        finally { Storage.Delete(Archive); }
        GameLaunch.InstanceOrNone?.Files.Forget();
        return Nothing(answer);
    }
}
