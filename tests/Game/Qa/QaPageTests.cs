using Game.Testing;

namespace Tests.Qa;

public class QaPageTests
{
    static Temporada Season => CompetitionManager.Instance.TemporadaActual;

    [Fact]
    public void Cards_boxes_and_levels_are_on_the_account_after_a_restart()
    {
        using var career = new CareerTry();
        RewardsPanel.StartOpenFreeBox();
        career.Game.Seconds(2);
        career.Restart();
        Assert.False(RewardsMNG.Instance.QuickReward);
        var before = CardsManager.Instance.CardsDictionary.Keys.ToDictionary(id => id, InventoryManager.Instance.GetTotalAmountOfCard);
        var level = PlayerMNG.Instance.Level;

        new QA_Inventory { Amount = 3 }.TodasLasCartas();
        new QA_Gacha().ResetRegalos();
        career.Settle();
        AssertAllThere();
        new QA_Progression().LevelUp();
        career.Settle();
        career.Restart();
        AssertAllThere();
        Assert.Equal(level + 1, PlayerMNG.Instance.Level);

        void AssertAllThere()
        {
            Assert.All(before, card => Assert.Equal(card.Value + 3, InventoryManager.Instance.GetTotalAmountOfCard(card.Key)));
            Assert.True(RewardsMNG.Instance.QuickReward);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_season_is_simulated_no_further_than_its_last_week(bool byWeek)
    {
        using var career = new CareerTry();
        if (byWeek) new QA_Progression { WeekToGo = 999 }.GoToWeek();
        else new QA_Progression().FinishSeason();
        var week = Season.SemanaActualJugador;
        Assert.InRange(week, 30, Season.CalendarioJugador.Keys.Last());
        career.Restart();
        Assert.Equal(week, Season.SemanaActualJugador);
    }

    [Theory]
    [InlineData(SROptions.Simulation.Empatar, 2, 2)]
    [InlineData(SROptions.Simulation.Perder, 1, 2)]
    [InlineData(SROptions.Simulation.Simular, null, null)]
    public void A_simulated_result_stands_in_the_season_at_home_and_away(SROptions.Simulation kind, int? own, int? rival)
    {
        using var career = new CareerTry();
        var options = new SROptions { SimulationType = kind };
        HashSet<bool> venues = [];
        while (venues.Count < 2)
        {
            var (fixture, energy) = (Season.NextFixtureOrNone!, PlayerMNG.Instance.getEnergyPieces());
            var isAtHome = fixture.PlayerIsLocal();
            venues.Add(isAtHome);

            options.SimulateMatch();
            var goals = (own ?? MatchINFO.GetPlayerTeamGoals(), rival ?? MatchINFO.GetRivalTeamGoals());
            career.Game.Until(() => !CareerTry.IsAtHome);
            career.WaitForHome();

            Assert.Equal(goals, isAtHome ? (fixture.GolesLocal, fixture.GolesVisitante) : (fixture.GolesVisitante, fixture.GolesLocal));
            Assert.Equal(energy - ZVValues.ENERGY_CONSUMPTION_PER_MATCH, PlayerMNG.Instance.getEnergyPieces());
        }
    }

    [Fact]
    public void The_quality_page_sets_a_quality_and_sets_it_again_when_auto_goes_off()
    {
        using var career = new CareerTry();
        var (page, usual) = (new QA_Quality(), QualitySystem.Instance.CurrentQuality);
        var other = usual == QualitySystem.Quality.Low ? QualitySystem.Quality.High : QualitySystem.Quality.Low;
        page.QaQuality = other;
        page.AutoQuality = true;
        Assert.Equal(usual, QualitySystem.Instance.CurrentQuality);
        page.AutoQuality = false;
        Assert.Equal(other, QualitySystem.Instance.CurrentQuality);
    }

    [Fact]
    public void Every_button_of_the_pages_can_be_pressed()
    {
        using var career = new CareerTry();
        SROptionsBase[] pages = [new QA_Inventory(), new QA_Skills(), new QA_Gacha(), new QA_Quality(), new QA_Progression()];
        foreach (var option in pages.SelectMany(ConsoleOption.AllOf).Where(option => option.IsButton))
        {
            career.Settle();
            option.Press();
        }
        // The last action of the page deletes the profile.
        Assert.Empty(Directory.GetDirectories(Storage.Folder));
    }

    [Fact]
    public void The_recorder_counts_from_snapshot_to_snapshot_and_survives_a_file_that_cannot_be_written()
    {
        using var career = new CareerTry();
        var (recorder, player) = (TestingDataMNG.Instance, PlayerMNG.Instance);
        player.UpdateCoins(999, notifyUpdaters: false);
        recorder.CaptureDataSnapshot();
        recorder.CaptureData = true;
        player.UpdateCoins(-300, notifyUpdaters: false);
        player.UpdateCoins(150, notifyUpdaters: false);
        ZVGameManager.Instance.ConfigureNextMatch();
        MatchINFO.QA_SkipDraw();
        recorder.CaptureDataSnapshot();
        recorder.CaptureDataSnapshot();

        var lines = Storage.ReadText("datos.csv")!.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        Assert.Equal([25, 25, 25], lines.Select(line => line.Count(letter => letter == ',')));
        Assert.StartsWith("MonedasIngresadas,MonedasGastadas,", lines[0]);
        Assert.Matches("^150,300,.*,0,0,1,2,2,$", lines[1]);
        Assert.Matches("^0,0,.*,0,0,2,2,2,$", lines[2]);

        File.Delete(Storage.PathOf("datos.csv"));
        Directory.CreateDirectory(Storage.PathOf("datos.csv"));
        recorder.CaptureDataSnapshot();
        Assert.Equal(3, recorder.CapturedData.Count);
    }
}
