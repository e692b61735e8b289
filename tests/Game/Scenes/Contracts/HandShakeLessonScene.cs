using Game.Testing;

namespace Tests.Visual;

/// <summary>The first negotiation: who rushes is sent back three times, and the fourth handshake counts.</summary>
sealed class HandShakeLessonScene : MatchDayScene
{
    protected override void Steps()
    {
        StartAtHome();
        Career.RaiseToLevel(3);
        // Marks the guide's part as done, so that only the lesson at the table is shown.
        Settings.Set(PlayerPrefKeys.NEGOTIATION_TUTORIAL, 1);
        Hub.ScreenOf<CareerGUI>().OnRenewContractTutorial();
        Seconds(1);
        PicturesInBothShapes("first balloon");
        for (var failures = 0; failures < 3; failures++)
        {
            Rush();
            Expect(Texts.Get("K_HandShake_Tuto03"));
            Seconds(0.5f);
            TapAndWait(Texts.Get("K_Ok"));
            Check("he tries again", () => Haggler.Running!.IsOpen);
        }
        Seconds(30);
        Check("there is no clock", () => Haggler.Running!.IsOpen);
        Picture("second balloon");
        Rush();
        Expect("Container_Base/Button_Accept");
        Seconds(0.5f);
        TapAndWait("Container_Base/Button_Accept");
        Check("the fourth handshake counts, and has cost no try", () => Haggler.Running is null && Player.NegotiationRetriesRemaining == 3);
    }

    static void Rush()
    {
        Running.Swipe(new(365, 820), new(365, 10), seconds: 0.15f);
        Running.Seconds(0.2f);
    }
}
