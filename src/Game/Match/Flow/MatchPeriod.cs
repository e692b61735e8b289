namespace Game.Match.Flow;

/// <summary>A stretch of a match in which chances can fall. The minutes between two periods belong to the break.</summary>
/// <param name="Break">The cut scene before it.</param>
public sealed record MatchPeriod(int FirstMinute, int LastMinute, SCTransitionType Break, string LogLine)
{
    public static readonly MatchPeriod
        FirstHalf = new(0, 44, SCTransitionType.StartMatch, "Match Start"),
        SecondHalf = new(46, 89, SCTransitionType.HalfTime, "DESCANSO!!"),
        ExtraFirstHalf = new(91, 104, SCTransitionType.ExtraTime, "FIN DEL TIEMPO REGLAMENTARIO. COMIENZA LA PRORROGA!!"),
        ExtraSecondHalf = new(106, 119, SCTransitionType.ExtraTimeHalfTime, "DESCANSO PRORROGA!!"),
        Shootout = new(121, 999, SCTransitionType.PenaltyShootout, "TANDA PENALTIES!!");

    static readonly MatchPeriod[] all = [FirstHalf, SecondHalf, ExtraFirstHalf, ExtraSecondHalf, Shootout];

    /// <summary>What the clock shows in the break before it.</summary>
    public int BreakMinute => FirstMinute - 1;

    /// <summary>The minute of a break counts with the period before it.</summary>
    public static MatchPeriod Of(int minute) => Array.FindLast(all, period => period.FirstMinute <= minute) ?? FirstHalf;

    /// <summary>The first period that begins between two minutes.</summary>
    public static MatchPeriod? BegunBetween(int earlier, int later) =>
        Array.Find(all, period => earlier < period.FirstMinute && period.FirstMinute <= later);
}
