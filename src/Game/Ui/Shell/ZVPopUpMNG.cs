namespace Game.Ui.Shell;

/// <summary>The game's questions and notices. Each text may be given as its key.</summary>
public sealed class ZVPopUpMNG : PopUp, ISingle
{
    /// <summary>The notice that there is no connection is shown or waits.</summary>
    public bool NoConnectionPopUp;

    public void ShowPopUpOk(string? ptext, string? ptitle, string? pokbuttontext, Action<PopUpButtons>? plistener) =>
        Ask(new(ptext, ptitle, pokbuttontext, Listener: plistener));

    public void ShowPopUpOkAndCancel(
        string? ptext, string? ptitle, string? pokbuttontext, string? pcancelbuttontext, Action<PopUpButtons>? plistener) =>
        Ask(new(ptext, ptitle, pokbuttontext, pcancelbuttontext, Listener: plistener));

    /// <param name="itemName">What the picture shows, such as "Gem".</param>
    public void ShowPopUpImageOkAndCancel(
        string ptext, string ptitle, string pokbuttontext, string pcancelbuttontext, string itemName, Action<PopUpButtons>? plistener) =>
        Ask(new(ptext, ptitle, pokbuttontext, pcancelbuttontext, itemName.ToLowerInvariant(), plistener));

    public void ShowNoInternetConnectionPopup(Action onReconnect)
    {
        NoConnectionPopUp = true;
        Ask(new("K_ConnectionIssue", "K_Error", "K_Retry", Picture: "online", Listener: _ => onReconnect()));
    }

    /// <summary>A short line that takes no touches and dismisses itself.</summary>
    public void ShowFadeInFadeOutPopUp(string ptext)
    {
        var toast = Object.Add<Toast>(nameof(Toast));
        toast.SetConfig(ptext, whenFaded: DismissPopUp);
        ShowPopUp(toast.Object);
    }

    void Ask(PopUpConfig config)
    {
        var question = Object.Add<GenericPopupConfigurer>(nameof(GenericPopupConfigurer));
        question.SetConfig(config);
        ShowPopUp(question.Object);
    }
}
