namespace Game.Match.Flow;

/// <summary>The rival's attack fails on the player's defence card.</summary>
public sealed class AutoplayChance_NoGoal(string chance = "") : RivalChance(isOfPlayersSide: true, chance)
{
    public override MatchChanceTypes GetChanceType() => MatchChanceTypes.AutoplayNoGoal;
    public override MatchResult GetResult() => default;

    protected override SCSequenceConfig Request() => Request(SCSequenceType.MissedGoalCinematic, AutomaticPlay(SCTypes.AutoplayType.Fail));

    protected override void Open() => Open(showComments: false, showTactic: true);
}
