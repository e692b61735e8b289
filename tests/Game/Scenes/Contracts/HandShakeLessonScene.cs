using Game.Testing;

namespace Tests.Visual;

/// <summary>The first negotiation: who rushes is sent back three times, and the fourth handshake counts.</summary>
sealed class HandShakeLessonScene : MatchDayScene
{
    const int HalfWay = 490;

    protected override void Steps()
    {
        StartAtHome();
        Career.RaiseToLevel(3);
        // Marks the guide's part as done, so that only the lesson at the table is shown.
        Settings.Set(PlayerPrefKeys.NEGOTIATION_TUTORIAL, 1);
        Hub.ScreenOf<CareerGUI>().OnRenewContractTutorial();
        Seconds(1);
        PicturesInBothShapes("first balloon");
        HoldStill();
        Expect(Texts.Get("K_HandShake_Tuto03"));
        Seconds(0.5f);
        TapAndWait(Texts.Get("K_Ok"));
        for (var failures = 0; failures < 2; failures++)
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
        for (var y = 820; y >= HalfWay; y -= 10) Reach(y);
        WaitForHand();
        Expect("Container_Base/Button_Accept");
        Seconds(0.5f);
        TapAndWait("Container_Base/Button_Accept");
        Check("the fourth handshake counts, and has cost no try", () => Haggler.Running is null && Player.NegotiationRetriesRemaining == 3);
    }

    /// <summary>As the first balloon asks. The other hand takes his only when he has had the time to read the second.</summary>
    void HoldStill()
    {
        for (var y = 820; y >= HalfWay; y -= 10) Reach(y);
        Expect(Texts.Get("K_HandShake_Tuto02"));
        for (var frame = 0; frame < 240; frame++) Reach(HalfWay);
        Check("he can read the second balloon", () => Haggler.Running!.IsOpen);
        Picture("second balloon is new");
        WaitForHand();
    }

    static void WaitForHand()
    {
        while (Haggler.Running!.IsOpen) Reach(HalfWay);
        Touches.Set(0, default, isDown: false);
    }

    static void Reach(float y)
    {
        Touches.Set(0, new(365, y), isDown: true);
        Running.Frames();
    }

    static void Rush()
    {
        Running.Swipe(new(365, 820), new(365, 10), seconds: 0.15f);
        Running.Seconds(0.2f);
    }
}
