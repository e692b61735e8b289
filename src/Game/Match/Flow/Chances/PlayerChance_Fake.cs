namespace Game.Match.Flow;

/// <summary>A play from which the plan expects no goal. It is made hard, and a goal counts all the same.</summary>
public sealed class PlayerChance_Fake(string chance = "") : PlayerChance(chance)
{
    public override MatchChanceTypes GetChanceType() => MatchChanceTypes.PlayerNoGoal;

    protected override SCSequenceConfig Request() => Request(Match.ChooseSequenceType(), Match.SetSequenceDifficultyHard());

    protected override void Open() => Open(HasTimeForComment, showTactic: Match.IsLastChance() && Match.PlayerAttackTacticSuccess());
}
