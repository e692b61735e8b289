using Game.Testing;

namespace Tests.Career;

public class MatchDayTests
{
    const string Performance = "Container_Post_Level/Button_Continue", Earnings = "Container_Post_Earnings/Button_Continue";

    /// <summary>He skips before the experience, while it runs, behind the level's celebration, among the bars, and after them.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3.4f)]
    [InlineData(8)]
    [InlineData(11)]
    [InlineData(25)]
    public void A_match_brings_the_same_whenever_its_pages_are_skipped(float secondsWatched)
    {
        using var career = new CareerTry();
        var (player, relations, person) = (PlayerMNG.Instance, RelacionesMNG.Instance, new Person(career, seed: 1));
        MatchINFO.QA_SkipMatch(win: true);
        MatchINFO.Experience = player.getMaxExperience() + 3;
        var coins = player.getCoins + MatchINFO.GetCoinsTotal() + MatchINFO.GetCoinsTotalAgente();
        var (coach, fans) = (relations.getEntrenadorClub + MatchINFO.BossIncrement, relations.getFansClub + MatchINFO.FansIncrement);
        Menu_Production_LS.Instance.ShowPostMatch(true);
        person.Tap("Container_Post_Clasification/Button_Continue");

        var hasCelebrated = false;
        for (var start = Clock.Real; Clock.Real - start < secondsWatched; person.Pause(0.1f))
            if (person.Sees("Container_LevelUp/Panel_Level/Label_Continue")) person.TapAt();
            else hasCelebrated |= person.Sees("Container_LevelUp");
        person.Until("he reads the paper", () =>
        {
            person.TryTap(Performance, Earnings);
            hasCelebrated |= person.Sees("Container_LevelUp");
            return person.Sees("Container_Post_Newspaper");
        });

        Assert.True(hasCelebrated);
        Assert.Equal((2, 3, coins, coach, fans),
            (player.Level, player.CurExp, player.getCoins, relations.getEntrenadorClub, relations.getFansClub));
        AccountAgrees.Check(career);
    }

    [Fact]
    public void A_table_shows_its_stage_and_nothing_of_the_one_before()
    {
        using var career = new CareerTry();
        career.SkipMatchdays(6);
        var standings = Menu_Production_LS.Instance.PreMatchClasificationGUI.Object.All<CompetitionsDataGUI>().Single();
        var leagues = Life.Season.CompeticionesTemporada.Values.OfType<Liga>().ToList();
        var own = leagues.Single(league => league.JugadorParticipa());
        standings.ShowStage(leagues.First(league => league != own), needsPreviousFixture: true);
        standings.ShowStage(own, needsPreviousFixture: true);
        career.Game.Frames();

        var table = own.Clasificacion!.DatosClasificacion;
        var rows = standings.Find("ScrollView/Data_Format_League/Grid").Children;
        Assert.Equal(table.Select(team => $"{team.EquipoID}"), rows.Select(row => row.Name));
        Assert.Equal($"Matchday {table[0].PartidosJugados}", standings.Find<Label>("Label_Top_01").Text);
        Assert.Equal(table.Select(team => $"{team.GolesFavor - team.GolesContra}"), rows.Select(row => row.Find<Label>("Label_DG").Text));
        Assert.Equal(
            table.Select(team => Math.Sign(team.DiferenciaPosicion)),
            rows.Select(row => row.Find("Spr_Arrow_Green") is { Active: true } arrow ? (int)arrow.Scale.Y : 0));
        Assert.Equal((true, false), (rows[0].Find("Base_Square_Fill_03").Active, rows[rows.Count / 2].Find("Base_Square_Fill_03").Active));
        Assert.All(rows.Select(row => row.Find<Widget>("Spr_Arrow_Green")).Where(arrow => arrow.Active),
            arrow => Assert.Equal(Colors.GetColor(arrow.Scale.Y > 0 ? "#11AB18FF" : "#AB1111FF"), arrow.Tint!.Value.First));
    }

    [Fact]
    public void The_strengths_of_the_next_two_teams_are_written_wherever_their_labels_stand()
    {
        using var career = new CareerTry();
        var holder = new SceneObject("Strengths");
        var power = holder.Add(new SceneObject("Container_Header")).Add(new SceneObject("Container_Power"));
        var labels = new[] { "Left", "Right" }
            .Select(side => power.Add(new SceneObject($"Base_{side}")).Add(new Label { Name = $"Label_Power_{side}_Num" })).ToList();
        holder.Add<ContainerPreclasificationGUI>();
        Scenes.Active.Add(holder);

        var (fixture, teams) = (Life.Season.NextFixtureOrNone!, DataManager.Instance.Equipos);
        Assert.Equal([$"{teams[fixture.EquipoLocalID].Fuerza}", $"{teams[fixture.EquipoVisitanteID].Fuerza}"],
            labels.Select(label => ((Label)label).Text));
    }

    [Theory]
    [InlineData(0, 0, 2042, 1543)]
    [InlineData(80, 180, 4084, 0)]
    [InlineData(51.5f, -0.1f, 2041, 877)]
    public void A_place_on_the_globe_lands_on_its_pixel(float latitude, float longitude, float x, float y)
    {
        CoordinatesToPixels.Setup(-180, 180, -80, 80, 4084, 3086);
        Assert.InRange(Vector2.Distance(new(x, y), CoordinatesToPixels.MapProject(latitude, longitude)), 0, 1);
    }
}
