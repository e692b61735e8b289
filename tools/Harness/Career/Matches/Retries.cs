namespace Game.Testing;

/// <summary>When the tireless player pays for another try of a failed play.</summary>
static class Retries
{
    /// <summary>The first try costs one gem, the second three.</summary>
    const int MostOfAPlay = 2;

    /// <summary>In gems.</summary>
    public static int PriceAfter(int retries) => 2 * retries + 1;

    /// <summary>Only while his side is not ahead.</summary>
    public static bool IsWorthIt(int retries) =>
        retries < MostOfAPlay && MatchINFO.Goals.Outcome != ResultType.Victory && PlayerMNG.Instance.Gems >= PriceAfter(retries)
        && !TutorialManager.Instance.PlayingTutorial;
}
