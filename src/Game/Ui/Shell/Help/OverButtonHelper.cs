namespace Game.Ui.Shell;

/// <summary>A tap on its widget opens the balloon of a help button.</summary>
public sealed class OverButtonHelper : Component
{
    /// <summary>Without one, that of its own widget.</summary>
    public HelpButtonHelper? helperToCall { get; set; }

    protected override void Created()
    {
        helperToCall ??= GetOrNone<HelpButtonHelper>();
        if (helperToCall is null) Debugger.LogError("TMP", "No hay tooltip asignado.");
        Get<Widget>().WhenTapped(OnClick);
    }

    public void OnClick() => helperToCall?.OnHelpClicked();
}
