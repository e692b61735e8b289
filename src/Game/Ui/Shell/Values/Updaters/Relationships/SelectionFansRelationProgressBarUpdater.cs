namespace Game.Ui.Shell;

/// <summary>The bar of the relationship with the national team's fans.</summary>
public sealed class SelectionFansRelationProgressBarUpdater()
    : SocialGenericUpdater("SelectionFansRelation", UpdaterCategory.SelectionFans, PopUpBarConfig.NAT_FANS)
{
    protected override bool IsWarning => PlayerMNG.Instance.ConvocadoSeleccion && Relations.getFansSeleccion < WarningBelow;
}
