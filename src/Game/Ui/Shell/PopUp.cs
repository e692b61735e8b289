namespace Game.Ui.Shell;

public enum PopUpButtons { BT_OK, BT_CANCEL, BT_CLOSE, BT_EXTRA }

/// <summary>Shows one popup after the other. A popup never closes itself: whoever asked for it dismisses it.</summary>
public abstract class PopUp : Component
{
    public bool ThereIsAnActivePopup { get; protected set; }
    public void DismissPopUp() => ThereIsAnActivePopup = false;
}

public sealed class ZVPopUpMNG : PopUp, ISingle
{
    public bool NoConnectionPopUp;

    public void ShowPopUpOk(string? ptext, string? ptitle, string? pokbuttontext, Action<PopUpButtons>? plistener, bool doCache = false) { }
    public void ShowPopUpOkAndCancel(string? ptext, string? ptitle, string? pokbuttontext, string? pcancelbuttontext, Action<PopUpButtons>? plistener, bool doCache = false) { }
    public void ShowPopUpImageOkAndCancel(string ptext, string ptitle, string pokbuttontext, string pcancelbuttontext, string itemName, Action<PopUpButtons>? plistener) { }
    public void ShowFadeInFadeOutPopUp(string ptext, bool plock = false) { }
    public void ShowNoInternetConnectionPopup(Action onReconnect) => NoConnectionPopUp = true;
}
