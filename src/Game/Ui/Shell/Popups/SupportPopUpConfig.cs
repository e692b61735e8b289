namespace Game.Ui.Shell;

/// <summary>The popup for writing to us. Its listener gets the button, the player's address and his message.</summary>
public sealed record SupportPopUpConfig(
    string? mOkButtonText, string? mCancelButtonText, string? mTitle, Action<PopUpButtons, string, string>? mInputButtonsAction);
