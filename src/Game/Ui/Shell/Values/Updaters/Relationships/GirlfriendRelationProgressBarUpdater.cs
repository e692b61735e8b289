namespace Game.Ui.Shell;

public sealed class GirlfriendRelationProgressBarUpdater() : ProgressBarUpdater("GirlfriendRelation", UpdaterCategory.Girlfriend)
{
    public override int GetValue() => (int)RelacionesMNG.Instance.getGirlfriend;
}
