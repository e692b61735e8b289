namespace Tests.Career;

public class SeasonTests
{
    [Fact]
    public void A_season_tells_in_order_what_happens_to_the_player()
    {
        using var career = CareerGame.Start();
        var season = CareerGame.Season;
        var heard = new List<string>();
        season.OnMatchSimulatedCallback += () => heard.Add("match");
        season.OnWeekFinishedCallback += () => heard.Add("week");
        season.OnMidSeasonCallback += () => heard.Add("middle");
        season.OnLeagueFinishedCallback += id => heard.Add($"league {season.CompeticionesTemporada[id].NameID}");
        season.OnCompetitionLostCallback += id => heard.Add("lost");
        season.OnCompetitionWonCallback += id => heard.Add("won");
        season.OnSeasonFinishedCallback += () => heard.Add("end");

        CareerGame.PlaySeason();

        Assert.Equal("end", heard[^1]);
        Assert.Single(heard, "end");
        Assert.Single(heard, "middle");
        Assert.Single(heard, "league 10");
        // The middle of the season comes after the week's last match and before the week's end.
        Assert.Equal(["match", "middle", "week"], heard.SkipWhile((_, i) => heard[i + 1] != "middle").Take(3));
        Assert.Equal(season.SemanasTotales, heard.Count(what => what == "week"));
        Assert.True(heard.Count(what => what == "match") >= heard.Count(what => what == "week"));
    }

    [Fact]
    public void The_newspaper_is_of_the_week_in_which_he_has_played()
    {
        using var career = CareerGame.Start();
        Assert.Equal(1, CareerGame.Season.WeekOfLastMatch);
        while (!CareerGame.Season.TemporadaJugadorFinalizada)
        {
            var week = CareerGame.Season.SemanaActualJugador;
            CareerGame.Play(1);
            Assert.Equal(week, CareerGame.Season.WeekOfLastMatch);
        }
    }

    [Fact]
    public void Ten_seasons_lose_no_club_and_keep_every_league_complete()
    {
        using var career = CareerGame.Start();
        var before = Leagues().ToDictionary(league => league.ID, league => league.EquiposCompeticion.ToHashSet());
        for (var i = 0; i < 10; i++)
        {
            CareerGame.PlaySeason();
            CareerGame.Season.PrepararSiguienteTemporada();
        }

        Assert.Equal(11, CareerGame.Season.AñoActual);
        Assert.Equal(before.Values.SelectMany(clubs => clubs).Order(), Leagues().SelectMany(league => league.EquiposCompeticion).Order());
        Assert.All(Leagues(), league =>
        {
            Assert.Equal(before[league.ID].Count, league.EquiposCompeticion.Count);
            // Promotion and relegation have done their work, and each club knows where it plays.
            Assert.False(before[league.ID].SetEquals(league.EquiposCompeticion));
            Assert.All(league.EquiposCompeticion, club => Assert.Same(league, CareerGame.World.Equipos[club].GetLeague()));
        });

        static IEnumerable<Liga> Leagues() => CareerGame.Season.CompeticionesTemporada.Values.OfType<Liga>();
    }

    /// <summary>Also with a match of the old club still to come in that week.</summary>
    [Theory]
    [InlineData(21)]
    [InlineData(24)]
    [InlineData(25)]
    [InlineData(26)]
    public void After_a_change_of_club_no_competition_stands_still(int matchdays)
    {
        using var career = CareerGame.Start();
        CareerGame.Play(matchdays);
        var firstDivision = CareerGame.Manager.GetFirstDivision()!;

        CareerGame.Manager.MidSeasonTransfer(firstDivision.EquiposCompeticion[0]);

        Assert.Same(firstDivision, CareerGame.Season.GetSiguienteCompeticionJugador() is Liga league ? league : firstDivision);
        CareerGame.PlaySeason();
        Assert.All(CareerGame.Season.CompeticionesVisibles,
            id => Assert.True(CareerGame.Season.CompeticionesTemporada[id].CompeticionFinalizada, $"competition {id}"));
    }

    /// <summary>His club is then already among the teams of the other league, while he still plays in a cup.</summary>
    [Fact]
    public void A_promoted_player_stays_in_his_league_until_the_season_is_over()
    {
        using var career = CareerGame.Start();
        var league = CareerGame.Season.CompeticionesTemporada.Values.OfType<Liga>().First(league => league.IsOfPlayer);
        var weeks = CareerGame.Season.CalendarioJugador.Keys.ToList();
        while (!league.CompeticionFinalizada) CareerGame.Play(1);
        var club = PlayerMNG.Instance.EquipoID;
        league.EquiposCompeticion.Remove(club);
        CareerGame.Manager.GetFirstDivision()!.AddWhenAbsent(club);

        Assert.True(league.IsOfPlayer);
        Assert.False(CareerGame.Season.IsOfAnotherClub);
        CareerGame.Season.MidSeasonTransfer();
        Assert.Subset(CareerGame.Season.CalendarioJugador.Keys.ToHashSet(), weeks.ToHashSet());
        Assert.Contains(league.ID, CareerGame.Season.CalendarioJugador[weeks[0]]);
    }

    [Fact]
    public void A_lost_place_in_the_calendar_is_found_again()
    {
        using var career = CareerGame.Start();
        CareerGame.Play(5);
        var season = CareerGame.Season;
        season.IndiceSiguienteCompeticionJugador = 7;

        Assert.NotNull(season.GetSiguienteEncuentroJugador());

        season.CalendarioJugador.Remove(season.SemanaActualJugador);
        Assert.NotNull(season.GetSiguienteCompeticionJugador());
        Assert.Equal(1, season.AñoActual);
        Assert.Contains(career.Lines("SUPPORT"), line => line.Contains("Indice siguiente competicion Jugador  =  </b>7"));
    }

    [Theory]
    [InlineData("GER")]
    [InlineData("BRA")]
    public void After_a_move_abroad_all_competitions_of_the_next_seasons_are_played(string country)
    {
        using var career = CareerGame.Start();
        CareerGame.PlaySeason();
        var world = CareerGame.World;
        world.LoadAllCSVData();
        var league = world.Competiciones.Values.OfType<Liga>().First(league => world.Equipos[league.NacionID].TLA == country);
        PlayerMNG.Instance.UpdateEquipo(league.EquiposCompeticion[0]);
        for (var seasons = 0; seasons < 2; seasons++)
        {
            CareerGame.Manager.StartNextSeason();
            CareerGame.PlaySeason();

            var season = CareerGame.Season;
            Assert.Empty(season.CompeticionesVisibles.FindAll(id => !season.CompeticionesTemporada[id].CompeticionFinalizada));
            Assert.Equal(league.EquiposCompeticion.Count, season.CompeticionesTemporada[league.ID].EquiposCompeticion.Count);
        }
    }
}
