namespace Game.Ui.Shell;

public sealed class LuxuryCircleProgressBarUpdater() : CircleProgressBarUpdater("LuxuryCircle", UpdaterCategory.Luxury)
{
    public override int GetValue() => ZVValues.MAX_LUXURY_BONUS;
}
