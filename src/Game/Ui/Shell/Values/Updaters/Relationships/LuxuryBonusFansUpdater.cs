namespace Game.Ui.Shell;

/// <summary>What luxury adds to the relationship with the fans.</summary>
public sealed class LuxuryBonusFansUpdater() : LuxuryBonusGenericUpdater("LuxuryBonusFans")
{
    public override float GetFloatValue() => LujoMNG.Instance.GetFansBonus();
}
