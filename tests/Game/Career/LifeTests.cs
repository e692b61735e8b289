using Game.Testing;

namespace Tests.Career;

/// <summary>The tireless player fails by himself when he is stuck, when the game logs an error, or when game and account differ.</summary>
public class LifeTests
{
    [Fact]
    public void A_matchday_with_its_plays_goes_through_the_real_screens()
    {
        using var life = new Life(seed: 3, isOnPaper: false);
        life.LiveMatchday();
        Assert.Equal(1, DataManager.Instance.ClubCareerStats.Matches);
    }

    [Fact]
    public void A_whole_season_on_paper_goes_through_the_real_screens()
    {
        using var life = new Life(seed: 3, isOnPaper: true);
        life.LiveSeason();
        Assert.InRange(DataManager.Instance.ClubCareerStats.Matches, 20, life.Person.Matchdays);
    }

    [Theory]
    [InlineData(nameof(Wildness))]
    [InlineData(nameof(Restarts))]
    [InlineData(nameof(BadService))]
    public void A_career_gets_into_its_next_season_in_spite_of(string kind)
    {
        using var life = new Life(seed: 4, isOnPaper: true);
        Trouble trouble = kind switch
        {
            nameof(Wildness) => new Wildness(),
            nameof(Restarts) => new Restarts(meanSecondsBetween: 30),
            _ => new BadService(),
        };
        life.Troubles.Add(trouble);
        life.SkipToSeasonEnd();
        life.LiveSeason();
        while (trouble.Count < 10) life.LiveMatchday();
    }

    [Fact]
    public void The_auditor_notices_every_kind_of_gain_or_cost_that_is_booked_twice()
    {
        using var career = new CareerTry();
        var (auditor, account, player) = (new Auditor(career), PlayfabManager.Instance, PlayerMNG.Instance);
        career.Give(coins: 1000, gems: 500, energy: -20);
        account.BuyEnergy("DrinkLightning", withGems: false, result => { });
        career.Settle();
        auditor.CloseBooks();
        var card = ShopMNG.Instance.GetComprableCards().Values.First();

        Payout.Coins(7);
        account.CollectMatchCoins(7);
        player.UpdateGems(-1);
        for (var i = 0; i < 2; i++) account.PayForRetry(() => { });
        Payout.Energy(2);
        account.RewardedVideoEnergy(() => { });
        player.UpdateExperience(3, nameof(LifeTests), test: false);
        account.GrantExperience(3, () => { });
        RelacionesMNG.Instance.IncrementarRelacionPorMensaje(RelacionesMNG.FANS, 5);
        account.UpdateRelationsData(RelacionesMNG.PlayfabFans, 5, PlayfabManager.OpType.ADD);
        account.BuyCard(card.ID, 1, withGems: false, result => { });
        SkillsMNG.Instance.IncreaseSkillByDrink(SCTypes.TrainingType.Lucha);
        account.IncreaseSkillByDrink(SCTypes.TrainingType.Lucha, skills => { });
        career.Settle();

        var complaint = Assert.Throws<InvalidOperationException>(auditor.CloseBooks).Message;
        Assert.All(["Coins", "Gems", "Energy", "Experience", "Relationship fans", "Skill Fight", $"CardCopies {card.ID}"],
            kind => Assert.Contains($"booked twice: {kind} ", complaint));
    }

    [Fact]
    public void Changes_of_relationships_that_wait_in_their_queue_outlive_a_kill_in_their_order()
    {
        using var career = new CareerTry();
        var relations = RelacionesMNG.Instance;
        relations.IncrementarRelacionPorMensaje(RelacionesMNG.SPONSORS, 10);
        relations.IncrementarRelacionPorMensaje(RelacionesMNG.COACH, 7);
        relations.SetRelationshipsOnTeamChange(coach: 60);
        relations.IncrementarRelacionPorMensaje(RelacionesMNG.TEAM, 3);
        career.Kill();
        career.Launch();
        career.WaitForHome();
        Assert.Equal([10, 60, 53], new[] { RelacionesMNG.SPONSORS, RelacionesMNG.COACH, RelacionesMNG.TEAM }
            .Select(RelacionesMNG.Instance.getValue));
    }

    [Fact]
    public void A_change_from_his_old_club_does_not_land_on_the_relationships_of_his_new_one()
    {
        using var career = new CareerTry();
        var relations = RelacionesMNG.Instance;
        relations.IncrementarRelacionPorMensaje(RelacionesMNG.FANS, 4);
        relations.IncrementarRelacionPorMensaje(RelacionesMNG.COACH, 7);
        relations.SetRelationshipsOnTeamChange(coach: 60);
        AccountAgrees.Check(career);
    }

    [Fact]
    public void What_was_earned_in_the_last_frame_before_a_kill_arrives_once()
    {
        using var career = new CareerTry();
        var coins = PlayerMNG.Instance.getCoins;
        Payout.Coins(70);
        career.Kill();
        career.Launch();
        career.WaitForHome();
        Assert.Equal(coins + 70, PlayerMNG.Instance.getCoins);

        career.Faults.LosesAnswers = true;
        Payout.Coins(5);
        career.Settle();
        career.Restart(isKilled: true);
        Assert.Equal(coins + 75, PlayerMNG.Instance.getCoins);
    }

    [Fact]
    public void What_was_earned_while_the_service_was_broken_arrives_after_a_retry()
    {
        using var career = new CareerTry();
        var coins = PlayerMNG.Instance.getCoins;
        career.Faults.Error = ServiceError.Broken;
        Payout.Coins(70);
        career.Game.Until(() => ZVPopUpMNG.Instance.NoConnectionPopUp);
        career.Faults.Error = 0;
        new Person(career, seed: 1).Until("he is connected", () => PlayfabManager.Instance.LoggedIn);
        career.Restart();
        Assert.Equal(coins + 70, PlayerMNG.Instance.getCoins);
    }

    [Fact]
    public void A_career_that_was_killed_during_its_reset_does_not_come_back()
    {
        using var career = new CareerTry();
        career.Close();
        Settings.Set(ProfileReset.UnderWay, 1);
        career.Launch();
        career.Game.Until(() => TutorialManager.Instance.OnTutorialMatch);
        Assert.Empty(ProfileManager.Instance.Profiles);
    }
}
