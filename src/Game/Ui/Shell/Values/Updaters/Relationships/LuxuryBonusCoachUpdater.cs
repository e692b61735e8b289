namespace Game.Ui.Shell;

/// <summary>What luxury adds to the relationship with the coach.</summary>
public sealed class LuxuryBonusCoachUpdater() : LuxuryBonusGenericUpdater("LuxuryBonusCoach")
{
    public override float GetFloatValue() => LujoMNG.Instance.GetCoachBonus();
}
