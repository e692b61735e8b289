namespace Forge.Building;

/// <summary>The ground plan of the stands: a rectangle with round corners, cut into bays that run clockwise.</summary>
static class Bowl
{
    /// <summary>Metres from the centre spot to the front wall.</summary>
    public const float HalfWidth = 37, HalfLength = 54;
    public const float WallHeight = 1.7f;
    const float CornerRadius = 12;
    /// <summary>Odd numbers, so that no aisle runs behind the middle of a goal or through the tunnel.</summary>
    const int BaysOfEnd = 5, BaysOfTouchline = 7, BaysOfCorner = 3;

    public static Section RoofEdge { get; } = new(5, 22);
    public static IReadOnlyList<Bay> Bays { get; } = [.. Enumerable.Range(0, 4).SelectMany(Quarter)];

    /// <summary>One straight stand, and the corner to its right.</summary>
    static IEnumerable<Bay> Quarter(int quarter)
    {
        var isEnd = quarter % 2 == 0;
        var outwards = Outwards(quarter);
        var from = PivotAfter(quarter - 1) + outwards * CornerRadius;
        var to = PivotAfter(quarter) + outwards * CornerRadius;
        var count = isEnd ? BaysOfEnd : BaysOfTouchline;
        for (var bay = 0f; bay < count; bay++)
        {
            var left = Vector3.Lerp(from, to, bay / count);
            var right = Vector3.Lerp(from, to, (bay + 1) / count);
            yield return new(isEnd ? Side.End : Side.Touchline, left, outwards, right, outwards);
        }
        for (var bay = 0f; bay < BaysOfCorner; bay++)
        {
            var left = Outwards(quarter + bay / BaysOfCorner);
            var right = Outwards(quarter + (bay + 1) / BaysOfCorner);
            var pivot = PivotAfter(quarter);
            yield return new(Side.Corner, pivot + left * CornerRadius, left, pivot + right * CornerRadius, right);
        }
    }

    static Vector3 Outwards(float quarters) => new(float.SinPi(quarters / 2), 0, float.CosPi(quarters / 2));

    /// <summary>The point that the corner at the end of a quarter turns around.</summary>
    static Vector3 PivotAfter(int quarter) =>
        (Outwards(quarter) + Outwards(quarter + 1)) * new Vector3(HalfWidth - CornerRadius, 0, HalfLength - CornerRadius);
}
