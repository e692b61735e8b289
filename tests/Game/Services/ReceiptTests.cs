namespace Tests.Services;

public class ReceiptTests
{
    static PlayfabManager Facade => AccountGame.Facade;

    static void WinAMatch(Action<ZVMatchResult> onRated)
    {
        Facade.OnMatchStarted(3, 500, isTutorial: false);
        Facade.OnPlayerGoal();
        Facade.OnMatchFinished(onRated);
        Facade.CollectMatchCoins(70);
    }

    static T Answer<T>(AccountGame account, Action<Action<T>> ask) where T : class
    {
        T? answer = null;
        ask(given => answer = given);
        account.Game.Until(() => answer is not null);
        return answer!;
    }

    static ZVCurrencyStatusResult Wallet(AccountGame account) =>
        Answer<ZVCurrencyStatusResult>(account, take => Facade.GetCurrencyStatus(take));

    static void Mend(AccountGame account)
    {
        account.Game.Until(() => !Facade.LoggedIn, atMostSeconds: 30);
        (account.Service.Faults.Error, account.Service.Faults.LosesAnswers) = (0, false);
        Facade.Reconnect();
        account.Game.Seconds(0.2f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(ServiceError.Unavailable)]
    [InlineData(ServiceError.DiskRefuses)]
    public void What_is_earned_during_an_outage_arrives_once(int error)
    {
        using var account = new AccountGame();
        var coins = Wallet(account).Coins;
        (account.Service.Faults.Error, account.Service.Faults.LosesAnswers) = (error, error == 0);
        var ratings = new List<int>();
        WinAMatch(result => ratings.Add(result.CurrentElo));
        Facade.ProcessMessage(PlayfabManager.MESSAGE_ADD_COINS, 5, () => { });
        Facade.UpdateRelationsData("Fans", 7, PlayfabManager.OpType.ADD);
        Facade.UpdateRelationsData("Fans", 1, PlayfabManager.OpType.ADD);
        Facade.AddSponsor();
        Mend(account);

        Assert.Equal([522], ratings);
        Assert.Equal(coins + 75, Wallet(account).Coins);
        var data = Answer<Dictionary<string, string>>(account, take => Facade.GetReadOnlyUserData(take, () => { }));
        Assert.Equal("1", data["SponsorsAmount"]);
        Assert.Contains("\"Fans\":58", data["Relations"]);
    }

    [Fact]
    public void A_win_that_could_not_be_reported_arrives_after_the_next_start()
    {
        using var account = new AccountGame();
        var coins = Wallet(account).Coins;
        account.Service.Faults.IsAway = true;
        WinAMatch(result => { });
        account.Game.Frames(2);

        Scenes.Unload("Global_Persistant");
        account.Game.Frames();
        account.Service.Faults.IsAway = false;
        account.Game.Load("Global_Persistant");
        Facade.Login(null);
        account.Game.Frames(3);

        Assert.Equal(coins + 70, Wallet(account).Coins);
        Assert.Empty(Directory.GetFiles(Storage.Folder, "Bookings*"));
    }

    [Fact]
    public void A_paying_call_that_is_tried_again_after_a_lost_answer_is_done_once()
    {
        const int Price = 6;
        using var account = new AccountGame();
        WinAMatch(result => { });
        var gems = Wallet(account).Gems;
        account.Service.Faults.LosesAnswers = true;
        Facade.UnlockSlot(0, Price, () => Assert.Fail("there was no answer"));
        Mend(account);

        var isDone = false;
        Facade.UnlockSlot(0, Price, () => isDone = true);
        Assert.Equal(gems - Price, Wallet(account).Gems);
        Assert.True(isDone);

        // This call is a new request and no retry, so it is refused: the box is ready already.
        Facade.UnlockSlot(0, Price, () => Assert.Fail("it was taken for another try"));
        Assert.Equal(gems - Price, Wallet(account).Gems);
    }

    [Fact]
    public void A_drink_whose_answer_was_lost_is_paid_once_however_late_the_player_connects_again()
    {
        using var account = new AccountGame();
        Facade.ProcessMessage(PlayfabManager.MESSAGE_ADD_GEMS, 500, () => { });
        var gems = Wallet(account).Gems;
        account.Service.Faults.LosesAnswers = true;
        ShopHelper.Instance.SendEnergyPurchase("DrinkSkill", withGems: false);
        account.Game.Until(() => !Facade.LoggedIn, atMostSeconds: 30);
        account.Game.Frame(seconds: 3600);
        Mend(account);

        Assert.Equal(gems - ShopMNG.Instance.GetEnergyItems()["DrinkSkill"].Price, Wallet(account).Gems);
    }

    [Fact]
    public void A_drinks_point_can_be_given_while_an_earlier_purchase_has_no_answer_yet()
    {
        using var account = new AccountGame();
        Facade.ProcessMessage(PlayfabManager.MESSAGE_ADD_GEMS, 500, () => { });
        account.Game.Frames(2);
        account.Service.Faults.LosesAnswers = true;
        Facade.BuyCoins("30Coins", sold => { });
        account.Game.Frames(2);
        account.Service.Faults.LosesAnswers = false;

        ShopHelper.Instance.SendEnergyPurchase("DrinkSkill", withGems: false);
        var skills = Answer<ZVSkills>(account, take =>
            Facade.IncreaseSkillByDrink(SCTypes.TrainingType.Potencia, take, () => Assert.Fail("the account knows of no point")));
        Assert.Equal(21, skills.Power!.Level);
    }

    [Fact]
    public void Two_drinks_whose_answers_were_lost_are_paid_once_each()
    {
        using var account = new AccountGame();
        Facade.ProcessMessage(PlayfabManager.MESSAGE_ADD_GEMS, 500, () => { });
        var gems = Wallet(account).Gems;
        account.Service.Faults.LosesAnswers = true;
        for (var drink = 0; drink < 2; drink++) ShopHelper.Instance.SendEnergyPurchase("DrinkSkill", withGems: false);
        Mend(account);
        Assert.Equal(gems - 2 * ShopMNG.Instance.GetEnergyItems()["DrinkSkill"].Price, Wallet(account).Gems);
    }
}
