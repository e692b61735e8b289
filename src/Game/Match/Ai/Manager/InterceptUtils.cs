using BallPoint = Game.Match.Ball.BallController.BallPoint;
using PointType = Game.Match.Ball.BallController.BallPoint.PointType;

namespace Game.Match.Ai;

/// <summary>Chooses the point at which somebody meets a ball on its way.</summary>
public static class InterceptUtils
{
    public enum SelectedPointStrategy
    {
        LOWEST_VELOCITY = 0,
        LOWEST_DISTANCE = 1,
        FIRST_ACCESSIBLE_POINT = 2,
        /// <summary>The one that bends his run least.</summary>
        BEST_POINT_TO_GO_STRAIGHT = 3,
        /// <summary>The one from which he goes on best.</summary>
        BEST_POINT_TO_GO_NEXTPOINT = 4,
        /// <summary>Where the ball comes to rest, or a point after its flight.</summary>
        LONG_PASS = 5,
    }

    /// <summary>
    /// Returns the best point by plan A, or by plan B if none suits plan A. If none suits either, the point has the type NONE.
    /// </summary>
    public static BallPoint GetSelectedPoint(
        Agent agent, BallPoint[] points, SelectedPointStrategy strategyPlanA, SelectedPointStrategy strategyPlanB)
    {
        BallPoint? selected = null;
        BallPoint candidate = default;
        var bestA = float.MaxValue;
        var bestB = float.MaxValue;
        foreach (var point in points)
        {
            if (point.Point.Y <= SCPublicParams.Instance.MAX_HIGH_CONTROL_HEIGHT
                && SuitsPlanA(agent, point, strategyPlanA, ref bestA, out var isFinal))
            {
                if (isFinal) return point;
                selected = point;
            }
            if (selected is null && SuitsPlanB(agent, point, strategyPlanB, ref bestB))
            {
                if (strategyPlanB == SelectedPointStrategy.FIRST_ACCESSIBLE_POINT) return point;
                candidate = point;
            }
        }
        return selected ?? candidate;
    }

    // IsValidSpeed can raise his top speed, so reordering or skipping the tests below changes the outcome.

    static bool SuitsPlanA(Agent agent, BallPoint point, SelectedPointStrategy strategy, ref float best, out bool isFinal)
    {
        isFinal = strategy is SelectedPointStrategy.FIRST_ACCESSIBLE_POINT or SelectedPointStrategy.LONG_PASS;
        return strategy switch
        {
            SelectedPointStrategy.LOWEST_VELOCITY or SelectedPointStrategy.FIRST_ACCESSIBLE_POINT =>
                agent.IsValidSpeed(point.SpeedToReach) && IsBetter(point.SpeedToReach, ref best),
            SelectedPointStrategy.LOWEST_DISTANCE => IsBetter(Vector3.Distance(agent.Object.Position, point.XZPoint), ref best),
            SelectedPointStrategy.BEST_POINT_TO_GO_NEXTPOINT =>
                agent.IsValidSpeed(point.SpeedToReach) && TurnToNextPoint(agent, point) is { } turn && IsBetter(turn, ref best),
            SelectedPointStrategy.LONG_PASS => SuitsLongPass(agent, point, ref best),
            _ => false,
        };
    }

    static bool SuitsPlanB(Agent agent, BallPoint point, SelectedPointStrategy strategy, ref float best) => strategy switch
    {
        SelectedPointStrategy.LOWEST_VELOCITY =>
            point.SpeedToReach > 0 && point.SpeedToReach < best && agent.IsValidSpeed(point.SpeedToReach)
            && IsBetter(point.SpeedToReach, ref best),
        SelectedPointStrategy.LOWEST_DISTANCE => IsBetter(Vector3.Distance(agent.Object.Position, point.XZPoint), ref best),
        SelectedPointStrategy.FIRST_ACCESSIBLE_POINT => agent.IsValidSpeed(point.SpeedToReach) && IsBetter(point.SpeedToReach, ref best),
        // The position of his target is used as a direction, measured from the centre spot.
        SelectedPointStrategy.BEST_POINT_TO_GO_STRAIGHT =>
            IsBetter(MathF.Abs(agent.TargetPosition.AngleTo(point.XZPoint - agent.Object.Position)), ref best),
        SelectedPointStrategy.LONG_PASS => SuitsLongPass(agent, point, ref best),
        _ => false,
    };

    static bool SuitsLongPass(Agent agent, BallPoint point, ref float best)
    {
        if (point.Type == PointType.FINAL_BALL_POS)
        {
            best = point.SpeedToReach;
            return true;
        }
        return point.Type == PointType.POST_PATH_END && agent.IsValidSpeed(point.SpeedToReach) && IsBetter(point.SpeedToReach, ref best);
    }

    static float? TurnToNextPoint(Agent agent, BallPoint point) =>
        ActionsManager.Instance.FindClosestPoint(point.XZPoint) is { } next
            ? MathF.Abs((next.ClosestPointOnBounds - point.XZPoint).AngleTo(point.XZPoint - agent.Object.Position)) : null;

    static bool IsBetter(float value, ref float best)
    {
        if (!(value < best)) return false;
        best = value;
        return true;
    }
}
