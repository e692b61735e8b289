namespace Game.Ui.Shell;

/// <summary>The bar of the relationship with the club's fans.</summary>
public sealed class FansRelationProgressBarUpdater() : SocialGenericUpdater("FansRelation", UpdaterCategory.Fans, PopUpBarConfig.FANS)
{
    protected override bool IsWarning => Relations.getFansClub < WarningBelow;
}
