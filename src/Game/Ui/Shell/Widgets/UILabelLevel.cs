namespace Game.Ui.Shell;

/// <summary>The player's experience, and how much his level asks for.</summary>
public sealed class UILabelLevel : BarLabel
{
    static PlayerMNG Player => PlayerMNG.Instance;

    static string Experience => Player.getLevel() < PlayerMNG.HighestLevel
        ? $"{Player.getExperience()}/{Player.getMaxExperience()}"
        : Texts.Get("K_MaxLevel");

    public void UpdateLabel() => Get<Label>().Text = Experience;

    protected override string TextOf(float percent) => Experience;
}
