namespace Game.Ui.Shell;

/// <summary>Asks whether to leave the game, once at a time.</summary>
static class QuitQuestion
{
    static GenericPopupConfigurer? shown;

    /// <returns>The popup, or null while it is shown already.</returns>
    public static GenericPopupConfigurer? Ask(string text)
    {
        if (shown.Exists()) return null;
        return shown = ZVPopUpMNG.Instance.ShowPopUpOkAndCancel(text, "", "K_Ok", "K_Cancel", Answer);
    }

    /// <summary>What it says would be lost is decided.</summary>
    public static void Withdraw()
    {
        if (shown.Exists()) ZVPopUpMNG.Instance.Withdraw(shown.Object);
    }

    static void Answer(PopUpButtons button)
    {
        ZVPopUpMNG.Instance.DismissPopUp();
        if (button == PopUpButtons.BT_OK) Window.CloseAsked.Raise();
    }
}
