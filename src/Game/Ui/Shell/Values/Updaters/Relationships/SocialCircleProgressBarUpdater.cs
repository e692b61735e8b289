namespace Game.Ui.Shell;

/// <summary>The mean of the relationships as a circle.</summary>
public sealed class SocialCircleProgressBarUpdater() : CircleProgressBarUpdater("SocialCircle", UpdaterCategory.Social)
{
    public override int GetValue() => RelacionesMNG.Instance.GetPromedioRelaciones();
}
