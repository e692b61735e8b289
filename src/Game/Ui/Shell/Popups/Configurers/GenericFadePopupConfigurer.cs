namespace Game.Ui.Shell;

/// <summary>A toast: it fades in and out while it is shown, and then dismisses itself.</summary>
public sealed class GenericFadePopupConfigurer : GenericPopupConfigurer
{
    [Child("Container_Base")] readonly Tween tween = null!;

    public float Seconds { set => tween.Duration = value; }

    protected override void Created() => tween.Finished += DismisPopUp;
}
