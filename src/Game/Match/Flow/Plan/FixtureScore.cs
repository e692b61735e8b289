namespace Game.Match.Flow;

/// <summary>Draws the score of a fixture that the player has no part in.</summary>
static class FixtureScore
{
    const int MostGoals = 6;
    /// <summary>Between these chances of victory, in percent, the sides are so close that many matches are drawn.</summary>
    const float CloseFrom = 43, CloseTo = 55, DrawsAbove = 60;
    /// <summary>What becomes of an upset, by a roll from 0 to 100: a draw below the first number,
    /// a defeat by one goal up to the second, and a win by one goal above it.</summary>
    const float UpsetDrawsBelow = 50, UpsetFailsUpTo = 65;

    /// <param name="ratio">From -1 to 1: how much stronger the home side is.</param>
    /// <param name="difference">How many goals lie between two sides as unequal as these.</param>
    public static MatchResult Roll(float ratio, float difference)
    {
        var (winner, loser) = GoalsOf(difference);
        var chance = ratio * 50 + 50;

        if (chance is > CloseFrom and < CloseTo && Percent() > DrawsAbove) return Draw(difference);
        if (Percent() < chance) return chance >= 50 ? Score(winner, loser) : Upset(winner, difference);
        return chance <= 50 ? Score(loser, winner) : Turned(Upset(winner, difference));
    }

    /// <summary>The score, weaker side first, when the luck is with the weaker side. That is not always enough to win.</summary>
    static MatchResult Upset(int goalsOfStronger, float difference)
    {
        var roll = Percent();
        if (roll < UpsetDrawsBelow) return Draw(difference);
        if (roll <= UpsetFailsUpTo) return Score(0, 1);
        var goals = Dice.Whole(1, goalsOfStronger);
        return Score(goals, goals - 1);
    }

    /// <summary>One goal each, or more between very unequal sides.</summary>
    static MatchResult Draw(float difference)
    {
        var goals = Dice.Whole(1, Round(difference));
        return Score(goals, goals);
    }

    /// <summary>The goals of both sides when the stronger one wins.</summary>
    static (int Winner, int Loser) GoalsOf(float difference)
    {
        var winner = Dice.Whole(1, Round(difference * 1.25f)) + Dice.Whole(0, 2);
        return Decided(winner, Round(winner - difference));
    }

    /// <summary>Makes sure that the winner has more goals.</summary>
    public static (int Winner, int Loser) Decided(int winner, int loser)
    {
        if (winner == loser) return (winner + 1, loser);
        return winner < loser ? (loser, loser - 1) : (winner, loser);
    }

    static MatchResult Score(int home, int away) => new(Math.Clamp(home, 0, MostGoals), Math.Clamp(away, 0, MostGoals));
    static MatchResult Turned(MatchResult score) => new(score.AwayGoals, score.HomeGoals);
    public static float Percent() => Dice.Between(0, 100);
    public static int Round(float goals) => (int)MathF.Round(goals);
}
