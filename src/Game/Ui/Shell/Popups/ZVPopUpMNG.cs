using Answer = System.Action<Game.Ui.Shell.PopUpButtons>;
using TypedAnswer = System.Action<Game.Ui.Shell.PopUpButtons, string>;

namespace Game.Ui.Shell;

/// <summary>
/// The game's questions and notices, one method for each kind. Each text may be given as its key. Some return the popup's
/// configurer, which is valid until the popup is dismissed.
/// </summary>
public sealed class ZVPopUpMNG : PopUp, ISingle
{
    /// <summary>Seconds.</summary>
    public const float SHORT_DURATION = 2.5f, LONG_DURATION = 4;

    const string Dialog = "DialogPopup", InputDialog = "InputPopup", ImageDialog = "ImagePopup", BarDialog = "BarPopup", Item = "Item_";

    public enum AtlasID { LUXURY, ITEMS, ICONS }

    SceneObject? m_cachedPopup, noConnection;

    /// <summary>The notice that there is no connection is shown or waits.</summary>
    public bool NoConnectionPopUp => noConnection.Exists();

    /// <param name="doCache">Nothing is shown, and null answered, while an earlier popup with this flag is still there.</param>
    public GenericPopupConfigurer? ShowPopUpOk(
        string? ptext, string? ptitle, string? pokbuttontext, Answer? plistener, bool doCache = false) =>
        ShowPopUpOkAndCancel(ptext, ptitle, pokbuttontext, null, plistener, doCache);

    /// <summary>A text with an OK that only closes it.</summary>
    public void ShowNotice(string text, string? title) => ShowPopUpOk(text, title, "K_Ok", _ => DismissPopUp());

    public GenericPopupConfigurer? ShowPopUpOkAndCancel(
        string? ptext, string? ptitle, string? pokbuttontext, string? pcancelbuttontext, Answer? plistener, bool doCache = false)
    {
        if (doCache && m_cachedPopup.Exists()) return null;
        var popup = Show(Dialog, new(ptext, ptitle, pokbuttontext, plistener) { mCancelButtonText = pcancelbuttontext });
        if (doCache) m_cachedPopup = popup.Object;
        return popup;
    }

    public void ShowPopUpOkAndClose(string? ptext, string? ptitle, string? pokbuttontext, Answer? plistener) =>
        Show(Dialog, new(ptext, ptitle, pokbuttontext, plistener) { mShowCloseButton = true });

    public void ShowPopUpClose(string? ptext, string? ptitle, Answer? plistener) => ShowPopUpOkAndClose(ptext, ptitle, null, plistener);

    public void ShowParticlesPopUpOk(string? ptext, string? ptitle, string? pokbuttontext, Answer? plistener) =>
        Show(Dialog, new(ptext, ptitle, pokbuttontext, plistener) { m_hasParticles = true });

    public void ShowPopUpOkCustomBackgroundColor(
        string? ptext, string? ptitle, string? pokbuttontext, Answer? plistener, SKColor pbackgroundcolor) =>
        Show(Dialog, new(ptext, ptitle, pokbuttontext, plistener) { m_customColor = pbackgroundcolor });

    public void ShowDecoratedPopUpOkAndCancel(
        string? ptext, string? ptitle, string? pokbuttontext, string? pcancelbuttontext, Answer? plistener) =>
        Show(Dialog, new(ptext, ptitle, pokbuttontext, plistener) { mCancelButtonText = pcancelbuttontext, m_hasDecoration = true });

    /// <summary>Unlike the other popups, this one takes the title before the text.</summary>
    public void ShowPopUpCompetitions(string? ptitle, string? ptext, string? pokbuttontext, string? pcompetitionstext, Answer? plistener) =>
        Show(Dialog, new(ptext, ptitle, pokbuttontext, plistener) { mClassificationButtonText = pcompetitionstext });

    public GenericPopupConfigurer ShowPopUpFacebookLike(string? ptext, string? ptitle, Answer? plistener) =>
        Show(Dialog, new(ptext, ptitle, null, plistener) { m_showLikeButton = true, mShowCloseButton = true });

    public GenericPopupConfigurer ShowPopUpRateApp(string? ptext, string? ptitle, Answer? plistener) =>
        Show(Dialog, new(ptext, ptitle, null, plistener) { m_showRateButton = true, mShowCloseButton = true });

    public PayGemsPopupConfigurer ShowPopUpBuyWithGems(string? ptext, string? ptitle, int itemPrice, Answer? plistener)
    {
        var popup = (PayGemsPopupConfigurer)Show("PayGemsPopup", new(ptext, ptitle, null, plistener) { mShowCloseButton = true });
        popup.SetGemsPrice(itemPrice);
        return popup;
    }

    public void ShowInputPopUpOk(string? ptext, string? ptitle, string? pokbuttontext, TypedAnswer? plistener) =>
        ShowInputPopUpOkAndCancel(ptext, ptitle, pokbuttontext, null, plistener);

    public void ShowInputPopUpOkAndClose(string? ptext, string? ptitle, string? pokbuttontext, TypedAnswer? plistener) =>
        Show(InputDialog, new(ptext, ptitle, pokbuttontext) { mShowCloseButton = true, mInputButtonsAction = plistener });

    public void ShowInputPopUpClose(string? ptext, string? ptitle, TypedAnswer? plistener) =>
        ShowInputPopUpOkAndClose(ptext, ptitle, null, plistener);

    public void ShowInputPopUpOkAndCancel(
        string? ptext, string? ptitle, string? pokbuttontext, string? pcancelbuttontext, TypedAnswer? plistener) =>
        Show(InputDialog, new(ptext, ptitle, pokbuttontext) { mCancelButtonText = pcancelbuttontext, mInputButtonsAction = plistener });

    /// <summary>The three texts are ignored: this popup has its own.</summary>
    public void ShowCouponInputPopUpOk(string? ptext, string? ptitle, string? pokbuttontext, TypedAnswer? plistener) =>
        ShowInputPopUpOkAndClose("K_CouponText", "K_CouponTitle", "K_Ok", plistener);

    /// <summary>The first text is ignored: this popup has its own.</summary>
    public SupportPopupConfigurer ShowInputSupportPopUp(
        string? ptext, string? ptitle, string? pokbuttontext, string? pcancelbuttontext, Action<PopUpButtons, string, string>? plistener)
    {
        var popup = Make<SupportPopupConfigurer>("SupportPopup");
        popup.SetConfig(new(pokbuttontext, pcancelbuttontext, ptitle, plistener));
        ShowPopUp(popup.Object);
        return popup;
    }

    /// <summary>Only luxury has pictures to choose from; anything else is shown as a parcel.</summary>
    public void ShowPopUpImageOkAndCancel(
        string? ptext, string? ptitle, string? pokbuttontext, string? pcancelbuttontext, string pspritename, AtlasID patlasid,
        Answer? plistener) =>
        Show(ImageDialog, new(ptext, ptitle, pokbuttontext, plistener)
        {
            mCancelButtonText = pcancelbuttontext, mSpriteName = patlasid == AtlasID.LUXURY ? pspritename : null,
        });

    /// <param name="itemName">One of the <see cref="PopUpImages"/> without its "Item_", such as "Gem".</param>
    public void ShowPopUpImageOkAndCancel(
        string? ptext, string? ptitle, string? pokbuttontext, string? pcancelbuttontext, string itemName, Answer? plistener) =>
        Show(ImageDialog, new(ptext, ptitle, pokbuttontext, plistener)
        {
            mCancelButtonText = pcancelbuttontext, mPrefabName = Item + itemName,
        });

    public void ShowPopUpImageOk(string? ptext, string? ptitle, string? pokbuttontext, string itemName, Answer? plistener) =>
        ShowPopUpImageOkAndCancel(ptext, ptitle, pokbuttontext, null, itemName, plistener);

    public void ShowPopUpImageOk(string? ptext, string? ptitle, string? pokbuttontext, SceneObject pgameobject, Answer? plistener) =>
        Show(ImageDialog, new(ptext, ptitle, pokbuttontext, plistener) { mItemGo = pgameobject });

    /// <summary>For a person, who stands behind the popup.</summary>
    public void ShowPopUpImageOkAgentType(
        string? ptext, string? ptitle, string? pokbuttontext, SceneObject pgameobject, Answer? plistener) =>
        Show("PersonPopup", new(ptext, ptitle, pokbuttontext, plistener) { mItemGo = pgameobject });

    /// <param name="person">The picture of whoever speaks.</param>
    public void ShowPersonPopUp(string person, PopUpConfig config) => Show("SpeakerPopup", config).SetSpeaker(person);

    public void ShowPopUpImageOkAndClose(string? ptext, string? pokbuttontext, string itemName, Answer? plistener) =>
        ShowPopUpImageOkAndClose(ptext, pokbuttontext, PopUpImages.Make(Item + itemName), plistener);

    public void ShowPopUpImageOkAndClose(string? ptext, string? pokbuttontext, SceneObject pitemgo, Answer? plistener) =>
        Show(ImageDialog, new(ptext, null, pokbuttontext, plistener) { mItemGo = pitemgo, mShowCloseButton = true });

    public void ShowPopUpImageSponsorOk(
        string? ptext, string? ptitle, string? pokbuttontext, string psponsorname, string psponsorsprite, int psponsorincome,
        Answer? plistener) =>
        Show(ImageDialog, new PopUpSponsorConfig(ptext, ptitle, pokbuttontext, plistener)
        {
            m_sponsorName = psponsorname, m_sponsorSprite = psponsorsprite, m_sponsorIncome = psponsorincome, m_showParticles = true,
        });

    public void ShowPopUpImageSponsorLost(
        string? ptext, string? ptitle, string? pokbuttontext, string psponsorname, string psponsorsprite, int psponsorincome,
        Answer? plistener) =>
        Show(ImageDialog, new PopUpSponsorConfig(ptext, ptitle, pokbuttontext, plistener)
        {
            m_sponsorName = psponsorname, m_sponsorSprite = psponsorsprite, m_sponsorIncome = psponsorincome,
        });

    public void ShowRelationPopUpBarImageOk(
        string? ptext, string? pokbuttontext, string itemName, string? spriteName, string prelation, Answer? plistener) =>
        ShowRelationPopUpBarImageOkAndCancel(ptext, pokbuttontext, null, itemName, spriteName, prelation, plistener);

    public void ShowRelationPopUpBarImageOkAndCancel(
        string? ptext, string? pokbuttontext, string? pcancelbuttontext, string itemName, string? spriteName, string prelation,
        Answer? plistener) =>
        ShowBar(BarDialog, new(ptext, null, pokbuttontext, plistener, prelation)
        {
            mCancelButtonText = pcancelbuttontext, mPrefabName = Item + itemName, mSpriteName = spriteName,
        });

    public GenericBarPopupConfigurer ShowBarPopupOk(
        string? ptext, string? ptitle, string? pokbuttontext, string pbartype, Answer? plistener,
        string? pbarname = null, string? pbaricon = null) =>
        ShowBarPopupOkCancel(ptext, ptitle, pokbuttontext, null, pbartype, plistener, pbarname, pbaricon);

    public GenericBarPopupConfigurer ShowBarPopupOkClose(
        string? ptext, string? ptitle, string? pokbuttontext, string pbartype, Answer? plistener,
        string? pbarname = null, string? pbaricon = null) =>
        ShowBar(BarDialog, new(ptext, ptitle, pokbuttontext, plistener, pbartype, pbarname, pbaricon) { mShowCloseButton = true });

    public GenericBarPopupConfigurer ShowBarPopupOkCancel(
        string? ptext, string? ptitle, string? pokbuttontext, string? pcancelbuttontext, string pbartype, Answer? plistener,
        string? pbarname = null, string? pbaricon = null) =>
        ShowBar(BarDialog, new(ptext, ptitle, pokbuttontext, plistener, pbartype, pbarname, pbaricon)
        {
            mCancelButtonText = pcancelbuttontext,
        });

    /// <summary>Its buttons stay enabled, for a video may fail.</summary>
    public GenericBarPopupConfigurer ShowBarPopupOkVideoCancel(
        string? ptext, string? ptitle, string? pokvideobuttontext, string? pcancelbuttontext, string pbartype, Answer? plistener,
        string? pbarname = null, string? pbaricon = null) =>
        ShowBar(BarDialog, new(ptext, ptitle, null, plistener, pbartype, pbarname, pbaricon)
        {
            mCancelButtonText = pcancelbuttontext, mOkExtraButtonText = pokvideobuttontext, m_dontDisableButtons = true,
        });

    public GenericBarPopupConfigurer ShowBarSkillsPopupOk(
        string? ptext, string? ptitle, string? pokbuttontext, string pbartype, Answer? plistener,
        string? pbarname = null, string? pbaricon = null) =>
        ShowBar("SkillsPopup", new(ptext, ptitle, pokbuttontext, plistener, pbartype, pbarname, pbaricon));

    /// <summary>The guide speaks.</summary>
    public GenericGirlPopupConfigurer ShowGirlPopUpOk(string? ptext, string? ptitle, string? pokbuttontext, Answer? plistener) =>
        (GenericGirlPopupConfigurer)Show("GuidePopup", new(ptext, ptitle, pokbuttontext, plistener));

    /// <summary>Takes the place of an earlier balloon.</summary>
    /// <param name="onClose">Called at the next press anywhere.</param>
    public void ShowPopUpHelp(PopupHelpConfig config, Action? onClose)
    {
        if (rootPopup.All<GenericHelpPopupConfigurer>().FirstOrDefault() is { } earlier) Withdraw(earlier.Object);
        var balloon = Make<GenericHelpPopupConfigurer>("HelpBalloon");
        balloon.SetConfig(config, onClose);
        ShowPopUp(balloon.Object);
    }

    /// <summary>A short line that takes no touches and dismisses itself.</summary>
    /// <param name="plock">All popups that are asked for until the next dismissal are dropped.</param>
    public void ShowFadeInFadeOutPopUp(string? ptext, bool plock = false) => Show("Toast", new(ptext) { mFadeInFadeOut = true }, plock);

    public void ShowSkillObtainedPopUp(string? ptext, string? ptitle, bool plock = false) =>
        Show("AchievementToast", new(ptext, ptitle) { mFadeInFadeOut = true }, plock);

    public void ShowNoInternetConnectionPopup(Action onReconnect)
    {
        var popup = Make<NoInternetConnectionConfigurer>("NoConnectionPopup");
        popup.SetConfig(onReconnect);
        noConnection = popup.Object;
        ShowPopUp(noConnection);
    }

    public void WithdrawNoInternetConnectionPopup()
    {
        if (noConnection.Exists()) Withdraw(noConnection);
    }

    /// <summary>Says that a video is on its way.</summary>
    public void ShowLoadingScreen() => ShowPopUp(Make<SceneObject>("LoadingVideoPopup"));

    GenericBarPopupConfigurer ShowBar(string template, PopUpBarConfig config) => (GenericBarPopupConfigurer)Show(template, config);

    GenericPopupConfigurer Show(string template, PopUpConfig config, bool plock = false)
    {
        var popup = Make<GenericPopupConfigurer>(template);
        popup.SetConfig(config);
        ShowPopUp(popup.Object, plock);
        return popup;
    }
}
