using System.Net.Sockets;
using Game.Testing;
using static Protocol.KamunoAPIBackendTypes.HttpErrorCodes;

namespace Tests.Online;

/// <summary>The server among people who do not keep to the rules.</summary>
public class ServerRefusalTests
{
    static void Is(HttpErrorCodes code, ServerGuest.Answer answer) => Assert.Equal(code, (HttpErrorCodes)answer.Code);

    [Fact]
    public void A_request_needs_its_signature_a_session_and_a_key_that_is_new()
    {
        using var server = new LocalServer();
        var ana = ServerGuest.Enter(server.Card, "Ana");
        var first = ana.Signed(HttpMethod.Get, "/news");
        Is(SUCCESS, ana.Send(first));
        Is(HEADER_ORDERBY_DUPPED,
            Changed(("order-by", first.Headers.GetValues("order-by").First()), ("seed", first.Headers.GetValues("seed").First())));
        Is(HEADER_ORDERBY_NOT_FOUND, Changed(("order-by", null)));
        Is(HEADER_SEED_NOT_FOUND, Changed(("seed", null)));
        Is(CLIENT_SERVER_SEED_DOESNT_MATCH, Changed(("seed", "00")));
        Is(CLIENT_SERVER_SEED_DOESNT_MATCH, Changed(("Cookie", "session=other")));
        Is(USER_NOT_LOGGED_IN, new ServerGuest(server.Card).Get("/news"));
        server.Pass(TimeSpan.FromDays(1));
        Is(USER_NOT_LOGGED_IN, ana.Get("/news"));

        ServerGuest.Answer Changed(params (string Name, string? Value)[] headers)
        {
            var request = ana.Signed(HttpMethod.Get, "/news");
            foreach (var (name, value) in headers)
                if (request.Headers.Remove(name) && value is not null) request.Headers.Add(name, value);
            return ana.Send(request);
        }
    }

    [Fact]
    public void Guessing_a_password_stops_for_the_rest_of_the_minute()
    {
        using var server = new LocalServer(attemptsAMinute: 3);
        var ana = ServerGuest.Enter(server.Card, "Ana");
        Is(USER_INCORRECT_PASSWORD, ana.LogIn("12345678"));
        Is(USER_INCORRECT_PARAMETERS, ana.Post("/loginuser", ("data", "not sealed")));
        Is(TOO_MANY_ATTEMPTS, ana.LogIn());
        server.Pass(TimeSpan.FromMinutes(1));
        Is(USER_UNKNOWN_PLATFORM, ana.Post("/login", ("name", ana.User), ("platform", "toaster"), ("password", ServerGuest.Password)));
        Is(SUCCESS, ana.LogIn());
    }

    [Fact]
    public void Nobody_changes_what_is_anothers()
    {
        using var server = new LocalServer(plays: 2);
        var (ana, ben, eve) = (ServerGuest.Enter(server.Card, "Ana"), ServerGuest.Enter(server.Card, "Ben"),
            ServerGuest.Enter(server.Card, "Eve"));
        foreach (var path in new[] { "", "/current", "/challengeevent", "/challengeeventhistorical" })
            Is(USER_PROFILE_DOESNT_BELONG_TO_THAT_USER, eve.Post($"/user/{ana.ProfileId}{path}"));

        var match = ana.Post("/v2/match").Json["id"].Text;
        var room = ana.Post("/rooms", ("name", match), ("port", "9000")).Json["id"].Text;
        ben.Post("/v2/match");
        eve.Post("/v2/match");
        Is(USER_NOT_IN_A_MATCH, eve.Post($"/rooms/{room}/join"));
        Is(USER_INCORRECT_PARAMETERS, eve.Post("/rooms", ("name", match), ("port", "9000")));
        Is(PLAY_NOT_PLAYER_TURN, ben.Post("/rooms", ("name", match), ("port", "9000")));
        Is(PLAY_NOT_PLAYER_TURN, Finish(ben, goals: 1));
        Is(RESULT_PARAMETER_INCORRECT, Finish(ana, goals: 2));
        Is(SUCCESS, Finish(ana, goals: 1));
        Is(PLAY_NOT_WAITING_A_PLAY, Finish(ana, goals: 1));

        static ServerGuest.Answer Finish(ServerGuest who, int goals) =>
            who.Post("/v2/match/finished", ("data", $$"""{"CreatorGoals":{{goals}},"RivalGoals":0,"CurrentPlayIndex":2}"""));
    }

    [Theory]
    [InlineData(false, false, 0, 0)]
    [InlineData(true, false, 3, 0)]
    [InlineData(true, true, 0, 0)]
    public void Who_leaves_a_match_that_has_begun_loses_it_unless_both_say_so_of_each_other(
        bool hasBegun, bool isLineBroken, int anasPoints, int bensPoints)
    {
        using var server = new LocalServer();
        var (ana, ben) = (ServerGuest.Enter(server.Card, "Ana"), ServerGuest.Enter(server.Card, "Ben"));
        foreach (var player in new[] { ben, ana }) player.Post("/v2/match");
        foreach (var player in hasBegun ? new[] { ben, ana } : [ben]) Is(SUCCESS, player.Post("/play/ready"));
        Is(SUCCESS, ana.Post("/v2/match/cancel"));
        Assert.Equal(hasBegun ? "RAGEQUIT" : "CANCELLED", ana.Get("/v2/match").Json["endstatus"].Text);

        if (!isLineBroken) server.Pass(TimeSpan.FromMinutes(1));
        Is(isLineBroken ? SUCCESS : CANT_CANCEL_FINISHED_MATCH, ben.Post("/v2/match/cancel"));
        Assert.Equal((anasPoints, bensPoints), (PointsOf(ana), PointsOf(ben)));
        foreach (var again in new[] { ana, ben }) Is(CANT_CANCEL_FINISHED_MATCH, again.Post("/v2/match/cancel"));

        static int PointsOf(ServerGuest player) => player.Get("/myrank").Json["points"].Whole;
    }

    [Fact]
    public void Bodies_that_are_too_large_cut_or_senseless_are_refused_and_the_server_goes_on()
    {
        using var server = new LocalServer();
        var ana = ServerGuest.Enter(server.Card, "Ana");
        const string Rest = "\"club\":\"\",\"clubname\":\"\",\"country\":\"\",\"ingamecountry\":\"\"";
        foreach (var data in new[]
        {
            "", "null", "[]", "{\"name\":\"Ana\"", $"{{\"name\":null,{Rest},\"data\":{{}}}}",
            $"{{\"name\":\"a\\nb\",{Rest},\"data\":{{}}}}",
            $"{{\"name\":\"{new string('x', 65)}\",{Rest},\"data\":{{}}}}", $"{{\"name\":\"A\",{Rest},\"data\":{{\"a\":\"\\ud800\"}}}}",
            $"{{\"name\":\"A\",{Rest},\"data\":{{\"a\":\"{new string('x', 70_000)}\"}}}}",
        }) Is(USER_PROFILE_DATA_INCORRECT, ana.Post($"/user/{ana.ProfileId}", ("data", data)));
        Is(QUANTITY_NOT_INTEGER, ana.Get("/rank?quantity=x&leagueid=bronze"));
        Is(TOO_LARGE, Upload(HttpMethod.Post, "/user", 300_000));
        Is(TOO_LARGE, Upload(HttpMethod.Put, "/savegame", 17_000_000));
        Is(CLOUD_STORAGE_ERROR, Upload(HttpMethod.Put, "/savegame", 1_000_000));

        using (var cut = new TcpClient("127.0.0.1", new Uri(server.Card.Address).Port))
            cut.GetStream().Write(
                "POST /login HTTP/1.1\r\nHost: x\r\nContent-Type: application/x-www-form-urlencoded\r\nContent-Length: 99\r\n\r\na"u8);
        Assert.Equal("Ana", ana.Get("/user/current").Json["name"].Text);

        ServerGuest.Answer Upload(HttpMethod method, string path, int bytes)
        {
            var request = ana.Signed(method, path, ("data", new string('x', bytes)));
            request.Headers.ExpectContinue = true;
            return ana.Send(request);
        }
    }

    [Fact]
    public async Task Many_who_search_at_once_are_each_paired_once()
    {
        using var server = new LocalServer();
        var guests = Enumerable.Range(0, 16).AsParallel().Select(i => ServerGuest.Enter(server.Card, $"P{i}")).ToList();
        var answers = await Task.WhenAll(guests.Select(guest => guest.SendAsync(guest.Signed(HttpMethod.Post, "/v2/match"))));
        Assert.All(answers.CountBy(answer => answer.Json["id"].Text), match => Assert.Equal(2, match.Value));
    }
}
