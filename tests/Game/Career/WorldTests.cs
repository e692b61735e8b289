using Game.App.Saves;

namespace Tests.Career;

public sealed class WorldTests : IDisposable
{
    readonly CareerGame career = new();

    public void Dispose() => career.Dispose();

    static DataManager World => CareerGame.World;

    /// <summary>Hands over a changed copy of a table, and returns its place.</summary>
    static string Changed(string table, Func<string, string> change)
    {
        Storage.WriteText(table, change(File.ReadAllText(Content.PathOf(table))));
        return Storage.PathOf(table);
    }

    [Fact]
    public void A_bad_row_is_reported_with_its_line_and_the_others_count()
    {
        var clubs = World.Equipos.Count;
        World.ClubsCSV = Changed(World.ClubsCSV, text => text.Insert(text.IndexOf('\n') + 1, "\n99999,Half a row,HAR,fifty\r\n"));
        var faults = new List<string>();
        World.LoadAllCSVData(faults.Add);

        Assert.StartsWith($"{World.ClubsCSV}:3: ", Assert.Single(faults));
        Assert.Equal(clubs, World.Equipos.Count);
    }

    [Theory]
    [InlineData(nameof(DataManager.ClubsCSV))]
    [InlineData(nameof(DataManager.ClubsChallengesCVS))]
    [InlineData(nameof(DataManager.NationsCSV))]
    [InlineData(nameof(DataManager.CompetitionsCSV))]
    [InlineData(nameof(DataManager.PromotionPlacesCSV))]
    public void With_a_table_that_is_garbled_and_cut_the_seasons_still_come_to_their_end(string name)
    {
        var table = typeof(DataManager).GetProperty(name)!;
        CareerGame.SignUp();
        table.SetValue(World, Changed((string)table.GetValue(World)!, text =>
            string.Concat(text[..^20].Select((letter, at) => at % (text.Length / 7) == 100 ? (char)(letter ^ 0x40) : letter))));
        var faults = new List<string>();
        World.LoadAllCSVData(faults.Add);
        CareerGame.Manager.CreateTemporada();
        CareerGame.PlaySeason();
        CareerGame.Manager.StartNextSeason();
        CareerGame.PlaySeason();

        Assert.NotEmpty(faults);
        Assert.Equal(2, CareerGame.Season.AñoActual);
    }

    [Theory]
    [InlineData(TipoCompeticion.FaseEliminatoriaNacional, "Copa Nacional, España")]
    [InlineData(TipoCompeticion.FaseEliminatoriaInternacionalClubs, "Corona de Europa")]
    public void A_competition_is_called_by_its_country_also_in_his_history(TipoCompeticion kind, string name)
    {
        Texts.Language = "Spanish";
        var cup = World.Competiciones.Values.First(cup => cup.TipoCompeticion == kind
            && name.StartsWith(cup.CupName, StringComparison.Ordinal)
            && (kind != TipoCompeticion.FaseEliminatoriaNacional || cup.NacionID == CareerGame.Spain));
        var past = new CompetitionHistory { CompetitionID = cup.ID, CompetitionNameID = cup.NameID, CompetitionType = kind };

        Assert.Equal((name, name), (cup.NameAndCountry, past.ShownName));
    }

    [Fact]
    public void The_teams_database_gives_back_what_the_tables_say()
    {
        var database = World.Object.Add<TeamsDB>();
        var club = World.FindTeamsByNation(CareerGame.Spain)[0];
        var country = World.Equipos[CareerGame.Spain];
        club.CompeticionesID = country.CompeticionesID = [];

        Assert.Equal($"{JsonSerializer.SerializeEquipo(club)}", $"{JsonSerializer.SerializeEquipo(database.GetClub(club.ID)!)}");
        Assert.Equal($"{JsonSerializer.SerializeEquipo(country)}", $"{JsonSerializer.SerializeEquipo(database.GetNation(country.ID)!)}");
        Assert.Null(database.GetClub(country.ID));
    }

    [Fact]
    public void A_league_spans_its_tier_and_equal_teams_stand_in_its_middle()
    {
        CareerGame.SignUp();
        var league = World.Equipos[PlayerMNG.Instance.EquipoID].GetLeague()!;
        var elo = DifficultyMNG.Instance.EloHelper;
        var tier = elo.GetCompetitionTier(league);
        var ratings = league.EquiposCompeticion.Select(club => elo.GetTeamELO(club, league.ID));
        Assert.Equal((tier.MinELO, tier.MaxELO), (ratings.Min(), ratings.Max()));

        foreach (var club in league.EquiposCompeticion) World.Equipos[club].Fuerza = 50;
        Assert.Equal([(tier.MinELO + tier.MaxELO) / 2], ratings.Distinct());
    }

    [Fact]
    public void The_stronger_side_mostly_wins_and_no_side_scores_more_than_six()
    {
        var scores = Enumerable.Range(0, 2000).Select(_ => DifficultyMNG.Instance.CalculateResult(0.8f, 0.4f)).ToList();

        // The home side has the upper hand in three matches of four, and still wins 15 % of the others.
        Assert.InRange(scores.Count(score => score.IsHomeWin()), 1510, 1640);
        Assert.All(scores, score => Assert.InRange(Math.Max(score.HomeGoals, score.AwayGoals), 1, 6));
    }
}
