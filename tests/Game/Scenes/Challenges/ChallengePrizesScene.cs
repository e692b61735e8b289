namespace Tests.Visual;

/// <summary>Every kind of prize in an event's popup, in German, for a player whose level is too low.</summary>
sealed class ChallengePrizesScene : EventsScene
{
    protected override void Steps()
    {
        StartAtHome();
        Texts.Language = "German";
        foreach (var id in new[] { "SandAndStreet", "InkCup", "GrandPrix", "Masterclass", "WinterCup" })
        {
            WaitForEvent(id);
            if (id == "WinterCup") PicturesInBothShapes("four events");
            OpenEvent(id);
            Expect("Container_Challenge_LevelTooLow");
            Picture(id);
            if (id is "Masterclass" or "WinterCup") LookCloser(id);
            CloseEvent();
        }
    }

    void LookCloser(string id)
    {
        TapAndWait("Item_BootsTrainerAgent/Button_Info");
        PicturesInBothShapes($"{id} prize");
        TapAndWait("Panel_Card_Pack");
        Check("one tap closes it all", () => !Hub.ScreenOf<ChallengeRewardInfo>().Object.Active);
    }
}
