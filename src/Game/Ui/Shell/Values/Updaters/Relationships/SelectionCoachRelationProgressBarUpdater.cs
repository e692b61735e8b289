namespace Game.Ui.Shell;

public sealed class SelectionCoachRelationProgressBarUpdater()
    : SocialGenericUpdater("SelectionCoachRelation", UpdaterCategory.SelectionCoach, PopUpBarConfig.NAT_TRAINER)
{
    protected override bool IsWarning => PlayerMNG.Instance.ConvocadoSeleccion && Relations.getEntrenadorSeleccion < WarningBelow;
}
