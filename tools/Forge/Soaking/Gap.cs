namespace Forge.Soaking;

/// <summary>How far a share lies apart in two soaks that made the same swipes, and how much of that chance can explain.</summary>
/// <param name="Points">Of percent.</param>
/// <param name="Doubt">The true gap lies within so many points of the one that was seen, in 99 of 100 soaks.</param>
readonly record struct Gap(float Points, float Doubt)
{
    /// <summary>Standard errors to each side that hold 99 % of a normal distribution.</summary>
    const float Errors = 2.576f;

    public bool IsSurelyAbove(float points) => Points - Doubt > points;

    /// <summary>
    /// The tries come in pairs, so only those count that ended differently. One such pair is added each way (Bonett and Price),
    /// which keeps the doubt honest when there are few tries.
    /// </summary>
    public static Gap Between(List<Attempt> first, List<Attempt> second, Func<Attempt, bool> counts)
    {
        var pairs = first.Zip(second, (one, other) => (First: counts(one), Second: counts(other))).ToList();
        float onlyFirst = pairs.Count(pair => pair is (true, false)), onlySecond = pairs.Count(pair => pair is (false, true));
        var tries = pairs.Count + 2;
        var lead = (onlyFirst - onlySecond) / tries;
        var variance = ((onlyFirst + onlySecond + 2) / tries - lead * lead) / tries;
        return new(100 * MathF.Abs(onlyFirst - onlySecond) / Math.Max(pairs.Count, 1), 100 * Errors * MathF.Sqrt(variance));
    }

    /// <summary>The widest between any two of the soaks, in shots or in goals.</summary>
    public static Gap Widest(List<List<Attempt>> soaks) => (
        from first in soaks.Index()
        from second in soaks.Skip(first.Index + 1)
        from gap in new[] { Between(first.Item, second, one => one.CameToShot), Between(first.Item, second, one => one.IsGoal) }
        select gap).MaxBy(gap => gap.Points);

    public override string ToString() => $"{Points:0} ±{Doubt:0}";
}
