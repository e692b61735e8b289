namespace Game.Ui.Shell;

public sealed class LuxuryBonusFansUpdater() : LuxuryBonusGenericUpdater("LuxuryBonusFans")
{
    public override float GetFloatValue() => LujoMNG.Instance.GetFansBonus();
}
