namespace Game.Ui.Shell;

/// <summary>The training's toasts. They have a queue of their own, so they neither wait for the other popups nor hold them up.</summary>
public sealed class ZVFadePopUpMNG : PopUp, ISingle
{
    public void ShowFadeInFadeOutTrainingPopUp(string? ptext, string? ptitle, bool plock)
    {
        var toast = Make<GenericPopupConfigurer>("TrainingToast");
        toast.SetConfig(new PopUpConfig().SetText(ptext).SetTitle(ptitle).SetFadeInFadeOut());
        ShowPopUp(toast.Object, plock);
    }
}
