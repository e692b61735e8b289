namespace Game.Ui.Shell;

/// <summary>The bar of the relationship with the sponsors.</summary>
public sealed class SponsorsRelationProgressBarUpdater()
    : SocialGenericUpdater("SponsorsRelation", UpdaterCategory.Sponsors, PopUpBarConfig.SPONSORS);
