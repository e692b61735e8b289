namespace Game.Ui.Shell;

/// <summary>The bar of the relationship with the club's coach.</summary>
public sealed class CoachRelationProgressBarUpdater() : SocialGenericUpdater("CoachRelation", UpdaterCategory.Coach, PopUpBarConfig.TRAINER)
{
    /// <summary>In a negotiation the bar shows how that stands, in the place of the real relationship.</summary>
    public bool newContractFakeCoachValue { get; set; }
    public int FakeCoachValue { get; set; }

    protected override bool IsWarning => Relations.getEntrenadorClub < WarningBelow;

    public override int GetValue() => newContractFakeCoachValue ? FakeCoachValue : base.GetValue();
}
