namespace Game.Ui.Shell;

public sealed class TeamRelationProgressBarUpdater() : SocialGenericUpdater("TeamRelation", UpdaterCategory.Team, PopUpBarConfig.TEAM)
{
    protected override bool IsWarning => Relations.getEquipoClub < WarningBelow;
}
