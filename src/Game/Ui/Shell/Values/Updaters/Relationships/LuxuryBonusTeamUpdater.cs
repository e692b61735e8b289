namespace Game.Ui.Shell;

/// <summary>What luxury adds to the relationship with the team.</summary>
public sealed class LuxuryBonusTeamUpdater() : LuxuryBonusGenericUpdater("LuxuryBonusTeam")
{
    public override float GetFloatValue() => LujoMNG.Instance.GetTeamBonus();
}
