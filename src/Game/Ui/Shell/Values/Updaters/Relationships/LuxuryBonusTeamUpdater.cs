namespace Game.Ui.Shell;

public sealed class LuxuryBonusTeamUpdater() : LuxuryBonusGenericUpdater("LuxuryBonusTeam")
{
    public override float GetFloatValue() => LujoMNG.Instance.GetTeamBonus();
}
