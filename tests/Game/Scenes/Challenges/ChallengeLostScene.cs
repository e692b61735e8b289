using Game.Testing;

namespace Tests.Visual;

/// <summary>An event that is lost, and entered again for coins that he has to fill up with gems.</summary>
sealed class ChallengeLostScene : EventsScene
{
    protected override void Steps()
    {
        StartWithLevel();
        OpenEvents();
        OpenEvent("OpenCup");
        TapAndWait("Button_PlayFree");
        Seconds(1);
        TapAndWait("Container_Button_Off");
        Check("another event only tells about itself", () => Hub.ScreenOf<ChallengePopupInfo>().Object.All<Button>()
            .All(button => !button.IsShown || !button.Name.StartsWith("Button_Play", StringComparison.Ordinal)));
        CloseEvent();

        Step("he loses twice");
        PlayStage(wins: false);
        PlayStage(wins: false);
        Seconds(4);
        Check("two markers show", () => Navigation.Object.All<Widget>().Count(part => part is { Name: "Icon_Error", IsShown: true }) == 2);
        Picture("lost");
        TapAndWait("Close event");
        Check("it counts as lost", () => State.ChallengeHistorical.Find("OpenCup") is { NumLoses: 1, NumWin: 0 });

        Step("he lacks ten coins for another try");
        Career.Give(coins: 490 - Player.getCoins);
        var gems = Player.getGems;
        OpenEvent("OpenCup");
        TapAndWait("Button_PlayEvent");
        Picture("missing coins");
        var person = new Person(Career, seed: 1);
        person.TryTap(person.ButtonsInReach().First(button => button.Name is not ("Button_Close" or "Button_Cancel")));
        Seconds(1);
        Check("they cost a gem", () => State.IsPlayerInscribedInChallenge && Player.getCoins == 0 && Player.getGems == gems - 1);
        AccountAgrees.Check(Career);
    }
}
