using Game.Testing;

namespace Tests.Visual;

/// <summary>At a season's end he picks a club abroad, haggles until its coach has had enough, and signs.</summary>
sealed class TransferScene : MatchDayScene
{
    const string Negotiate = "Base_Negotiate/Button_Negotiate",
        Offer = "Panel_EndCompeSeason/Container_NewContract", Coach = $"{Offer}/Container_Social_Coach";

    static Contract Signed => ProgressionMNG.Instance.Contract;
    static Temporada Season => CompetitionManager.Instance.TemporadaActual;
    static TransferGUI Screen => Hub.ScreenOf<TransferGUI>();
    static int OfferedSalary => int.Parse(Screen.Find<Label>($"{Offer}/Data_Earnings/Base_Row_Salary/Label_Salary_Num").Text);
    static int CoachBar => Screen.Find<CoachRelationProgressBarUpdater>(Coach).FakeCoachValue;

    protected override void Steps()
    {
        StartAtHome();
        Career.RaiseToLevel(8);
        Career.SkipMatchdays(200);
        ProgressionMNG.Instance.LastMatchCompetitionEnd = -1;
        var (before, home) = (Signed.CurrentTerms, ((Equipo)DataManager.Instance.Equipos[Player.EquipoID]).NacionID);
        Hub.ShowTransferGUI(swMidSeason: false);
        Seconds(1);
        var abroad = Screen.Object.All<ButtonNation>().Where(row => row.NationID != home)
            .MinBy(row => Math.Abs(row.Object.Position.X - 540))!;
        Running.Tap(Sight.WayTo(abroad.Get<Button>())!.Value);
        Seconds(1);
        var club = Screen.Object.All<ButtonClub>().First().ID;
        PicturesInBothShapes("before the choice");
        TapAndWait("TransferClubRow");
        PicturesInBothShapes("clubs");
        TapAndWait("Container_Transfer/Button_Accept");
        PicturesInBothShapes("offer");

        Check("the coach's bar shows what he will think of him",
            () => Screen.Find<Label>($"{Coach}/Progress_Bar/Label_Num").Text.StartsWith($"{CoachBar}"));
        var offered = OfferedSalary;
        Learn();
        Check("the first try is free and has raised the offer", () => CoachBar == 50 && OfferedSalary > offered);
        Check("nothing counts before he signs", () => Signed.CurrentTerms == before);
        PicturesInBothShapes("another try costs");
        TapAndWait("Container_NewContract/Button_Back");
        TapAndWait("Container_Transfer/Button_Accept");
        foreach (var left in new[] { 40, 30, 20 })
        {
            Haggle();
            Check($"the coach is at {left}", () => CoachBar == left);
        }
        TapAndWait(Negotiate);
        Expect(Texts.Get("K_YouHaveMaxSalary"));
        TapAndWait("Button_Accept_Centered");
        Check("to have asked once costs nothing", () => CoachBar == 20);
        Picture("negotiated");

        var agreed = OfferedSalary;
        Tap("Container_NewContract/Button_Continue");
        Expect("Container_Post_Newspaper/Button_Continue");
        Seconds(3);
        Check("the paper has a story",
            () => Hub.Object.All<Label>().Any(label => label is { Name: "Label_News", IsShown: true, Text: not "" }));
        Picture("newspaper");
        TapAndWait("Container_Post_Newspaper/Button_Continue");
        Check("the next season begins abroad, on the agreed terms", () => Season.AñoActual == 2 && Player.EquipoID == club
            && ((Equipo)DataManager.Instance.Equipos[club]).NacionID != home && Signed.CurrentSalary == agreed);
        Check("his next match is the new club's", () => Season.NextFixtureOrNone!.Has(club));
        Check("the coach remembers", () => RelacionesMNG.Instance.getRelacionByName(RelacionesMNG.COACH) == 20);
    }

    /// <summary>The first handshake of his career, without the guide: who rushes tries again.</summary>
    void Learn()
    {
        Tap(Negotiate);
        Expect("Arm_User/Balloon_HandShakeGame_01");
        Seconds(0.4f);
        PicturesInBothShapes("lesson");
        Running.Swipe(new(365, 820), new(365, 10), seconds: 0.15f);
        Expect(Texts.Get("K_HandShake_Tuto03"));
        Seconds(0.5f);
        TapAndWait(Texts.Get("K_Ok"));
        Haggler.Play(Running, greed: 0.2f);
        Until("the table is gone", () => Haggler.Running is null);
        Seconds(0.3f);
    }

    void Haggle()
    {
        Tap(Negotiate);
        Until("the hands move", () => Haggler.Running is not null);
        Seconds(0.4f);
        Haggler.Play(Running, greed: 0.2f);
        Until("the table is gone", () => Haggler.Running is null);
        Seconds(0.3f);
    }
}
