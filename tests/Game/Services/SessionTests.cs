namespace Tests.Services;

public class SessionTests
{
    [Fact]
    public void Whoever_waits_for_the_login_hears_of_it_once_when_a_later_one_succeeds()
    {
        using var account = new AccountGame(newCareer: false);
        var facade = AccountGame.Facade;
        var events = new List<string>();
        facade.OnConnected += () => events.Add("connected");
        facade.OnReconnected += () => events.Add("reconnected");
        facade.OnDisconnected += () => events.Add("disconnected");

        account.Service.Faults.IsAway = true;
        facade.Login(() => events.Add("callback"));
        account.Game.Frames(2);
        Assert.Equal(["disconnected"], events);
        account.Service.Faults.IsAway = false;
        facade.Reconnect();
        account.Game.Frames(2);
        Assert.Equal(["disconnected", "connected", "callback"], events);

        events.Clear();
        account.Service.Faults.IsAway = true;
        facade.GetSkills(skills => { });
        account.Game.Frames(2);
        account.Service.Faults.IsAway = false;
        facade.Reconnect();
        account.Game.Frames(2);
        Assert.Equal(["disconnected", "reconnected", "connected"], events);
    }

    [Fact]
    public void Reads_that_failed_while_the_service_was_away_follow_one_by_one_after_the_login()
    {
        using var account = new AccountGame();
        var facade = AccountGame.Facade;
        var answers = new List<string>();
        account.Service.Faults.IsAway = true;
        facade.GetTitleDataKey("BIG_TIME", data => answers.Add("title data"));
        facade.GetTime(time => answers.Add("time"));
        facade.GetStore("Offers", store => answers.Add($"{store.Store.Count} offers"), () => answers.Add("no store"));
        account.Game.Frames(2);
        Assert.False(facade.LoggedIn);
        Assert.True(facade.ConnectionLost);

        account.Service.Faults.IsAway = false;
        account.Line.Calls.Clear();
        facade.Reconnect();
        account.Game.Frames();
        Assert.Contains("GetTitleData", account.Line.Calls);
        Assert.DoesNotContain("GetTime", account.Line.Calls);
        account.Game.Until(() => answers.Count == 4);
        Assert.Equal(["no store", "title data", "time", "3 offers"], answers);
    }

    [Fact]
    public void A_question_that_nobody_answers_ends_with_an_error()
    {
        using var account = new AccountGame();
        account.Service.Faults.LosesAnswers = true;
        var hasFailed = false;
        AccountGame.Facade.GetBoxSlots(slots => Assert.Fail("there was no answer"), () => hasFailed = true);
        account.Game.Until(() => hasFailed, atMostSeconds: 30);
        Assert.False(AccountGame.Facade.LoggedIn);
    }

    [Fact]
    public void A_new_career_that_was_interrupted_goes_on_with_the_same_step()
    {
        using var account = new AccountGame();
        var isReady = false;
        account.Line.Failing = "InitSkills";
        AccountGame.Facade.InitializeEverything(() => isReady = true);
        account.Game.Seconds(1);
        Assert.False(isReady);
        account.Line.Failing = null;
        account.Line.Calls.Clear();
        AccountGame.Facade.Reconnect();
        account.Game.Until(() => isReady);
        Assert.Equal(["Login", "InitSkills "], account.Line.Calls.Where(call => call != "GetStore").Take(2));
    }

    [Fact]
    public void Relationships_reach_the_service_one_at_a_time_and_a_failure_stops_none()
    {
        using var account = new AccountGame();
        account.Line.Calls.Clear();
        account.Line.Failing = "Team";
        var relations = RelacionesMNG.Instance;
        relations.IncrementarRelacion(RelacionesMNG.COACH, 5, upload: true);
        relations.IncrementarRelacion(RelacionesMNG.TEAM, 5, upload: true);
        relations.IncrementarRelacion(RelacionesMNG.FANS, -5, upload: true);
        Assert.Single(account.Line.Calls);
        account.Game.Seconds(0.2f);
        Assert.Equal(["Trainer", "Team", "Fans"],
            account.Line.Calls.Where(call => call.StartsWith("UpdateRelationship")).Select(call => call.Split('"')[3]));

        account.ReadAgain();
        Assert.Equal((55, 50, 45),
            (relations.getValue(RelacionesMNG.COACH), relations.getValue(RelacionesMNG.TEAM), relations.getValue(RelacionesMNG.FANS)));
    }

    [Theory]
    [InlineData("1.2.3", "1.2.3", true)]
    [InlineData("1.2.2", "1.2.3", false)]
    [InlineData("1.10.0", "1.9.9", true)]
    [InlineData("1.99.99", "2.0.0", false)]
    [InlineData("0.1.0", "soon", true)]
    public void A_newer_version_is_known_by_its_numbers(string own, string wanted, bool isNewEnough)
    {
        using var account = new AccountGame(newCareer: false);
        var before = GameVersion.Text;
        GameVersion.Text = own;
        try { Assert.Equal(isNewEnough, AccountGame.Facade.CheckVersion(wanted)); }
        finally { GameVersion.Text = before; }
    }

    [Fact]
    public void The_device_is_never_named_in_the_log()
    {
        using var account = new AccountGame();
        Assert.Contains(account.Game.Lines("PLAYFAB"), line => line.Contains(GameServices.DeviceHash));
        Assert.DoesNotContain(account.Game.Lines("PLAYFAB"), line => line.Contains(GameServices.DeviceId));
    }

    [Fact]
    public void A_login_that_fails_for_any_reason_asks_the_player_to_try_again()
    {
        using var account = new AccountGame(newCareer: false);
        account.Service.Faults.Error = ServiceError.Broken;
        AccountGame.Facade.Login(null);
        account.Game.Frames(2);

        Assert.True(ZVPopUpMNG.Instance.NoConnectionPopUp);
    }

    [Theory]
    [InlineData(ServiceError.Unavailable, "K_ConnectionIssue")]
    [InlineData(ServiceError.DiskRefuses, "K_SaveFailed")]
    public void Whoever_has_to_try_again_reads_why(int error, string reason)
    {
        using var account = new AccountGame();
        account.Service.Faults.Error = error;
        AccountGame.Facade.GetSkills(skills => { });
        account.Game.Until(() => Sight.PlaceOf("Button_RetryConnection") is not null);
        Assert.NotNull(Sight.PlaceOf(Texts.Get(reason)));
    }

    [Fact]
    public void The_way_back_to_a_login_stays_open_whatever_other_popups_do()
    {
        using var account = new AccountGame();
        var popups = ZVPopUpMNG.Instance;
        popups.ShowFadeInFadeOutPopUp("it refuses all others", plock: true);
        account.Service.Faults.IsAway = true;
        AccountGame.Facade.GetSkills(skills => { });
        account.Game.Until(() => popups.NoConnectionPopUp);
        popups.DismissAndClear();
        account.Game.Until(() => popups.NoConnectionPopUp);
        account.Service.Faults.IsAway = false;
        account.Game.Until(() => Sight.PlaceOf("Button_RetryConnection") is not null);
        popups.ShowNotice("it waits", null);
        account.Game.Tap(Sight.PlaceOf("Button_RetryConnection")!.Value);
        account.Game.Seconds(1);

        Assert.True(AccountGame.Facade.LoggedIn);
        Assert.False(popups.NoConnectionPopUp);
        Assert.NotNull(Sight.PlaceOf("it waits"));
    }

    [Fact]
    public void A_step_that_the_game_waits_for_can_be_tried_again_whatever_other_popups_do()
    {
        using var account = new AccountGame();
        var (popups, tries) = (ZVPopUpMNG.Instance, 0);
        popups.ShowFadeInFadeOutPopUp("it refuses all others", plock: true);
        AccountGame.Facade.OfferRetry(() => tries++);
        account.Game.Until(() => Sight.PlaceOf(Texts.Get("K_Retry")) is not null);
        popups.DismissAndClear();
        account.Game.Until(() => Sight.PlaceOf(Texts.Get("K_Retry")) is not null);
        account.Game.Tap(Sight.PlaceOf(Texts.Get("K_Retry"))!.Value);
        account.Game.Seconds(1);
        Assert.Equal((1, false), (tries, popups.ThereIsAnActivePopup));
    }

    [Fact]
    public void The_player_is_told_when_his_account_was_restored()
    {
        using var account = new AccountGame();
        account.Service.Dispose();
        File.Delete(Storage.PathOf("../account/accounts.db"));
        AccountGame.Facade.Reconnect();
        account.Game.Seconds(1);

        Assert.NotNull(Sight.PlaceOf(Texts.Get("K_AccountRestored")));
    }

    [Fact]
    public void The_player_is_told_when_his_account_and_its_copy_are_lost()
    {
        using var account = new AccountGame();
        account.Service.Dispose();
        var folder = Path.GetFullPath(Storage.PathOf("../account"));
        foreach (var name in new[] { "accounts.db", "accounts.copy.db" })
            File.WriteAllText(Path.Combine(folder, name), new string('x', 9000));
        AccountGame.Facade.Reconnect();
        account.Game.Seconds(1);

        Assert.Equal(2, Directory.GetFiles(folder, "*.damaged.db").Length);
        Assert.Contains(Storage.PathOf("../account"), Sight.Describe().Replace("[-]", ""));
    }

    [Fact]
    public void Whoever_reads_the_title_data_or_the_player_hears_of_a_failure()
    {
        using var account = new AccountGame();
        var failures = 0;
        account.Service.Faults.IsAway = true;
        AccountGame.Facade.GetTitleData(data => { }, () => failures++);
        AccountGame.Player.FetchSkills(null, () => failures++);
        AccountGame.Player.FetchDailyCards(null, () => failures++);
        AccountGame.Player.FetchUserInventory(null, notifyGui: false, () => failures++);
        AccountGame.Player.FetchUserReadOnlyData(null, syncRelations: false, () => failures++);
        account.Game.Frames(2);

        Assert.Equal(5, failures);
    }
}
