namespace Game.Ui.Shell;

/// <summary>The popup for writing to us.</summary>
public sealed class SupportPopUpConfig
{
    string? mOkButtonText, mTitle;
    Action<PopUpButtons, string, string>? mInputButtonsAction;

    public string? GetOkButtonText() => mOkButtonText;
    public string? GetTitle() => mTitle;
    public Action<PopUpButtons, string, string>? GetInputButtonAction() => mInputButtonsAction;

    public SupportPopUpConfig SetOkButtonText(string? text) => this.With(ref mOkButtonText, text);
    public SupportPopUpConfig SetTitle(string? title) => this.With(ref mTitle, title);
    /// <param name="plistener">Gets the button, the player's address and his message.</param>
    public SupportPopUpConfig SetButtonsActions(Action<PopUpButtons, string, string>? plistener) =>
        this.With(ref mInputButtonsAction, plistener);
}
