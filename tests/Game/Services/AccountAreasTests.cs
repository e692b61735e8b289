namespace Tests.Services;

/// <summary>The game changes what it shows at once, and the account follows. What is read back must be the same.</summary>
public class AccountAreasTests
{
    [Fact]
    public void A_match()
    {
        using var account = new AccountGame();
        var facade = AccountGame.Facade;
        var player = AccountGame.Player;
        player.UpdateEnergyPieces(-ZVValues.ENERGY_CONSUMPTION_PER_MATCH);
        facade.OnMatchStarted(3, 500, isTutorial: false);
        facade.OnPlayerGoal();
        facade.OnMatchFinished(result => player.Elo = result.CurrentElo);
        account.Game.Frames(2);
        // What the screens after the match credit.
        player.UpdateExperience(3, "Match", test: false);
        RelacionesMNG.Instance.IncrementarRelacion(RelacionesMNG.FANS, 2.4f, upload: true);
        player.UpdateCoins(65, notifyUpdaters: true);
        facade.CollectMatchCoins(65);
        account.NothingJumps();
        var energy = PlayerMNG.MaxEnergyPieces - BackEnd.TitleData.Whole("ENERGY_CONSUMPTION_PER_MATCH");
        Assert.StartsWith($"165 coins, 50 gems, {energy} energy, level 1 with 3 of 25", account.Shown);
        Assert.Equal((522, 52.4f), (player.Elo, RelacionesMNG.Instance.getValue(RelacionesMNG.FANS)));
    }

    [Fact]
    public void A_card_that_is_bought_and_raised_and_the_level_that_it_brings()
    {
        using var account = new AccountGame();
        var facade = AccountGame.Facade;
        var player = AccountGame.Player;
        facade.ProcessMessage(PlayfabManager.MESSAGE_ADD_COINS, 1000, player.FetchCurrencyStatus);
        player.FetchDailyCards(null);
        account.Game.Seconds(0.2f);
        var card = ShopMNG.Instance.GetComprableCards().Values.First(card => card.CardRarity == CardRarity.Common);
        facade.BuyCard(card.ID, 3, withGems: false, result => { });
        CardsManager.Instance.PurchaseCard(card.ID, 3);
        account.NothingJumps();

        player.UpdateCoins(-card.CoinsNeededForNextLevel, notifyUpdaters: true);
        player.UpdateExperience(CardsManager.Instance.GetExpUpgradeReward(card.CardRarity, card.CurrentLevel - 1), "", test: false);
        facade.UpgradeCard(card.ID, isTutorial: false, withGems: false, () => { });
        card.LevelUp();
        account.NothingJumps();
        Assert.Equal((2, 1), (card.CurrentLevel, card.CurrentCards));

        // The next purchase costs more, in the game and on the account.
        Assert.Equal(40, card.Price);
    }

    [Fact]
    public void A_purchase_that_is_refused_is_taken_back()
    {
        using var account = new AccountGame();
        AccountGame.Player.UpdateCoins(-100, notifyUpdaters: true);
        AccountGame.Player.UpdateEnergyPieces(4);
        var hasFailed = false;
        AccountGame.Facade.BuyEnergy("Nonsense", withGems: false, result => Assert.Fail("nothing was bought"), () => hasFailed = true);
        Assert.StartsWith("100 coins, 50 gems, 20 energy", account.Shown);
        Assert.True(hasFailed);
    }

    [Fact]
    public void A_restart_of_the_game()
    {
        using var account = new AccountGame();
        AccountGame.Facade.OpenFreeBox("SmallBox1", box =>
        {
            foreach (var item in box!.Contents!.CommonItems!)
                AccountGame.Facade.ConsumeBoxCard(CardsManager.Instance.GetCardByID(item.ItemId)!, () => { });
        });
        account.Game.Seconds(0.2f);
        account.ReadAgain();
        var before = account.Shown;
        Assert.Contains("Agent_Common_01", before);

        Scenes.LoadAlone("Global_Persistant");
        account.Game.Frames(2);
        AccountGame.Facade.Login(null);
        account.Game.Frames(2);
        account.ReadAgain();
        Assert.Equal(before, account.Shown);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_a_match_has_earned_is_booked_once_though_the_question_or_its_answer_is_lost(bool isAnswerLost)
    {
        using var account = new AccountGame();
        var faults = account.Service.Faults;
        AccountGame.Facade.OnMatchSimulated(0, 0, 0, 0, 0, 500, 500, consumeEnergy: false, result => { });
        account.Game.Frames(2);
        faults.LosesAnswers = isAnswerLost;
        faults.IsAway = !isAnswerLost;
        AccountGame.Player.UpdateExperience(3, "Match", test: false);
        AccountGame.Facade.CollectMatchCoins(65);
        account.Game.Until(() => !AccountGame.Facade.LoggedIn, atMostSeconds: 30);

        faults.LosesAnswers = faults.IsAway = false;
        AccountGame.Facade.Reconnect();
        Assert.StartsWith("165 coins, 50 gems, 20 energy, level 1 with 3 of 25", account.Shown);
        account.NothingJumps();
    }

    [Fact]
    public void A_defence_card_has_its_strength()
    {
        using var account = new AccountGame();
        var card = CardsManager.Instance.GetCardByID("Tactic_Defense_Zona")!;
        InventoryManager.Instance.ObtainCard(card, 1);
        InventoryManager.Instance.EquipCard(card.ID, notify: false, save: false, syncWithPlayfab: false, onSuccess: null);

        Assert.InRange(InventoryManager.Instance.GetDefenseTacticTotalPower(), card.GetTotalCurrentSkills(), int.MaxValue);
    }
}
