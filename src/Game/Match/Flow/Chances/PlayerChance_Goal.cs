namespace Game.Match.Flow;

/// <summary>A play from which the plan expects a goal. The last one of a match shows how the tactic cards have fared.</summary>
public sealed class PlayerChance_Goal(string chance = "") : PlayerChance(chance)
{
    bool showTactic;

    public override MatchChanceTypes GetChanceType() => MatchChanceTypes.PlayerGoal;

    protected override SCSequenceConfig Request()
    {
        showTactic = Match.IsLastChance() && (Match.PlayerAttackTacticSuccess() || Match.RivalDefenseTacticSuccess());
        if (!showTactic) return Request(Match.ChooseSequenceType(), Match.SetSequenceDifficultyNormal());
        return Match.PlayerAttackTacticSuccess()
            ? RaceForBall(SCTypes.SequenceType.Divided, anticipation: 1, speed: 0.75f, rivalPower: 50)
            : RaceForBall(SCTypes.SequenceType.DividedFail, anticipation: 0, speed: 0.5f, rivalPower: 77) with { ReplayEnabled = false };
    }

    /// <summary>The cards have already decided who gets to the ball first, so the skills are set to make it happen.</summary>
    SCSequenceConfig RaceForBall(SCTypes.SequenceType type, float anticipation, float speed, int rivalPower)
    {
        var config = Request(type, Match.SetSequenceDifficultyNormal());
        var legs = config.PlayerSkills with { Anticipation = anticipation, Speed = speed };
        return config with { PlayerSkills = legs, EnemyTeamPower = rivalPower };
    }

    protected override void Open() => Open(showComments: !showTactic && HasTimeForComment, showTactic);
}
