namespace Game.Match.Flow;

/// <summary>How well the player played, from 0 to 10: a part for how his side did, and a part for his own goals and assists.</summary>
public static class MatchRating
{
    const float Best = 10, BestForSide = 7.5f, BestForHimself = 8;

    /// <param name="opportunities">The goals that the plan expected of his side. No more than these count.</param>
    /// <param name="goalsSeen">All goals of the match, the rival's too.</param>
    public static float Of(int opportunities, int goalsSeen, Goals score, int goals, int assists)
    {
        var missed = opportunities - goalsSeen;
        var effort = missed <= 0 ? 5 : 3.5f - 1.25f * missed;
        var bonus = score.Outcome switch
        {
            ResultType.Victory => 2,
            ResultType.Draw => 1,
            _ => 0,
        };
        var forSide = Math.Clamp(effort + bonus + 0.25f * score.Lead, 0, BestForSide);

        goals = Math.Min(goals, opportunities);
        assists = Math.Min(assists, opportunities - goals);
        var forHimself = goals + assists < 2 ? 1.75f * (goals + assists) : 2 * goals + 1.25f * assists;
        return Math.Min(forSide + Math.Min(forHimself, BestForHimself), Best);
    }
}
