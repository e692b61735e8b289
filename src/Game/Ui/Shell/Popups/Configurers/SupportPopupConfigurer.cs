namespace Game.Ui.Shell;

/// <summary>The form for writing to us: an address and a message.</summary>
public sealed class SupportPopupConfigurer : Component
{
    const int MostAddressLetters = 254, MostMessageLetters = 1000;

    [Child("Container_Base/Button_Send")] readonly Button sendButton = null!;
    [Child("Container_Base/Button_Send/Label")] readonly Label sendButtonLabel = null!;
    [Child("Container_Base/Button_Close")] readonly Button closeButton = null!;
    [Child("Container_Base/Label_Title")] readonly Label titleLabel = null!;
    [Child("Container_Input_Field_Mail/Label_Name_User")] public readonly Input inputFieldEmailLabel = null!;
    [Child("Container_Input_Field_Mail/Icon_Mail")] readonly Widget inputFieldEmailIcon = null!;
    [Child("Container_Input_Field_Body/Label_Name_User")] public readonly Input inputFieldBodyLabel = null!;

    SupportPopUpConfig mPopupConfig = null!;

    public Button OKButton() => sendButton;

    /// <summary>Empty texts leave the layout's own.</summary>
    public void SetConfig(SupportPopUpConfig config)
    {
        mPopupConfig = config;
        (inputFieldEmailLabel.Most, inputFieldBodyLabel.Most) = (MostAddressLetters, MostMessageLetters);
        if (config.GetOkButtonText() is { Length: > 0 } send) sendButtonLabel.Text = Texts.Resolve(send);
        if (config.GetTitle() is { Length: > 0 } title) titleLabel.Text = Texts.Resolve(title);
        closeButton.Active = true;
        sendButton.Tapped += OnOkClicked;
        closeButton.Tapped += OnCloseClicked;
    }

    /// <summary>Marks the address as wrong, which cannot be sent.</summary>
    public void SetEmailEmpty(bool invalid)
    {
        inputFieldEmailLabel.Tint = invalid ? (Tone)Colors.GetColor(Colors.ColorRed04) : null;
        inputFieldEmailIcon.Tint = invalid ? (Tone)Colors.GetColor(Colors.ColorRed03) : null;
        sendButton.Enabled = !invalid;
    }

    public void DisableButtons() => sendButton.Enabled = false;
    public void EnableButtons() => sendButton.Enabled = true;

    public void OnOkClicked() => Report(PopUpButtons.BT_OK);
    public void OnCloseClicked() => Report(PopUpButtons.BT_CLOSE);

    void Report(PopUpButtons button)
    {
        DisableButtons();
        mPopupConfig.GetInputButtonAction()?.Invoke(button, inputFieldEmailLabel.Text, inputFieldBodyLabel.Text);
    }
}
