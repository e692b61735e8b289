using Game.Testing;
using Tests.Online;

namespace Tests.Visual;

/// <summary>From the last match of a season over the result, the review and the awards into the next one.</summary>
sealed class SeasonEndScene : MatchDayScene
{
    const string Result = "Container_EndCompetition/", Review = "Container_ReviewCompetition/", Awards = "Container_PlayerAwardSeason/";

    static Temporada Season => CompetitionManager.Instance.TemporadaActual;
    static SceneObject Panel => Hub.ScreenOf<EndCompetitionGUI>().Find("Panel_EndCompeSeason");

    static string Text(string path) => Panel.Find<Label>(path).Text;
    static bool IsMoving(string award) =>
        Panel.Find($"{Awards}Grid_Awards/Container_POTY_{award}").All<Tween>().Any(tween => tween.IsPlaying);

    protected override void Steps()
    {
        StartAtHome();
        Career.SkipMatchdays(100);
        Hub.DeactivateMainNavPanel();
        var league = Season.CompeticionesTemporada.Values.OfType<Liga>().Single(league => league.JugadorParticipa());
        var cup = Season.CompeticionesTemporada.Values.OfType<FaseEliminatoria>()
            .Where(round => round.CompeticionFinalizada && round.TipoCompeticion == TipoCompeticion.FaseEliminatoriaNacional).ToList();
        ShowCupRounds(final: cup.First(round => round.EquiposClasificados.Count == 1),
            earlier: cup.First(round => round.EquiposClasificados.Count > 1));
        ShowLeague(league);
        ShowReview();
        ShowAwards();
        Stay();
    }

    void ShowCupRounds(FaseEliminatoria final, FaseEliminatoria earlier)
    {
        Step("the rounds of a cup");
        earlier.EquiposClasificados[0] = Player.EquipoID;
        Hub.ShowEndCompetitionGUI(earlier.ID, swWin: true);
        Check("an earlier round is come through", () => Text(Result + "Container_Award/Label_Txt_02") == Texts.Get("K_Qualified"));
        (final.EquiposClasificados[0], final.EquiposEliminados[0]) = (earlier.EquiposClasificados[1], Player.EquipoID);
        Hub.ShowEndCompetitionGUI(final.ID, swWin: false);
        Seconds(1);
        Check("a lost final has no glory and leads nowhere", () =>
            Text(Result + "Container_Award/Label_Txt_02") == Texts.Get("K_Eliminated")
            && !Panel.Find(Result + "Container_Award/Container_Winner").Active && !Panel.Find(Result + "Container_PositionInfo").Active);
        PicturesInBothShapes("out");
        (final.EquiposClasificados[0], final.EquiposEliminados[0]) = (final.EquiposEliminados[0], final.EquiposClasificados[0]);
        Hub.ShowEndCompetitionGUI(final.ID, swWin: true);
        Seconds(0.8f);
        Check("the final's winners are champions", () => Text(Result + "Container_Award/Label_Txt_02") == Texts.Get("K_Champion"));
        Check("without a social network there is nothing to share", () => !Panel.Find(Result + "Button_ShareFacebook").Active);
        PicturesInBothShapes("champions");
    }

    void ShowLeague(Liga league)
    {
        Step("a league that he has won");
        var table = league.Clasificacion!.DatosClasificacion;
        var own = table.FindIndex(row => row.EquipoID == Player.EquipoID);
        (table[0], table[own]) = (table[own], table[0]);
        Use(PretendedNetwork.Connect());
        Hub.ShowEndCompetitionGUI(league.ID, swWin: false);
        Seconds(2.5f);
        Check("he is first and goes up", () => Text(Result + "Container_Award/Label_Txt_02") == "1st"
            && Panel.Find(Result + "Container_Award/Container_Winner").Active && Panel.Find(Result + "Container_PositionInfo").Active);
        PicturesInBothShapes("promoted");
        var coins = Player.getCoins;
        TapAndWait(Result + "Button_ShareFacebook");
        Check("sharing tells of the place and pays once", () => EndCompetitionFacebookData.Title.EndsWith(" 1st")
            && Player.getCoins == coins + ZVValues.FACEBOOK_SHARE_REWARD && !Panel.Find(Result + "Button_ShareFacebook").Active);
        AccountAgrees.Check(Career);
        var figures = Season.CompetitionGroups[league.NameID].Statistics;
        (figures.Matches, figures.StartingMatches, figures.SubstituteMatches, figures.Goals) = (34, 3, 2, 7);
        (figures.BestGoal, figures.BestPass, figures.CumulativeScore) = (30, 48, 37.5f);
    }

    void ShowReview()
    {
        PlayerSettings.Metres = false;
        TapAndWait(Result + "Button_Continue");
        Check("the review counts the matches that he played", () =>
            Text(Review + "Grid_Review/Container_Row_Matches/Label_Matches_Num") == "5"
            && Text(Review + "Grid_Review/Container_Row_BestGoal/Label_BestGoal_Num") == "33 yd"
            && Text(Review + "Grid_Review/Container_Row_AverageScore/Label_AverageScore_Num") == "7.50");
        PicturesInBothShapes("review");
        TapAndWait(Review + "Button_Competition");
        Expect("Container_Info_Competition/Tab_Fixtures");
        TapAndWait("Panel_Competitions/Button_Close");
    }

    void ShowAwards()
    {
        CompetitionManager.Instance.AddPlayerAward(PlayerAward.POTY_Club);
        CompetitionManager.Instance.AddPlayerAward(PlayerAward.POTY_Young);
        CompetitionManager.Instance.AddPlayerAward(PlayerAward.POTY_League);
        Player.Elo = (int)ZVValues.NATIONAL_CONVOCATED_ELOMIN + 1;
        Tap(Review + "Button_Continue");
        string[] order = ["Club", "Young", "League", "World", "NationalTeam"];
        foreach (var (i, award) in order.Index())
        {
            Running.Tap(Window.Size * new Vector2(0.5f, 0.05f));
            Check($"a tap finishes {award}", () => order.Where(IsMoving).SequenceEqual(order[(i + 1)..]));
        }
        Seconds(1.5f);
        PicturesInBothShapes("awards");
        Texts.Language = "German";
        Seconds(0.2f);
        PicturesInBothShapes("awards german");
        Resize(960, 720);
        Picture("awards 4 to 3");
        Resize(540, 960);
        Texts.Language = "English";

        Career.Settle();
        Career.Restart();
        Expect(Awards + "Button_Continue");
        Seconds(4);
        PicturesInBothShapes("closed and opened again");
    }

    void Stay()
    {
        TapAndWait(Awards + "Button_Continue");
        Picture("question");
        Tap("Button_Cancel");
        Expect(Texts.Get("K_SummonedNationalTeam"));
        Seconds(1.5f);
        PicturesInBothShapes("called up");
        var person = new Person(Career, seed: 1);
        person.Until("he is at Home", () => Life.IsOnHome(person));
        Check("one new season has begun", () => Season.AñoActual == 2);
    }
}
