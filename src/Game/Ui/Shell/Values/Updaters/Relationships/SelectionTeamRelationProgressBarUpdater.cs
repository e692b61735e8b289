namespace Game.Ui.Shell;

/// <summary>The bar of the relationship with the national team.</summary>
public sealed class SelectionTeamRelationProgressBarUpdater()
    : SocialGenericUpdater("SelectionTeamRelation", UpdaterCategory.SelectionTeam, PopUpBarConfig.NAT_TEAM)
{
    protected override bool IsWarning => PlayerMNG.Instance.ConvocadoSeleccion && Relations.getEquipoSeleccion < WarningBelow;
}
