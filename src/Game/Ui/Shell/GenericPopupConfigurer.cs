namespace Game.Ui.Shell;

/// <summary>A question or notice with one or two buttons.</summary>
public sealed class GenericPopupConfigurer : Component
{
    [Child("Picture")] readonly Picture picture = null!;
    [Child("Label_Title")] readonly Label title = null!;
    [Child("Label_Text")] readonly Label text = null!;
    [Child("Button_Ok")] readonly Button ok = null!;
    [Child("Button_Cancel")] readonly Button cancel = null!;

    protected override void Started() => SoundMNG.InstanceOrNone?.SoundSfxPopUp();

    public void SetConfig(PopUpConfig config)
    {
        picture.Active = config.Picture is not null;
        picture.Source = config.Picture ?? "";
        Write(title, config.Title);
        Write(text, config.Text);
        Offer(ok, config.OkText, () => config.Listener?.Invoke(PopUpButtons.BT_OK));
        Offer(cancel, config.CancelText, () => config.Listener?.Invoke(PopUpButtons.BT_CANCEL));
    }

    static void Offer(Button button, string? caption, Action answer)
    {
        button.Active = !string.IsNullOrEmpty(caption);
        Write(button.Find<Label>("Label"), caption);
        button.Tapped.Set(answer);
    }

    static void Write(Label label, string? textOrKey)
    {
        label.Active = !string.IsNullOrEmpty(textOrKey);
        label.Text = Texts.Resolve(textOrKey ?? "");
    }
}
