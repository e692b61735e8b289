namespace Game.Ui.Shell;

public sealed class LuxuryBonusCoachUpdater() : LuxuryBonusGenericUpdater("LuxuryBonusCoach")
{
    public override float GetFloatValue() => LujoMNG.Instance.GetCoachBonus();
}
