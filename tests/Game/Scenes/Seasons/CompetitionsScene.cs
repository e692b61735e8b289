using Game.Testing;

namespace Tests.Visual;

/// <summary>The browser of competitions, in the middle of a third season.</summary>
sealed class CompetitionsScene : MatchDayScene
{
    const string Pages = "Container_Info_Competition/", Fixtures = Pages + "Data_Fixtures/", Standings = Pages + "Data_Competitions/";
    const string Groups = Standings + "Container_Group_Header/", Seasons = "Container_Select_Competitions/ScrollView/Table";
    const string Stages = "Container_Select_Stage/ScrollView/Container_Stages/Table";

    static Temporada Season => CompetitionManager.Instance.TemporadaActual;
    static CompetitionsGUI Browser => Hub.ScreenOf<CompetitionsGUI>();
    static IEnumerable<CompeticionBase> Started => Season.CompeticionesVisibles.Select(id => Season.CompeticionesTemporada[id])
        .Where(stage => stage.CompeticionComenzada);

    static T In<T>(string path) where T : class => Browser.Find<T>("Panel_Competitions/" + path);
    static string Text(string path) => In<Label>(path).Text;
    static List<Widget> Rows(string path) => [.. In<Widget>(path).Parts];
    static bool CanTurn(string pair, bool back, bool on) =>
        (In<Button>(pair + "Prev").Enabled, In<Button>(pair + "Next").Enabled) == (back, on);

    Person person = null!;

    protected override void Steps()
    {
        StartAtHome();
        person = new(Career, seed: 1);
        for (var i = 0; i < 2; i++)
        {
            Career.SkipMatchdays(100);
            SeasonChange.Begin();
        }
        Career.SkipMatchdays(22);
        var history = DataManager.Instance.SeasonsHistory[2];
        history[^1] = history[^1] with { CompetitionWon = true };

        TapAndWait("Button_Competitions");
        ShowSeasons();
        ShowLeague();
        ShowGroups();
        ShowCup();
        ShowCalendar();
        ShowHistory(history[^1]);
        TapAndWait("Panel_Competitions/Button_Close");
        Check("he is back at Home", () => Life.IsOnHome(person));
    }

    void Open(Widget row)
    {
        person.Tap((Button)row);
        Seconds(0.6f);
    }

    void ShowSeasons()
    {
        var ranks = Rows(Seasons)[0].Find("Table").Children.Select(row => row.Name).ToList();
        Check("his own competitions come first", () => ranks[0] == "1" && ranks[^1] != "1" && ranks.SequenceEqual(ranks.Order()));
        Check("the seasons stand newest first", () =>
            Rows(Seasons).Select(block => block.Find<Label>("Label_Season").Text).SequenceEqual(["Season 3", "Season 2", "Season 1"]));
        PicturesInBothShapes("seasons");
    }

    void ShowLeague()
    {
        var league = Started.OfType<Liga>().Single(league => league.JugadorParticipa());
        Open(Rows(Seasons)[0].Find<Widget>("Table").Parts.Single(row => row.Find<Label>("Label_Cup").Text == league.CupName));
        Check("the divisions stand in order", () => Rows(Stages).Select(row => row.Name).SequenceEqual(["1", "2", "3"]));
        PicturesInBothShapes("divisions");
        Open(Rows(Stages).Single(row => row.Find<Label>("Label_State").Text == CompetitionTexts.Place(league.PlayersPosition)));
        PicturesInBothShapes("league");
        TapAndWait(Pages + "Tab_Statistics");
        PicturesInBothShapes("statistics");
        TapAndWait(Pages + "Tab_Fixtures");
        Check("both ways are open", () => CanTurn(Fixtures + "Button_Top_", true, true));
        Tap(Fixtures + "Button_Top_Prev");
        PicturesInBothShapes("league fixtures");
        for (var day = league.JornadaActual - 1; day < league.JornadasTotales; day++) Tap(Fixtures + "Button_Top_Next");
        In<CompetitionsFixturesGUI>(Pages + "Data_Fixtures").FillLeagueFixtures(league, league.JornadasTotales + 1);
        Check("the last matchday is the end", () =>
            CanTurn(Fixtures + "Button_Top_", true, false) && Text(Fixtures + "Label_Top_01") == $"Matchday {league.JornadasTotales}");
        TapAndWait(Pages + "Button_Back");
        TapAndWait("Container_Select_Stage/Button_Back");
    }

    void ShowGroups()
    {
        var phase = Started.OfType<FaseGrupos>().First(phase => phase.NumeroGrupos > 2 && !phase.IsCompeticionSelecciones());
        Browser.OnButtonStage(phase.ID);
        Seconds(0.5f);
        Check("a stranger sees the first group and has no figures", () =>
            CanTurn(Groups + "Button_", false, true) && !In<Button>(Pages + "Tab_Statistics").Enabled);
        PicturesInBothShapes("group");
        for (var group = 1; group < phase.NumeroGrupos; group++) Tap(Groups + "Button_Next");
        Check("the last group is the end", () =>
            CanTurn(Groups + "Button_", true, false) && Text(Groups + "Label_Top_02") == $"Group {phase.NumeroGrupos}");
        TapAndWait(Pages + "Tab_Fixtures");
        PicturesInBothShapes("group fixtures");
        TapAndWait(Pages + "Button_Back");
        Check("with no list of stages behind him he is back at the seasons", () => In<Widget>(Seasons).IsShown);
    }

    void ShowCup()
    {
        var rounds = Started.OfType<FaseEliminatoria>().Where(round => round.TipoCompeticion == TipoCompeticion.FaseEliminatoriaNacional);
        var latest = rounds.First(round => !round.CompeticionFinalizada && round.GetPreviousPhase() != -1);
        Browser.OnButtonCompetition(latest.NameID);
        Seconds(0.5f);
        Check("a cup lists each stage once", () => Rows(Stages).Count == CompetitionsGUI.CalculateStagesCount(latest.NameID));
        Check("each has the code of its country",
            () => Rows(Stages).All(row => row.Find<Label>("Label_Cup_Code").Text == DataManager.Instance.Equipos[latest.NacionID].TLA));
        PicturesInBothShapes("cup stages");
        Open(Rows(Stages).First(row => row.Find<Label>("Label_Stage").Text == latest.StageName));
        PicturesInBothShapes("knock-out");
        TapAndWait(Pages + "Tab_Fixtures");
        Check("a round that is not drawn cannot be turned to", () => CanTurn(Fixtures + "Button_Top_", true, false));
        TapAndWait(Fixtures + "Button_Top_Prev");
        Check("the round before leads back", () => In<Button>(Fixtures + "Button_Top_Next").Enabled);
        PicturesInBothShapes("knock-out fixtures");
        TapAndWait(Pages + "Button_Back");
        TapAndWait("Container_Select_Stage/Button_Back");

        Browser.OnButtonStage(Started.OfType<FaseEliminatoria>().First(round => round.FormatoPartidos == FormatoPartidos.IdaVuelta).ID);
        TapAndWait(Pages + "Tab_Fixtures");
        Check("ties of two legs have their own list", () => In<Widget>(Fixtures + "ScrollView/Data_Format_FirstSecond").IsShown
            && !In<Widget>(Fixtures + "ScrollView/Data_Format_Qualifying").IsShown);
        PicturesInBothShapes("two legs");
        TapAndWait(Pages + "Button_Back");
    }

    void ShowCalendar()
    {
        var league = Started.OfType<Liga>().Single(league => league.JugadorParticipa());
        var matches = league.Calendario!.GetEncuentrosEquipo(Player.EquipoID);
        var (home, away) = (matches.First(match => match.PlayerIsLocal()), matches.First(match => !match.PlayerIsLocal()));
        (home.GolesLocal, home.GolesVisitante, away.GolesLocal, away.GolesVisitante) = (0, 1, 0, 1);
        TapAndWait("Container_Calendar/Button_Calendar");
        Seconds(1);
        Check("0 - 1 is lost at home and won away", () => Has(home, PlayerCalendar.Lost) && Has(away, PlayerCalendar.Won));
        Check("the next match is marked", () => Has(Season.NextFixtureOrNone!, PlayerCalendar.Next));
        Check("and in view", () => LinesOf(Season.NextFixtureOrNone!).Any(line => line.ScreenArea.Height > 0));
        Check("the season has its years", () => Text("Container_Calendar/ScrollView/Table/Label_Season") == "Season 2021/2022");
        PicturesInBothShapes("calendar");
        TapAndWait("Container_Calendar/Button_Back");

        static bool Has(Encuentro match, string color) =>
            LinesOf(match).Any(line => line.Find<Widget>("Base_Square_Fill_02").Ground == Colors.GetColor(color));

        static IEnumerable<Widget> LinesOf(Encuentro match) =>
            from week in Rows("Container_Calendar/ScrollView/Table").Skip(1)
            from row in week.Find("Grid").Children
            let line = row.Find<Widget>("Competition_Row_Match")
            where line.Find<Label>("Label_Team_01").Text == DataManager.Instance.Equipos[match.EquipoLocalID].ShownName
                && line.Find<Label>("Label_Team_02").Text == DataManager.Instance.Equipos[match.EquipoVisitanteID].ShownName
            select line;
    }

    void ShowHistory(CompetitionHistory won)
    {
        Texts.Language = "German";
        DataManager.Instance.Equipos[Player.EquipoID].Nombre = "Real Club Deportivo Santa Esperanza";
        Browser.EnableGUI();
        Seconds(0.3f);
        Picture("seasons german");
        var row = Rows(Seasons)[1].Find<Widget>("Table").Parts.Last();
        row.AboveOrNone<Scroll>()!.CenterOn(row, smooth: false);
        PicturesInBothShapes("history german");
        Open(row);
        const string review = "Container_ReviewCompetition/Grid_Review/";
        Check("a past competition opens its review", () => Text(review + "Container_Row_Club/Label_Club_User") == won.TeamName
            && Text(review + "Container_Row_Position/Label_Position_User") == Texts.Get("K_Champion"));
        PicturesInBothShapes("review german");
        TapAndWait("Container_ReviewCompetition/Button_Back");
        Browser.OnButtonStage(Started.OfType<Liga>().Single(league => league.JugadorParticipa()).ID);
        Seconds(0.3f);
        PicturesInBothShapes("long name german");
        Texts.Language = "English";
    }
}
