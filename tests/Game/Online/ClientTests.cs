using System.IO.Compression;
using System.Text;
using Game.Online.Records;
using Game.Testing;
using static Protocol.KamunoAPIBackendTypes;
using static Protocol.KamunoAPIBackendTypes.HttpErrorCodes;

namespace Tests.Online;

/// <summary>What the client sends, and what it makes of answers that our own server never gives.</summary>
public sealed class ClientTests : IDisposable
{
    readonly ScriptedServer server = new();
    readonly ClientTry game;

    public ClientTests() => game = new(server.Card);

    ZVBaseAPIClientMNG Client => game.Client;

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }

    static string EmptyProfile =>
        Uri.EscapeDataString("""{"name":"","club":"","clubname":"","country":"","ingamecountry":"","data":{}}""");

    /// <summary>Each operation of the client, with the request that the protocol expects for it.</summary>
    (string Expected, Action<IKamunoAPIResponse> Call)[] Operations =>
    [
        ("GET /rank?quantity=20&leagueid=L%261 ", heard => Client.GetRankingOnline(20, "L&1", heard)),
        ("POST /rank/offline points=-5", heard => Client.PostRankingOffline(-5, heard)),
        ("GET /myrank ", Client.GetMyRankingOnline),
        ("GET /rank/offline?quantity=3 ", heard => Client.GetRankingOffline(3, heard)),
        ("GET /rank/offline/myrank ", Client.GetMyRankingOffline),

        ("GET /leagues ", Client.GetLeaguesList),
        ("GET /leagues/L ", heard => Client.GetLeagueInfo("L", heard)),
        ("GET /leagues/L/users ", heard => Client.GetUsersOfALeague("L", heard)),
        ("POST /leagues/L/users dummy", heard => Client.AddUserToLeague("L", heard)),
        ("POST /leagues/renew dummy", Client.LeagueRenew),
        ("GET /rewards/allleagues ", Client.GetAllLeagueRewards),
        ("POST /rewards/redeemleague/r dummy", heard => Client.PostRedeemLeagueReward("r", heard)),
        ("POST /rewards/redeemleaguelist data=x", heard => Client.PostRedeemLeagueRewardList("x", heard)),

        ("POST /match dummy", Client.FindOrCreateAMatch),
        ("POST /v2/match dummy", Client.FindOrCreateAMatchV2),
        ("GET /v2/match ", Client.GetCurrentMatch),
        ("POST /v2/match/42 dummy", heard => Client.SetMatchRoomIdV2("42", heard)),
        ("POST /v2/match/finished data=x", heard => Client.SetMatchFinished("x", heard)),
        ("POST /v2/match/cancel dummy", Client.CancelMatch),
        ("POST /play result=PASS_AND_GOAL", heard => Client.SendPlayResult(PlayResult.PASS_AND_GOAL, heard)),
        ("POST /play/intermediate data=x", heard => Client.SendPlayIntermediateData("x", heard)),
        ("POST /play/ready dummy", Client.DoSendReadyToPlay),

        ("GET /user ", Client.GetProfiles),
        ($"POST /user data={EmptyProfile}", heard => Client.CreateProfile(new(), heard)),
        ("GET /user/current ", Client.GetCurrentProfile),
        ("GET /user/p ", heard => Client.GetProfileData("p", heard)),
        ($"POST /user/p data={EmptyProfile}", heard => Client.SetProfileData("p", new(), heard)),
        ("POST /user/p/current dummy", heard => Client.SetCurrentProfile("p", heard)),
        ("POST /user/p/like dummy", heard => Client.SetLikeToProfile("p", heard)),
        ("POST /user/gift/g dummy", heard => Client.RedeemGiftCode("g", heard)),
        ("GET /user/friendcode ", Client.GetFriendCode),
        ("POST /user/addfriend/a%2Fb%3Fc dummy", heard => Client.AddFriend("a/b?c", heard)),

        ("GET /items ", Client.GetItemsList),
        ("GET /items/c ", heard => Client.GetItemsListOfSpecificCategory("c", heard)),
        ("GET /items/categories ", Client.GetCategoriesList),
        ("GET /user/items ", Client.GetCurrentProfileItemsList),
        ("POST /user/items/i quantity=-3", heard => Client.ModifyCurrentProfileItem("i", -3, heard)),
        ("POST /user/items/add/i dummy", heard => Client.AddItemToCurrentProfile("i", heard)),
        ("POST /user/items/remove/i dummy", heard => Client.RemoveItemFromCurrentProfile("i", heard)),
        ("GET /user/currency ", Client.GetCurrentProfileCurrency),
        ("POST /user/currency coins=1&gems=2", heard => Client.SetCurrentProfileCurrency(1, 2, heard)),
        ("POST /user/currency/purchased purchasedgems=5&purchasedcoins=9", heard => Client.SetCurrentProfileIAPCurrency(5, 9, heard)),

        ("GET /user/p/getchallengeevent ", heard => Client.GetChallengeEvent("p", heard)),
        ("GET /user/p/getchallengeeventhistorical ", heard => Client.GetChallengeEventHistorical("p", heard)),
        ("POST /user/p/challengeevent challengeevent=%7B%7D", heard => Client.SetChallengeEvent("{}", "p", heard)),
        ("POST /user/p/challengeeventhistorical challengeeventhistorical=x", heard =>
            Client.SetChallengeEventHistorical("x", "p", heard)),

        ("GET /config ", Client.GetGlobalConfig),
        ("GET /savegame ", Client.GetCloudSavedProfiles),
        ("GET /news ", Client.GetNews),
        ("GET /time ", Client.GetServerTime),
    ];

    [Fact]
    public void Requests_have_the_paths_and_fields_of_the_protocol_and_a_new_signature_each()
    {
        var table = Operations;
        foreach (var (_, call) in table) game.Ask(call);

        var seen = server.Requests.ToList();
        Assert.Equal(table.Select(row => row.Expected), seen.Select(request => $"{request.Line} {request.Body}"));
        Assert.Equal(table.Length, seen.DistinctBy(request => request.Headers["order-by"]).Count());
        Assert.Equal([null, "session="], seen.Take(2).Select(request => request.Headers.GetValueOrDefault("Cookie")));
        Assert.Equal("ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad",
            KamunoAPICryptTools.GetRequestSignature("a", "b", "c"));
    }

    [Theory]
    [InlineData(201, "[]", null)]
    [InlineData(204, "", 204)]
    [InlineData(457, "no", 457)]
    [InlineData(0, "", 0)]
    [InlineData(200, "", (int)UNREADABLE)]
    [InlineData(200, "{}", (int)UNREADABLE)]
    [InlineData(200, "[1]", (int)UNREADABLE)]
    public void An_answer_is_reported_once_and_the_right_way(int status, string body, int? error)
    {
        var disconnections = 0;
        Client.OnDisconnectedCallback += () => disconnections++;
        server.Answer = _ => (status, body);
        Assert.Equal((HttpErrorCodes?)error, game.Ask(Client.GetNews) as HttpErrorCodes?);
        Assert.Equal(status == 0 ? 1 : 0, disconnections);
    }

    [Fact]
    public void Refused_calls_wait_through_a_failed_login_and_are_replayed_with_the_new_session()
    {
        server.Answer = seen => (seen.Line == "POST /login" || seen.Headers.GetValueOrDefault("Cookie") == "session=abc" ? 200 : 480, "[]");
        var listener = new ClientTry.Listener();
        Client.GetNews(listener);
        LocalServer.Await(() => !server.Requests.IsEmpty);
        game.Refused(USER_DOESNT_EXIST, Client.Login);
        game.Ask(heard => Client.Login("ana", "password", heard));
        Game.App.Saves.Credentials.Set(ZVBaseAPIClientMNG.LOGIN_PASSWD_DATA, "password");
        LocalServer.Await(() => listener.Heard.Count > 0);
        Assert.IsType<NewsAPIMessage>(Assert.Single(listener.Heard));
        Assert.Equal(2, server.Requests.Where(seen => seen.Line == "GET /news").DistinctBy(seen => seen.Headers["seed"]).Count());
    }

    [Fact]
    public void A_batch_ends_at_its_first_error()
    {
        server.Answer = seen => (seen.Line == "GET /time" ? 490 : 200, "[]");
        var (batch, ends) = (new KamunoAPIBatch(), new List<string>());
        batch.AddAPICall(1, () => Client.GetNews(batch));
        batch.AddAPICall(2, () => Client.GetServerTime(batch));
        batch.AddAPICall(3, () => Client.GetItemsList(batch));
        batch.Start(_ => ends.Add("success"), _ => ends.Add("error"));
        LocalServer.Await(() => ends.Count > 0);
        Assert.Equal(["error"], ends);
        Assert.Equal([(1, 0L), (2, 490L)], batch.Responses.Select(response => (response.Id, response.ErrorCode)));
        Assert.Equal(2, server.Requests.Count);
    }

    [Theory]
    [InlineData("../outside.txt")]
    [InlineData("/outside.txt")]
    [InlineData("cut")]
    [InlineData("empty")]
    [InlineData("without files")]
    [InlineData("link")]
    [InlineData("save.txt/inside.txt")]
    [InlineData("thousands of files")]
    public void A_bad_archive_is_an_error_and_changes_nothing(string fault)
    {
        const uint UnixLink = 0xA1FF_0000;
        Storage.WriteText("save.txt", "old");
        var bytes = new MemoryStream();
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create))
            foreach (var name in fault switch
            {
                "without files" => [],
                "thousands of files" => Enumerable.Range(0, 5000).Select(i => $"{i}.txt").Prepend("save.txt"),
                _ => ["save.txt", fault],
            })
            {
                var entry = zip.CreateEntry(name);
                if (name == "link") entry.ExternalAttributes = unchecked((int)UnixLink);
                using var content = entry.Open();
                content.Write("new"u8);
            }
        var archive = Encoding.Latin1.GetString(bytes.ToArray());
        server.Answer = _ => (200, fault switch { "cut" => archive[..^9], "empty" => "", _ => archive });
        game.Refused(UNREADABLE, Client.GetCloudSavedProfiles);
        Assert.Equal("old", File.ReadAllText(Assert.Single(Directory.GetFiles(Storage.Folder))));
        Assert.False(Storage.Exists("../outside.txt"));
    }

    [Fact]
    public void Plain_http_to_another_machine_is_used_only_when_the_card_allows_it()
    {
        var far = server.Card with { Address = "http://192.0.2.1:8080" };
        LocalServer.Invite(far);
        Assert.False(Client.FindServer());
        game.Refused(NO_ANSWER, Client.GetNews);
        LocalServer.Invite(far with { AllowPlainHttp = true });
        Assert.True(Client.FindServer());
    }

    [Fact]
    public void Records_are_read_leniently()
    {
        var old = Read<MatchAPIDataMessage>("""{"playtype":"CORNER","goals":"2","intermediates":[{"TargetPos":{"x":1.5}}]}""").Match;
        Assert.Equal((MatchStatus.NONE, PlayType.CORNER, PlayResult.NOTSET, 2), (old.Status, old.PlayType, old.Result, old.Goals));
        Assert.Equal((new Vector3(1.5f, 0, 0), 0), (old.Intermediates![0].TargetPos, old.Intermediates[0].ChosenOne));
        Assert.Contains("\"x\": 1.5", $"{old.Intermediates[0]}");
        Assert.True(Read<MatchAPIDataMessageV2>("{}").Match is { Plays: [], RivalId: null });

        var profile = Read<ProfileAPIDataMessage>("""
            {"likedbyyou":1,"data":7,"friends":[{"id":"a","rank":{"points":20}},{"id":"b"},{"id":"c","rank":{"points":30}},
            {"id":"d","rank":{"points":20}}]}
            """).Profile[0];
        Assert.True(profile is { LikedByYou: true, Name: null, Data.Count: 0 });
        Assert.Equal("cadb", string.Concat(profile.Friends.Select(friend => friend.Id)));
        Assert.Equal(new(2030, 1, 2, 3, 4, 5), Read<ServerTimeAPIMessage>("""{"servertime":"2030-01-02 3:4:5"}""").ServerTime.Time);
        Assert.Equal("""{"a":"1","b":""}""", Read<ConfigAPIDataMessage>("""{"a":1,"b":{"c":2}}""").ToJSON());

        foreach (var text in new[] { """{"status":"ended"}""", """{"status":"4"}""", """{"plays":[{}]}""", "[]" })
            Assert.ThrowsAny<System.Text.Json.JsonException>(() => Read<MatchAPIDataMessageV2>(text));
    }

    static T Read<T>(string json) where T : KamunoAPIBaseMessage, new() => KamunoAPIBaseMessage.Read<T>(json);
}
