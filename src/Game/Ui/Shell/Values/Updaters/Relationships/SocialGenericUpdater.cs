namespace Game.Ui.Shell;

/// <summary>The bar of one relationship.</summary>
public abstract class SocialGenericUpdater(string key, UpdaterCategory category, string relation) : ProgressBarUpdater(key, category)
{
    protected static RelacionesMNG Relations => RelacionesMNG.Instance;

    public override int GetValue() => (int)Relations.getValue(relation);
}
