namespace Game.Ui.Shell;

public sealed class SelectionTeamRelationProgressBarUpdater()
    : SocialGenericUpdater("SelectionTeamRelation", UpdaterCategory.SelectionTeam, PopUpBarConfig.NAT_TEAM)
{
    protected override bool IsWarning => PlayerMNG.Instance.ConvocadoSeleccion && Relations.getEquipoSeleccion < WarningBelow;
}
