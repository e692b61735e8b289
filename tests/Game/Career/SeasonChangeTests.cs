using Game.Testing;

namespace Tests.Career;

/// <summary>From the closing screens of a season into the next one.</summary>
public sealed class SeasonChangeTests : IDisposable
{
    const string Continue = "Container_PlayerAwardSeason/Button_Continue", Result = "Container_EndCompetition/Button_Continue",
        Review = "Container_ReviewCompetition/Button_Continue";
    const float SilentDecibels = -60;

    readonly CareerTry career = new();
    readonly Person person;
    readonly int usualCap = ZVValues.MAX_BASE_RELATION;

    static Temporada Season => CompetitionManager.Instance.TemporadaActual;
    static Menu_Production_LS Hub => Menu_Production_LS.Instance;

    public SeasonChangeTests()
    {
        person = new(career, seed: 1);
        career.SkipMatchdays(int.MaxValue);
        Hub.DeactivateMainNavPanel();
    }

    public void Dispose()
    {
        ZVValues.MAX_BASE_RELATION = usualCap;
        career.Dispose();
    }

    /// <summary>With this rating a youngster whose club was not among the last is the young player of the year, and nothing else.</summary>
    static void EarnYoungAward()
    {
        var world = DataManager.Instance;
        world.CurrentSeasonStats = new() { Matches = 10, CumulativeScore = 85 };
        world.SeasonsHistory[1] = [.. world.SeasonsHistory[1].Select(entry => entry with { CompetitionResult = 5 })];
        world.SavePlayerCareerStats();
        world.SaveSeasonHistoryJson();
        CompetitionManager.Instance.SaveDataDirect();
    }

    void Decline()
    {
        Hub.ShowSeasonAwards();
        DeclineAfterAwards();
    }

    void DeclineAfterAwards()
    {
        person.Pause(4);
        person.Tap(Continue);
        person.Pause(1);
        Assert.True(person.TryTap("Button_Cancel"));
    }

    /// <summary>All that is said to him until he is left in peace on Home.</summary>
    HashSet<string> ListenUntilHome()
    {
        HashSet<string> heard = [];
        person.Until("he is at Home", () =>
        {
            heard.UnionWith(person.View.OfType<Label>().Select(label => label.Text));
            return Life.IsOnHome(person);
        });
        return heard;
    }

    [Theory]
    [InlineData(0.5f, false)]
    [InlineData(1.1f, true)]
    [InlineData(5f, true)]
    public void A_kill_at_any_moment_leaves_one_new_season_and_each_award_once(float secondsAfterDeclining, bool hasBegun)
    {
        EarnYoungAward();
        var club = PlayerMNG.Instance.EquipoID;
        Decline();
        person.Pause(secondsAfterDeclining);
        career.Restart(isKilled: true);
        career.Restart(isKilled: true);
        Assert.Equal(hasBegun ? 2 : 1, Season.AñoActual);
        if (!hasBegun) DeclineAfterAwards();
        person.Until("he is at Home", () => Life.IsOnHome(person));
        Assert.Equal((2, club), (Season.AñoActual, PlayerMNG.Instance.EquipoID));
        Assert.Equal([PlayerAward.POTY_Young], DataManager.Instance.PlayerAwards[1]);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Closing_the_game_at_the_end_of_a_season_neither_loses_nor_doubles_a_call_up(bool hasSeenAwards)
    {
        Flatter();
        if (hasSeenAwards) Hub.ShowSeasonAwards();
        career.Settle();
        career.Close();
        career.Launch();
        career.Game.Until(() =>
        {
            Flatter();
            return person.Reaches(Continue) || person.TryTap(Result, Review) && false;
        }, atMostSeconds: 60);
        career.Settle();
        career.Restart();
        Assert.Equal((true, 50), (PlayerMNG.Instance.ConvocadoSeleccion, RelacionesMNG.Instance.getEntrenadorSeleccion));

        // Sets the rating again and again, because each reading of the account brings back a beginner's.
        static void Flatter() => PlayerMNG.InstanceOrNone?.Elo = (int)ZVValues.NATIONAL_CONVOCATED_ELOMIN + 1;
    }

    [Fact]
    public void Whoever_closes_the_game_on_the_last_pages_of_a_season_misses_none()
    {
        career.Restart();
        person.Tap(Result);
        career.Restart(isKilled: true);
        person.Tap(Result);
        person.Tap(Review);
        person.Until("he sees the awards", () => person.Reaches(Continue));
        career.Restart();
        Assert.True(person.Reaches(Continue));
    }

    [Fact]
    public void A_season_whose_last_match_ended_no_competition_still_has_its_awards()
    {
        ProgressionMNG.Instance.LastMatchCompetitionEnd = -1;
        Assert.True(PostMatchGUI.ShowEndedCompetition());
        person.Pause(1);
        Assert.True(person.Reaches(Continue));
    }

    [Fact]
    public void A_competition_of_nations_is_told_from_the_side_of_his_country()
    {
        PlayerMNG.Instance.ConvocadoSeleccion = true;
        while (Season.AñoActual < 3)
        {
            SeasonChange.Begin();
            career.SkipMatchdays(int.MaxValue);
        }
        var groups = Season.CompeticionesVisibles.Select(id => Season.CompeticionesTemporada[id]).OfType<FaseGrupos>()
            .First(phase => phase.IsCompeticionSelecciones() && phase.CompeticionFinalizada && phase.JugadorParticipa());
        Hub.ShowEndCompetitionGUI(groups.ID, swWin: false);
        ExpectCountryIn("Label_Txt_01");
        person.Tap("Container_EndCompetition/Button_Continue");
        ExpectCountryIn("Label_Club_User");
        person.Tap("Button_Competition");
        ExpectCountryIn("Label_Team");
        Hub.ScreenOf<CompetitionsGUI>().OnButtonCalendarPostMatch();
        ExpectCountryIn("Label_Team_01");

        void ExpectCountryIn(string label)
        {
            person.Pause(1);
            Assert.Contains("Spain", person.Find(label).OfType<Label>().Select(found => found.Text));
        }
    }

    [Fact]
    public void A_trophy_sounds_when_its_turn_has_come()
    {
        EarnYoungAward();
        PlayerSettings.Music = false;
        using var tape = new Tape();
        person.Pause(5);
        Hub.ShowSeasonAwards();
        person.Pause(1.1f);
        Assert.InRange(tape.DecibelsOfLast(1.1f), float.NegativeInfinity, SilentDecibels);
        person.Pause(0.4f);
        Assert.InRange(tape.DecibelsOfLast(0.4f), SilentDecibels, 0);
    }

    [Theory]
    [InlineData(85, "K_RelationshipWithTeamDecreased")]
    [InlineData(80, "K_RelationshipWithTeamImproved")]
    [InlineData(60, null)]
    public void His_team_has_a_word_to_say_when_he_stays(float relationship, string? key)
    {
        // In the game only luxury lifts a relationship above the cap.
        ZVValues.MAX_BASE_RELATION = 100;
        var relations = RelacionesMNG.Instance;
        relations.IncrementarRelacion(RelacionesMNG.TEAM, relationship - relations.getEquipoClub, upload: true);
        Decline();
        var heard = ListenUntilHome();
        string[] words = ["K_RelationshipWithTeamDecreased", "K_RelationshipWithTeamImproved", "K_NotSummonedNationalTeam"];
        Assert.Equal(key, words.SingleOrDefault(word => heard.Contains(Texts.Get(word))));
    }

    [Theory]
    [InlineData(-1, true, "K_SummonedNationalTeam")]
    [InlineData(1, true, null)]
    [InlineData(1, false, "K_NotSummonedNationalTeam")]
    public void He_hears_of_his_national_team_when_it_has_changed_its_mind(int known, bool isCalledUp, string? key)
    {
        Settings.Set(PlayerPrefKeys.NATIONAL_TEAM_SUMMONED, known);
        ProgressionMNG.Instance.ForceNationalTeam = isCalledUp;
        Decline();
        var heard = ListenUntilHome();
        string[] words = ["K_SummonedNationalTeam", "K_NotSummonedNationalTeam"];
        Assert.Equal(key, words.SingleOrDefault(word => heard.Contains(Texts.Get(word))));
        Assert.Equal(isCalledUp ? 1 : -1, Settings.Get(PlayerPrefKeys.NATIONAL_TEAM_SUMMONED, 0));
    }
}
