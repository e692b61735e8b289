namespace Game.Ui.Shell;

public sealed class SponsorsRelationProgressBarUpdater()
    : SocialGenericUpdater("SponsorsRelation", UpdaterCategory.Sponsors, PopUpBarConfig.SPONSORS);
