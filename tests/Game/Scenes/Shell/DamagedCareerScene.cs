namespace Tests.Visual;

/// <summary>A damaged career holds the player for ten seconds. Then he learns that there is no copy, and the game restarts.</summary>
sealed class DamagedCareerScene : MenuScene
{
    protected override void Steps()
    {
        StartAtHome();
        PlayerMNG.Instance.CorruptedData = true;
        Hub.ShowMainNavPanel();
        TapAndWait("Button_Accept_Centered");
        Expect(Texts.Get("K_CorruptedData"));
        PlayerMNG.Instance.CorruptedData = false;
        Until("a copy ends the wait", () => !ZVPopUpMNG.Instance.ThereIsAnActivePopup, atMostSeconds: 1);

        PlayerMNG.Instance.CorruptedData = true;
        Hub.ShowMainNavPanel();
        Seconds(9);
        Expect(Texts.Get("K_CorruptedData"));
        Expect(Texts.Get("K_NoBackup"));
        Seconds(0.5f);
        var before = ZVGameManager.Instance;
        Tap("Button_Accept_Centered");
        Until("the game restarts", () => before.IsDestroyed);
    }
}
