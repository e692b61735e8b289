namespace Game.Ui.Shell;

/// <summary>The most that luxury can add to a relationship, as a circle.</summary>
public sealed class LuxuryCircleProgressBarUpdater() : CircleProgressBarUpdater("LuxuryCircle", UpdaterCategory.Luxury)
{
    public override int GetValue() => ZVValues.MAX_LUXURY_BONUS;
}
