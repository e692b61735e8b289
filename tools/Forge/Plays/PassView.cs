namespace Forge.Plays;

/// <summary>Finds where the camera should look at a pass, so that the narrowest lens holds the goal, the aim and the receivers.</summary>
static class PassView
{
    /// <summary>Metres: about how far behind the ball the camera is, and how far ahead lies the place that it is told to look at.</summary>
    const float Behind = 14, Ahead = 16;

    public static Vector2 Of(PlayPlan plan, PlannedPoint point)
    {
        if (point.CanShoot) return PlayPlan.GoalCentre;
        var post = Vector2.UnitX * PlayPlan.HalfGoal;
        List<Vector2> shown = [PlayPlan.GoalCentre - post, PlayPlan.GoalCentre + post, point.Facing];
        shown.AddRange(point.Sees.Select(name => PlaceAt(plan, point, name)));
        shown.AddRange(plan.Attack.Select(one => PlaceAt(plan, point, one.Name)).Where(point.Reaches));
        var ways = Enumerable.Range(0, 360).Select(degrees => float.DegreesToRadians(degrees))
            .Select(angle => new Vector2(MathF.Sin(angle), MathF.Cos(angle)));
        return point.Place + Ahead * ways.MinBy(way => shown.Max(place => Aside(place - point.Place, way)));
    }

    /// <summary>At the end of the run that an earlier kick has sent him on, or where the flow has carried him.</summary>
    static Vector2 PlaceAt(PlayPlan plan, PlannedPoint point, string name) =>
        plan.Points.Take(point.Id).SelectMany(earlier => earlier.Runs).LastOrDefault(run => run.Runner == name)?.To
        ?? plan.Find(name)!.Place + Vector2.UnitY * plan.Flow;

    static float Aside(Vector2 fromBall, Vector2 way) =>
        MathF.Atan2(MathF.Abs(fromBall.X * way.Y - fromBall.Y * way.X), Behind + Vector2.Dot(fromBall, way));
}
