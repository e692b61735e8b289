namespace Game.Ui.Shell;

/// <summary>The luxury points of all that the player owns, as a circle.</summary>
public sealed class LuxuryAverageProgressBarUpdater() : CircleProgressBarUpdater("LuxuryAverage", UpdaterCategory.Luxury)
{
    public override int GetValue() => LujoMNG.Instance.getSumaLujoComprados();
}
