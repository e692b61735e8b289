namespace Game.Match.Flow;

/// <summary>A score: what was planned, what a chance is worth, or how a match stands.</summary>
public readonly record struct MatchResult(int HomeGoals, int AwayGoals)
{
    public static MatchResult operator +(MatchResult a, MatchResult b) => new(a.HomeGoals + b.HomeGoals, a.AwayGoals + b.AwayGoals);

    /// <summary>Keeps the goal difference and has no negative side: what one side lacks goes to the other.</summary>
    public static MatchResult operator -(MatchResult a, MatchResult b)
    {
        var (home, away) = (a.HomeGoals - b.HomeGoals, a.AwayGoals - b.AwayGoals);
        if (home < 0) (home, away) = (0, away - home);
        if (away < 0) (home, away) = (home - away, 0);
        return new(home, away);
    }

    public static MatchResult operator /(MatchResult score, int parts) => new(score.HomeGoals / parts, score.AwayGoals / parts);

    /// <summary>Subtracts each side's goals separately, never going below 0.</summary>
    public static MatchResult Rest(MatchResult a, MatchResult b) =>
        new(Math.Max(0, a.HomeGoals - b.HomeGoals), Math.Max(0, a.AwayGoals - b.AwayGoals));

    /// <summary>All goals of both sides.</summary>
    public int ToInt() => HomeGoals + AwayGoals;
    public bool IsDraw() => HomeGoals == AwayGoals;
    public bool IsHomeWin() => HomeGoals > AwayGoals;
    public bool IsAwayWin() => AwayGoals > HomeGoals;

    /// <summary>Divides the goals between the halves at random.
    /// With a margin of 0.5 the first half gets between 1/2.5 and 1/1.5 of them.</summary>
    public MatchResult[] Split(float margin)
    {
        var away = Part(AwayGoals);
        var home = Part(HomeGoals);
        var first = new MatchResult(home, away);
        return [first, this - first];

        int Part(int goals) => (int)MathF.Round(goals / Dice.Between(2 - margin, 2 + margin));
    }
}
