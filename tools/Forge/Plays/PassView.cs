namespace Forge.Plays;

/// <summary>Finds where the camera should look at a pass, so that the narrowest lens holds the goal, the aim and the receivers.</summary>
static class PassView
{
    /// <summary>Metres: about how far behind the ball the camera is, and how far ahead lies the place that it is told to look at.</summary>
    const float Behind = 14, Ahead = 16;
    const float UprightAspect = 9 / 16f;
    /// <summary>The share of the picture's width that a plan may fill: everybody needs room beside him, and has moved by then.</summary>
    const float Usable = 0.76f;

    /// <summary>Degrees to each side that the widest lens of a pass shows in an upright window.</summary>
    public static float MostAside { get; } = Usable * float.RadiansToDegrees(
        MathF.Atan(MathF.Tan(float.DegreesToRadians(Framing.WidestForPass / 2)) * UprightAspect));

    public static Vector2 Of(PlayPlan plan, PlannedPoint point)
    {
        if (point.Looks is { } chosen) return chosen;
        if (point.CanShoot) return PlayPlan.GoalCentre;
        var shown = Shown(plan, point);
        var ways = Enumerable.Range(0, 360).Select(degrees => float.DegreesToRadians(degrees))
            .Select(angle => new Vector2(MathF.Sin(angle), MathF.Cos(angle)));
        return point.Place + Ahead * ways.MinBy(way => shown.Max(place => Aside(place - point.Place, way)));
    }

    /// <summary>Degrees to the side at which the farthest of what must be seen at a pass lies.</summary>
    public static float WidestAside(PlayPlan plan, PlannedPoint point)
    {
        var way = Vector2.Normalize(Of(plan, point) - point.Place);
        return float.RadiansToDegrees(Shown(plan, point).Max(place => Aside(place - point.Place, way)));
    }

    static List<Vector2> Shown(PlayPlan plan, PlannedPoint point) =>
    [
        PlayPlan.GoalCentre - Vector2.UnitX * PlayPlan.HalfGoal,
        PlayPlan.GoalCentre + Vector2.UnitX * PlayPlan.HalfGoal,
        point.AimOnGrass ?? point.Facing,
        .. point.Sees.Select(name => PlaceAt(plan, point, name)),
        .. plan.Attack.Select(one => PlaceAt(plan, point, one.Name)).Where(point.Reaches),
    ];

    /// <summary>At the end of the run that an earlier kick has sent him on, or where the flow has carried him.</summary>
    public static Vector2 PlaceAt(PlayPlan plan, PlannedPoint point, string name) =>
        plan.Points.Take(point.Id).SelectMany(earlier => earlier.Runs).LastOrDefault(run => run.Runner == name)?.To
        ?? plan.Find(name)!.Place + Vector2.UnitY * plan.Flow;

    static float Aside(Vector2 fromBall, Vector2 way) =>
        MathF.Atan2(MathF.Abs(fromBall.X * way.Y - fromBall.Y * way.X), Behind + Vector2.Dot(fromBall, way));
}
