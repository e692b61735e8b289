namespace Game.Ui.Shell;

/// <summary>The bar of the relationship with the girlfriend.</summary>
public sealed class GirlfriendRelationProgressBarUpdater() : ProgressBarUpdater("GirlfriendRelation", UpdaterCategory.Girlfriend)
{
    public override int GetValue() => (int)RelacionesMNG.Instance.getGirlfriend;
}
