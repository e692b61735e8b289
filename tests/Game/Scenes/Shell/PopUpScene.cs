using static Game.Ui.Shell.PopUpButtons;

namespace Tests.Visual;

/// <summary>Every kind of popup is opened, and each of its buttons is heard once with its own code.</summary>
class PopUpScene : VisualScene
{
    const string Text = "K_BuyMissingCoins", Title = "K_NotEnoughCoins", Yes = "K_Yes", No = "K_No";
    static readonly (string, PopUpButtons) ok = ("Button_Accept_Centered", BT_OK), accept = ("Button_Accept", BT_OK);
    static readonly (string, PopUpButtons) cancel = ("Button_Cancel", BT_CANCEL), close = ("Button_Close", BT_CLOSE);

    readonly List<PopUpButtons> heard = [];
    string typed = "";

    static ZVPopUpMNG PopUps => ZVPopUpMNG.Instance;

    protected override void Steps()
    {
        Open("Global_Persistant");
        Prepare();
        Dialogs();
        Inputs();
        Images();
        Bars();
        WithoutAnswers();
    }

    protected virtual void Prepare() { }

    void Dialogs()
    {
        Try("ok", () => PopUps.ShowPopUpOk(Text, Title, "K_Ok", heard.Add), ok);
        Try(null, () => PopUps.ShowPopUpOkAndClose(Text, Title, Yes, heard.Add), ok, close);
        Try("particles", () => PopUps.ShowParticlesPopUpOk(Text, Title, Yes, heard.Add), ok);
        Try(null, () => PopUps.ShowPopUpOkCustomBackgroundColor(Text, Title, Yes, heard.Add, SKColors.Teal), ok);
        Try(null, () => PopUps.ShowPopUpClose(Text, Title, heard.Add), close);
        Try(null, () => PopUps.ShowPopUpOkAndCancel(Text, "", Yes, No, heard.Add), accept, cancel);
        Try("decorated", () => PopUps.ShowDecoratedPopUpOkAndCancel("K_TransfersPopUp", "K_TransferTitle", Yes, No, heard.Add),
            accept, cancel);
        Try("competitions", () => PopUps.ShowPopUpCompetitions(Title, Text, "K_Ok", "K_Competitions", heard.Add),
            accept, ("Button_Competitions_02", BT_EXTRA));
        Try(null, () => PopUps.ShowPopUpFacebookLike(Text, Title, heard.Add), ("Button_LikeFacebook_Reward", BT_OK), close);
        Try("rate", () => PopUps.ShowPopUpRateApp(Text, "K_RateAppMessageTitle", heard.Add).SetRateButtonReward(25), ("25", BT_OK), close);
        Try("gems", () => PopUps.ShowPopUpBuyWithGems("K_BuyMissingCoins", Title, 120, heard.Add), ("120", BT_OK), close);
        Try("guide", () => PopUps.ShowGirlPopUpOk("K_NewSeasonStart", "K_Season", "K_Ok", heard.Add), ok);
    }

    void Inputs()
    {
        Try(null, () => PopUps.ShowInputPopUpOkAndClose(Text, Title, Yes, Read), ok, close);
        Try(null, () => PopUps.ShowInputPopUpClose(Text, Title, Read), close);
        Try(null, () => PopUps.ShowInputPopUpOkAndCancel(Text, Title, Yes, No, Read), accept, cancel);
        Try("coupon", () => PopUps.ShowCouponInputPopUpOk("", "", "", Read), ok, close);
        Try("support", () => PopUps.ShowInputSupportPopUp("", "", "", "", (button, _, _) => heard.Add(button)),
            ("Button_Send", BT_OK), close);
        PopUps.ShowInputPopUpOk("K_AddFriendPopUp", "", Yes, Read);
        Seconds(0.5f);
        TypeText("AB12");
        Press(Key.Enter);
        Check("what was typed is handed over", () => typed == "AB12");
        PopUps.DismissPopUp();
    }

    void Images()
    {
        Try("gem", () => PopUps.ShowPopUpImageOkAndCancel(Text, "", Yes, No, "Gem", heard.Add), accept, cancel);
        Try("luxury", () => PopUps.ShowPopUpImageOkAndCancel(
            "K_Msg_Lujo_Roto", "K_RepairLuxury", Yes, No, "Item_40_Yacht", ZVPopUpMNG.AtlasID.LUXURY, heard.Add), accept, cancel);
        Try(null, () => PopUps.ShowPopUpImageOk(Text, Title, Yes, "Girlfriend_02", heard.Add), ok);
        Try(null, () => PopUps.ShowPopUpImageOk(Text, Title, Yes, PopUpImages.Make("Item_Coin"), heard.Add), ok);
        Try("agent", () => PopUps.ShowPopUpImageOkAgentType(Text, Title, Yes, PopUpImages.Make("Item_Agent"), heard.Add), ok);
        Try(null, () => PopUps.ShowPopUpImageOkAndClose(Text, Yes, "Boots", heard.Add), ok, close);
        Try("sponsor", () => PopUps.ShowPopUpImageSponsorOk("K_Sponsor", "", "K_Ok", "K_Food", "Item_Sponsor_04", 40, heard.Add), ok);
        Try(null, () => PopUps.ShowPopUpImageSponsorLost(Text, "", Yes, "K_Food", "Item_Sponsor_04", 40, heard.Add), ok);
    }

    void Bars()
    {
        const string partner = PopUpBarConfig.GIRLFRIEND, words = "K_Msg_pregunta_fans1";
        Try(null, () => PopUps.ShowRelationPopUpBarImageOk(Text, Yes, "Girlfriend_01", "Girlfriend_03_Top", partner, heard.Add), ok);
        Try("partner", () => PopUps.ShowRelationPopUpBarImageOkAndCancel(
            Text, Yes, No, "Girlfriend_01", "Girlfriend_02_Top", partner, heard.Add), accept, cancel);
        Try("energy", () => PopUps.ShowBarPopupOk("K_Msg_subirnrg", "K_FreeEnergyTitle", "K_Ok", PopUpBarConfig.ENERGY, heard.Add), ok);
        Try(null, () => PopUps.ShowBarPopupOkClose(Text, Title, Yes, PopUpBarConfig.POWER, heard.Add), ok, close);
        Try("fans", () => PopUps.ShowBarPopupOkCancel(words, "", Yes, No, PopUpBarConfig.FANS, heard.Add).ShowEnergyCost(), accept, cancel);
        Try("video", () => PopUps.ShowBarPopupOkVideoCancel(Text, Title, "K_SeeVideo", No, PopUpBarConfig.TRAINER, heard.Add),
            ("Button_AcceptVideo", BT_EXTRA), cancel);
        Try("skills", () => PopUps.ShowBarSkillsPopupOk(Text, "K_MsgSkillsTitle", "K_Ok", PopUpBarConfig.ALL, heard.Add), ok);
    }

    void WithoutAnswers()
    {
        Clock.Scale = 0;
        PopUps.ShowSkillObtainedPopUp("K_SocialMaxed", "K_Achievements", plock: true);
        ZVFadePopUpMNG.Instance.ShowFadeInFadeOutTrainingPopUp("K_SkillsMaxed", "K_Training", plock: true);
        Seconds(1);
        Picture("toasts");
        Until("the toasts have gone by themselves", () => !PopUps.ThereIsAnActivePopup && !ZVFadePopUpMNG.Instance.ThereIsAnActivePopup);
        PopUps.ShowLoadingScreen();
        Expect(Texts.Get("K_LoadingVideo"));
        PopUps.ShowNoInternetConnectionPopup(onReconnect: PopUps.DismissPopUp);
        PopUps.DismissPopUp();
        Expect("Button_RetryConnection");
        Seconds(0.5f);
        Picture("no connection");
        Tap("Button_RetryConnection");
        Check("nothing is left", () => !PopUps.ThereIsAnActivePopup);
    }

    void Read(PopUpButtons button, string text)
    {
        heard.Add(button);
        typed = text;
    }

    void Try(string? picture, Action open, params (string Button, PopUpButtons Code)[] answers)
    {
        foreach (var (button, code) in answers)
        {
            heard.Clear();
            open();
            Seconds(0.4f);
            if (picture is not null && button == answers[0].Button) Picture(picture);
            Tap(button);
            if (code is BT_OK or BT_CANCEL) Tap(button);
            Check($"{button} is heard once, and the popup stays", () => heard.SequenceEqual([code]) && PopUps.ThereIsAnActivePopup);
            PopUps.DismissPopUp();
        }
    }
}
