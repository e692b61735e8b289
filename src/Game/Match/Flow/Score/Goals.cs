namespace Game.Match.Flow;

/// <summary>A score as one side sees it. A MatchResult says it as the stadium does: home side first.</summary>
public readonly record struct Goals(int Own, int Rival)
{
    public static Goals Of(MatchResult score, bool isAtHome) =>
        isAtHome ? new(score.HomeGoals, score.AwayGoals) : new(score.AwayGoals, score.HomeGoals);

    public MatchResult ToResult(bool isAtHome) => isAtHome ? new(Own, Rival) : new(Rival, Own);

    /// <summary>As the other side sees it.</summary>
    public Goals Turned() => new(Rival, Own);
    public int Lead => Own - Rival;
    public ResultType Outcome => (ResultType)Math.Sign(Lead);
}
