namespace Game.Ui.Shell;

public sealed class SelectionFansRelationProgressBarUpdater()
    : SocialGenericUpdater("SelectionFansRelation", UpdaterCategory.SelectionFans, PopUpBarConfig.NAT_FANS)
{
    protected override bool IsWarning => PlayerMNG.Instance.ConvocadoSeleccion && Relations.getFansSeleccion < WarningBelow;
}
