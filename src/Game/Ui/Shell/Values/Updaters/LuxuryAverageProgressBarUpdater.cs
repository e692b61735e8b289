namespace Game.Ui.Shell;

public sealed class LuxuryAverageProgressBarUpdater() : CircleProgressBarUpdater("LuxuryAverage", UpdaterCategory.Luxury)
{
    public override int GetValue() => LujoMNG.Instance.getSumaLujoComprados();
}
