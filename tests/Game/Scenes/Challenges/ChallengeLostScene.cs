using Game.Testing;

namespace Tests.Visual;

/// <summary>An event that is lost, what can go wrong before he is in again, and coins that he fills up with gems.</summary>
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
        Expect(Texts.Get("K_Challenge_InAnother"));
        PicturesInBothShapes("another event");
        CloseEvent();

        Step("he loses twice");
        PlayStage(wins: false);
        PlayStage(wins: false);
        Seconds(4);
        Check("two markers show", () => Navigation.Object.All<Widget>().Count(part => part is { Name: "Icon_Error", IsShown: true }) == 2);
        Picture("lost");
        TapAndWait("Close event");
        Check("it counts as lost", () => State.ChallengeHistorical.Find("OpenCup") is { NumLoses: 1, NumWin: 0 });

        Career.Give(coins: 140 - Player.getCoins);
        TapTwice();
        LoseConnection();
        LackGems();

        Step("he lacks ten coins for another try");
        Career.Give(gems: 5);
        var gems = Player.getGems;
        OpenEvent("OpenCup");
        TapAndWait("Button_PlayEvent");
        Picture("missing coins");
        Agree();
        Check("they cost a gem", () => State.IsPlayerInscribedInChallenge && Player.getCoins == 0 && Player.getGems == gems - 1);
        AccountAgrees.Check(Career);
    }

    void TapTwice()
    {
        Step("he taps twice in a row, on a list that was built twice");
        var list = Hub.ScreenOf<ChallengeGUIPopup>();
        list.Reflesh();
        list.Reflesh();
        Seconds(1);
        Check("each event has one row", () => list.Find("Panel_Events/Container_Scroll_Events/ScrollView/Table").Children.Count
            == State.ListChallengesData.Count);
        foreach (var data in State.ListChallengesData.Take(2))
        {
            list.OpenInfoEventPopUp(data);
            Seconds(0.2f);
        }
        list.ClosePopUp();
        Seconds(1);
        Check("only the first tap has acted", () =>
            Scenes.Root.All<ChallengePopupInfo>().Single().ChallengeData == State.ListChallengesData[0]
            && ChallengeInfoState.IsInChallengeMatch);
        CloseEvent();
    }

    void LoseConnection()
    {
        Step("the connection is lost");
        Career.Faults.IsAway = true;
        OpenEvent("OpenCup");
        Expect(Texts.Get("K_NoInternetEvent"));
        Picture("no connection");
        Career.Faults.IsAway = false;
        Seconds(4);
    }

    void LackGems()
    {
        Step("he has no gem for the missing coins");
        Career.Give(gems: -Player.getGems);
        OpenEvent("OpenCup");
        TapAndWait("Button_PlayEvent");
        Agree();
        Expect(Texts.Get("K_NotEnoughGemsGet"));
        Picture("short of gems");
        Agree();
        Check("nothing is paid", () => !State.IsPlayerInscribedInChallenge && Player.getCoins == 140);
        CloseEvent();
    }

    void Agree()
    {
        var person = new Person(Career, seed: 1);
        person.TryTap(person.ButtonsInReach().First(button => button.Name is not ("Button_Close" or "Button_Cancel")));
        Seconds(1);
    }
}
