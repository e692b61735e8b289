namespace Game.Ui.Shell;

public sealed class FansRelationProgressBarUpdater() : SocialGenericUpdater("FansRelation", UpdaterCategory.Fans, PopUpBarConfig.FANS)
{
    protected override bool IsWarning => Relations.getFansClub < WarningBelow;
}
