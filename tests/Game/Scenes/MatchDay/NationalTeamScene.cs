using Game.Testing;

namespace Tests.Visual;

/// <summary>A player who was called up plays for his country: all pages of the day, and what his records say of it.</summary>
sealed class NationalTeamScene : MatchDayScene
{
    static Temporada Season => CompetitionManager.Instance.TemporadaActual;
    static (float, float, float) ClubRelations => (Relations.getEntrenadorClub, Relations.getEquipoClub, Relations.getFansClub);
    static RelacionesMNG Relations => RelacionesMNG.Instance;

    protected override void Steps()
    {
        StartAtHome();
        SkipToHisCountrysMatch();
        var groupsID = Season.NextCompetitionOrNone!.ID;
        PicturesInBothShapes("home");
        TapAndWait("Container_Resp/Button_Social");
        Picture("social");
        TapAndWait("Container_Resp/Button_Home");
        GoToTable();
        Expect("Spain");
        Picture("table");
        TapAndWait("Container_Pre_Clasification/Button_Continue");
        Picture("map");

        var (club, coach) = (ClubRelations, Relations.getEntrenadorSeleccion);
        PlayOnPaper(atFinalWhistle: () => MatchINFO.PlayerScore = 10);
        Expect("Spain");
        Picture("result");
        Tap("Container_Post_Clasification/Button_Continue");
        Until("the page is complete", () => PostMatchGUI.wantToContinue, atMostSeconds: 20);
        Picture("performance");
        Check("his club feels as before", () => ClubRelations == club);
        Check("his country's coach has an opinion", () => Relations.getEntrenadorSeleccion == coach + MatchINFO.BossIncrement);
        Tap("Container_Post_Level/Button_Continue");
        Until("the coins are counted", () => PostMatchGUI.earningsAnimationFinished);
        Picture("earnings");
        Tap("Container_Post_Earnings/Button_Continue");
        Seconds(1.5f);
        Picture("newspaper");
        Tap("Container_Post_Newspaper/Button_Continue");
        Expect("Container_NextMatch/Button_Play");
        AccountAgrees.Check(Career);
        Career.Restart(isKilled: true);
        Check("he is still in the squad", () => Player.ConvocadoSeleccion);
        LookBack(groupsID);
    }

    /// <summary>In German, where his country is not called as the career's files have it.</summary>
    void LookBack(int groupsID)
    {
        Texts.Language = "German";
        var club = DataManager.Instance.Equipos[Player.EquipoID].Nombre;
        Career.SkipMatchdays(100);
        CompetitionManager.Instance.AddPlayerAward(PlayerAward.POTY_National);
        CompetitionManager.Instance.AddPlayerAward(PlayerAward.POTY_Club);
        Hub.ShowEndCompetitionGUI(groupsID, swWin: false);
        Seconds(1.5f);
        Expect("Spanien");
        Picture("end of the group");
        TapAndWait("Container_EndCompetition/Button_Continue");
        Picture("review");
        Tap("Container_ReviewCompetition/Button_Continue");
        Seconds(3.5f);
        Expect("Container_POTY_NationalTeam/Container_Award");
        Picture("awards");

        SeasonChange.Begin();
        Career.Restart();
        Texts.Language = "German";
        var person = new Person(Career, seed: 1);
        person.Until("he is at Home", () => Life.IsOnHome(person));
        Tap("Button_Career");
        Seconds(1);
        TapAndWait("Tab_Profile");
        Expect("Spanien");
        Picture("teams");
        TapAndWait("Data_Profile/Button_Next");
        Expect("Spanien");
        Picture("seasons");
        var teams = OwnTrophies.All().SelectMany(trophy => trophy.Wins).ToDictionary(win => win.Competition, win => win.Team);
        Check("each award names the side that gave it", () => teams[TrophyShelf.NameOf(PlayerAward.POTY_National)] == "Spanien"
            && teams[TrophyShelf.NameOf(PlayerAward.POTY_Club)] == club);
    }

    void SkipToHisCountrysMatch()
    {
        Player.Elo = (int)ZVValues.NATIONAL_CONVOCATED_ELOMIN + 1;
        ProgressionMNG.Instance.CheckNationalTeam();
        while (Season.AñoActual < 5 && !MatchINFO.CurrentCompetition!.IsCompeticionSelecciones())
        {
            if (Season.TemporadaJugadorFinalizada) SeasonChange.Begin();
            Career.SkipMatchdays(1);
        }
        Career.Restart();
        // He is told of his league's end and of the call-up first.
        var person = new Person(Career, seed: 1);
        person.Until("he is at Home", () => Life.IsOnHome(person)
            || person.TryTap("Container_EndCompetition/Button_Continue", "Container_ReviewCompetition/Button_Continue") && false);
        Seconds(1);
    }
}
