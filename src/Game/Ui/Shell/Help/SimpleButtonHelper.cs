namespace Game.Ui.Shell;

/// <summary>A tap on its widget opens a help balloon.</summary>
public sealed class SimpleButtonHelper : HelpText
{
    protected override void Created() => Get<Widget>().WhenTapped(OnClick);

    public void OnClick() => Explain(Object);
}
