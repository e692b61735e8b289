namespace Tests.Match.Ai;

public class InterceptionMathsTests
{
    /// <summary>The chaser stands at the origin, the ball ten metres along x.</summary>
    [Theory]
    [InlineData(5, 0, 0, 2, 10, 0)]
    [InlineData(5, 0, 3, 2.5, 10, 7.5)]
    [InlineData(5, -5, 0, 1, 5, 0)]
    [InlineData(1, -4, 0, 2, 2, 0)]
    public void A_chaser_meets_the_ball_at_the_earliest_moment(double speed, double ballX, double ballY, double time, double x, double y)
    {
        var chase = Chase(speed, new(ballX, ballY));
        Assert.True(chase.InterceptionPossible);
        Assert.Equal(time, chase.TimeToInterception, 6);
        Assert.Equal(0, chase.InterceptionPoint.Distance(new(x, y)), 6);
        Assert.Equal(speed, chase.ChaserVelocity.Length, 6);
    }

    [Theory]
    [InlineData(3, 4, 4)]
    [InlineData(5, 5, 0)]
    [InlineData(0, 0, 0)]
    [InlineData(double.NaN, 0, 0)]
    public void A_ball_that_cannot_be_met_has_no_point_and_no_time(double speed, double ballX, double ballY)
    {
        var chase = Chase(speed, new(ballX, ballY));
        Assert.False(chase.InterceptionPossible || chase.InterceptionPoint.IsAVector || double.IsFinite(chase.TimeToInterception));
    }

    static CInterceptCalculator2d Chase(double speed, SVector2d ballVelocity) =>
        new() { ChaserPosition = SVector2d.Zero, ChaserSpeed = speed, RunnerPosition = new(10, 0), RunnerVelocity = ballVelocity };

    [Theory]
    [InlineData(6, 0, 2, 1, 4)]
    [InlineData(6, 5, 2, 0, 3)]
    // He would be there too early even if he stopped.
    [InlineData(0.3f, 2, 1, 0.8f, 0)]
    public void The_speed_to_a_point_allows_for_getting_up_to_it(
        float distance, float speedNow, float seconds, float toFullSpeed, float needed)
    {
        Assert.Equal(needed, BallApproach.CalculateSpeed(distance, speedNow, seconds, toFullSpeed), 0.001f);
    }

    [Theory]
    [InlineData(InterceptUtils.SelectedPointStrategy.LOWEST_DISTANCE, 1)]
    [InlineData(InterceptUtils.SelectedPointStrategy.FIRST_ACCESSIBLE_POINT, 2)]
    [InlineData(InterceptUtils.SelectedPointStrategy.LOWEST_VELOCITY, 3)]
    [InlineData(InterceptUtils.SelectedPointStrategy.LONG_PASS, 3)]
    public void Each_strategy_has_its_point_and_none_takes_a_ball_above_the_head(InterceptUtils.SelectedPointStrategy strategy, int index)
    {
        using var pitch = new Pitch("route-one").Begin();
        var agent = Pitch.Attacker("DC");
        BallController.BallPoint At(int number, float ahead, float height, float speed) =>
            new(number < 3 ? BallController.BallPoint.PointType.PRE_PATH_END : BallController.BallPoint.PointType.POST_PATH_END,
                agent.Object.Position + new Vector3(0, height, ahead), number, number) { SpeedToReach = speed };
        BallController.BallPoint[] points = [At(0, 0, 2.2f, 1), At(1, 1, 1, 20), At(2, 3, 0, 4), At(3, 6, 0, 3)];

        var fallback = InterceptUtils.SelectedPointStrategy.BEST_POINT_TO_GO_STRAIGHT;
        Assert.Equal(index, InterceptUtils.GetSelectedPoint(agent, points, strategy, fallback).Index);
        Assert.False(agent.IsValidSpeed(float.NaN));
    }
}
