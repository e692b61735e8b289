namespace Game.Ui.Shell;

public sealed class SocialCircleProgressBarUpdater() : CircleProgressBarUpdater("SocialCircle", UpdaterCategory.Social)
{
    public override int GetValue() => RelacionesMNG.Instance.GetPromedioRelaciones();
}
