namespace Game.Ui.Shell;

/// <summary>The bar of the relationship with the club's team.</summary>
public sealed class TeamRelationProgressBarUpdater() : SocialGenericUpdater("TeamRelation", UpdaterCategory.Team, PopUpBarConfig.TEAM)
{
    protected override bool IsWarning => Relations.getEquipoClub < WarningBelow;
}
