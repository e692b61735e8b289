namespace Game.Ui.Shell;

/// <summary>
/// Fills a popup's layout from its record, and tells the caller of its buttons. A button that the record does not ask for stays hidden.
/// </summary>
public class GenericPopupConfigurer : Component
{
    const string Base = "Container_Base/", RewardLabel = "Label_Share_Num";
    const string RewardColor = "[FFD36B]", RewardColorOnWhite = "[C76A00]";

    [Child(Base + "Label_Txt")] readonly Label textLabel = null!;

    PopUpConfig mPopupConfig = new();
    bool m_dontDisableButtons;

    Input? inputField => FindOrNone<Input>("Container_Input_Field_Name/Label_Name_User");
    bool IsSpeech => Part<Picture>("Container_Image/Speaker") is not null;
    Button? okButtonCentered => Part<Button>("Button_Accept_Centered");

    /// <summary>The buttons that answer the question, and so must be heard only once.</summary>
    protected virtual IEnumerable<Button?> Answers => [OKButton(), okButtonCentered, CancelButton(), LikeButton(), RateButton()];

    public virtual Button? OKButton() => Part<Button>("Button_Accept");
    public Button? CancelButton() => Part<Button>("Button_Cancel");
    public Button? LikeButton() => Part<Button>("Button_LikeFacebook_Reward");
    public Button? RateButton() => Part<Button>("Button_Rate_Reward");

    public bool IsFadeOutPopUp() => mPopupConfig.IsFadeInFadeOut();

    public virtual void SetConfig(PopUpConfig pconfig)
    {
        mPopupConfig = pconfig;
        Write(Part<Label>("Label_Title"), pconfig.GetTitle());
        SetText(pconfig.GetText());
        if (pconfig.HasTransparentBackground()) Find<Widget>("Base_Dark").Ground = SKColors.Transparent;
        if (pconfig.GetBackgroundCustomColor() is { } color) Find<Widget>("Base_Dark").Ground = color;
        if (pconfig.HasDecoration()) Find(Base + "Container_Decoration_01").Active = true;
        if (pconfig.HasParticles()) Find(Base + "Container_Particles").Active = true;
        OfferButtons(pconfig);
    }

    public void SetText(string? ptext)
    {
        Write(textLabel, ptext);
        if (IsSpeech) textLabel.Text = textLabel.Text.Replace(RewardColor, RewardColorOnWhite).TrimEnd();
    }

    /// <summary>For popups in which somebody speaks.</summary>
    public void SetSpeaker(string picture) => Find<Picture>(Base + "Container_Image/Speaker").Source = $"{picture} bottom";

    public void SetLikeButtonReward(int amount) => LikeButton()?.Find<Label>(RewardLabel).Text = $"{amount}";
    public void SetRateButtonReward(int amount) => RateButton()?.Find<Label>(RewardLabel).Text = $"{amount}";

    public void AutoDisableButtons(bool autodisable) => m_dontDisableButtons = !autodisable;

    public void DisableButtons()
    {
        foreach (var button in Answers) button?.Enabled = false;
    }

    /// <summary>Lets the buttons be pressed again at once, without the usual pause after a tap.</summary>
    public void RemoveLocker()
    {
        foreach (var button in Answers) button?.GetOrNone<UIButtonLocker>()?.Remove();
    }

    /// <summary>Removes this popup from the queue that has it.</summary>
    public void DismisPopUp() => Object.AboveOrNone<PopUp>()?.Withdraw(Object);

    public void OnOkClicked() => Report(PopUpButtons.BT_OK);
    public void OnCancelClicked() => Report(PopUpButtons.BT_CANCEL);
    public void OnOkExtraClicked() => Report(PopUpButtons.BT_EXTRA);
    public void OnCloseClicked() => Report(PopUpButtons.BT_CLOSE);

    protected override void Started() => inputField?.Focus();

    protected T? Part<T>(string name) where T : class => FindOrNone<T>(Base + name);

    protected static void Offer(Button? button, Action answer, string? caption = null)
    {
        if (button is null) return;
        button.Active = true;
        button.Tapped += answer;
        if (caption is not null) button.Find<Label>("Label").Text = Texts.Resolve(caption);
    }

    void OfferButtons(PopUpConfig config)
    {
        var isAlone = config.GetCancelButtonText() is null && config.GetCompetitionsButtonText() is null;
        var accept = isAlone ? okButtonCentered : OKButton();
        if (config.GetOkButtonText() is { } ok) Offer(accept, OnOkClicked, ok);
        // A notice has no other way out.
        accept?.TakesEscape = isAlone && !config.HasCloseButton();
        if (config.GetCancelButtonText() is { } cancel) Offer(CancelButton(), OnCancelClicked, cancel);
        if (config.GetCompetitionsButtonText() is { } table) Offer(Part<Button>("Button_Competitions_02"), OnOkExtraClicked, table);
        if (config.HasCloseButton()) Offer(Part<Button>("Button_Close"), OnCloseClicked);
        if (config.HasLikeButton()) Offer(LikeButton(), OnOkClicked);
        if (config.HasRateButton()) Offer(RateButton(), OnOkClicked);
        if (accept is { Active: true } && inputField is { } field) field.Submitted += _ => accept.Tap();
    }

    void Report(PopUpButtons button)
    {
        if (!m_dontDisableButtons) DisableButtons();
        if (inputField is { } field) mPopupConfig.GetInputButtonAction()?.Invoke(button, button == PopUpButtons.BT_OK ? field.Text : "");
        else mPopupConfig.GetButtonAction()?.Invoke(button);
    }

    /// <summary>Writes a label. With null the layout's own text stays. An empty label is hidden, so that it takes no room.</summary>
    static void Write(Label? label, string? textOrKey)
    {
        if (textOrKey is not null) label?.Text = Texts.Resolve(textOrKey);
        label?.Active = label.Text != "";
    }
}
