namespace Tests.Visual;

/// <summary>Questions wait for each other and for their caller, also while the match's time stands still.</summary>
sealed class PopUpScene : VisualScene
{
    static ZVPopUpMNG PopUps => ZVPopUpMNG.Instance;

    protected override void Steps()
    {
        Open("Global_Persistant");
        Clock.Scale = 0;
        var answers = new List<PopUpButtons>();
        PopUps.ShowPopUpImageOkAndCancel("K_NotEnoughGemsGet", "", "K_Yes", "K_No", "Gem", answers.Add);
        PopUps.ShowNoInternetConnectionPopup(onReconnect: PopUps.DismissPopUp);
        PopUps.ShowFadeInFadeOutPopUp("K_NotEnoughCoins");
        Seconds(0.5f);
        Picture("question");
        Tap("No");
        Tap("Yes");
        Check("the caller has heard both buttons", () => answers is [PopUpButtons.BT_CANCEL, PopUpButtons.BT_OK]);

        PopUps.DismissPopUp();
        Seconds(0.5f);
        Check("the newest comes next", () => Sight.PlaceOf("Not enough coins") is not null);
        Picture("toast");
        Expect("Try again");
        Seconds(0.5f);
        Picture("no connection");
        Tap("Try again");
        Check("nothing is left", () => !PopUps.ThereIsAnActivePopup);
    }
}
