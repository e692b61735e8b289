namespace Tests.Visual;

/// <summary>Play brings one message, and a coach who has given up on the player sends him past the match.</summary>
sealed class UnhappyCoachScene : MatchDayScene
{
    const string PlayKey = "Container_NextMatch/Button_Play", Ok = "Button_Accept_Centered";

    protected override void Steps()
    {
        StartAtHome();
        RelacionesMNG.Instance.IncrementarRelacion(RelacionesMNG.COACH, -45, upload: true);
        TapAndWait(PlayKey);
        Expect(Texts.Get("K_Advice"));
        Picture("tip over the table");
        TapAndWait(Ok);
        TapAndWait("Panel_PreMatch/Button_Back");
        TapAndWait(PlayKey);
        Check("there is no second message", () => !ZVPopUpMNG.Instance.ThereIsAnActivePopup);

        TapAndWait("Container_Pre_Clasification/Button_Continue");
        TapAndWait(Ok);
        Expect("Container_Post_Clasification/Button_Continue");
        Check("the matchday is over", () => CompetitionManager.Instance.TemporadaActual.PartidosAcumulados == 1);
    }
}
