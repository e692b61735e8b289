namespace Game.Ui.Shell;

/// <summary>The player's experience, and how much his level asks for.</summary>
public sealed class UILabelLevel : BarLabel
{
    static string Experience => PlayerMNG.Instance is var player && player.getLevel() < PlayerMNG.HighestLevel
        ? $"{player.getExperience()}/{player.getMaxExperience()}"
        : Texts.Get("K_MaxLevel");

    public void UpdateLabel() => Get<Label>().Text = Experience;

    protected override string TextOf(float percent) => Experience;
}
