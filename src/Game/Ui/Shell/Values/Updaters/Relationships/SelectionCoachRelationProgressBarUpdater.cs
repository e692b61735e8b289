namespace Game.Ui.Shell;

/// <summary>The bar of the relationship with the national coach.</summary>
public sealed class SelectionCoachRelationProgressBarUpdater()
    : SocialGenericUpdater("SelectionCoachRelation", UpdaterCategory.SelectionCoach, PopUpBarConfig.NAT_TRAINER)
{
    protected override bool IsWarning => PlayerMNG.Instance.ConvocadoSeleccion && Relations.getEntrenadorSeleccion < WarningBelow;
}
