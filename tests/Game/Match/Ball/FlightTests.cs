using static Tests.Match.Ball.ShotTry;

namespace Tests.Match.Ball;

/// <summary>From the decided kick to goal or out.</summary>
public sealed class FlightTests : IDisposable
{
    readonly ShotTry shot = new();

    public void Dispose() => shot.Dispose();

    static void Kick(Vector3 target, SwipeMode mode) => Controller.OnTouchSwipeFinished(target, mode, calculateEffect: true, 0, 0);

    void Drop(Vector3 from, Vector3 velocity)
    {
        shot.Freeze(Front);
        Keeper.DisableGoalkeeper();
        TimeScaleHelper.Instance.TimeOn();
        Controller.Ball.Object.Position = from;
        Controller.Ball.ResetTrail();
        Controller.Ball.Free();
        Controller.Ball.BallRigidbody.Velocity = velocity;
    }

    [Fact]
    public void A_goal_is_told_once_and_nothing_after_it()
    {
        Assert.True(shot.Scores(From(Front), TopCorner));
        Controller.OnOut();
        shot.Play.Continue();
        Assert.Equal(1, shot.Count(SCEventTypes.BallGoal));
        Assert.Equal(0, shot.Count(SCEventTypes.BallOut));
    }

    [Theory, InlineData(0.12f, false), InlineData(0.25f, true)]
    public void Only_a_ball_that_is_wholly_over_the_line_is_a_goal(float behindLine, bool isGoal)
    {
        Drop(new(0, 1, GoalLine + behindLine), Vector3.Zero);
        shot.Game.Seconds(1);
        Assert.Equal(isGoal, shot.IsGoal);
    }

    [Fact]
    public void A_ball_that_falls_into_the_net_from_inside_is_a_goal()
    {
        Drop(new(0, 1.5f, 45.6f), new(0, 0, 3));
        shot.Fly();
        Assert.True(shot.IsGoal);
    }

    [Theory]
    [InlineData(-4.8f, 30.6f, 2.4f, 0.2f)]
    [InlineData(6.2f, 31.3f, -2.4f, 1f)]
    [InlineData(0.5f, 25f, 3.2f, 0.2f)]
    [InlineData(11f, 36f, -3.2f, 1f)]
    [InlineData(0.5f, 25f, 1.6f, 1.2f)]
    public void The_net_holds_the_ball_inside_the_goal(float fromX, float fromZ, float x, float y)
    {
        shot.Freeze(InFull(From(new(fromX, 0, fromZ), SCSequenceDifficulty.TUTORIAL)));
        Keeper.DisableColliders();
        shot.Swipe(new(x, y, GoalLine));
        shot.Fly();
        Assert.True(shot.IsGoal);
        for (var frame = 0; frame < 90; frame++)
        {
            shot.Game.Seconds(1 / 60f);
            var ball = Controller.Ball.Object.Position - new Vector3(0, 0, GoalLine);
            Assert.InRange(Math.Abs(ball.X), 0, GoalNet.HalfWidth);
            Assert.InRange(ball.Z, 0, 3);
            if (Math.Abs(ball.X) > 3.5f) Assert.InRange(ball.Z, 0, GoalNet.DepthAt(ball.Y) + 0.1f);
            if (ball.Y < 0.2f) Assert.InRange(ball.Z, 0, GoalNet.Depth);
        }
    }

    [Fact]
    public void A_ball_off_the_post_that_nobody_touches_is_out_after_a_second_and_a_third()
    {
        shot.Freeze(Front, SCSequenceDifficulty.TUTORIAL);
        shot.Swipe(new(-3.72f, 1.4f, GoalLine));
        shot.Game.Until(() => shot.Count(SCEventTypes.BallCollidedPost) > 0);
        var hit = Clock.Game;
        shot.Fly();
        Assert.Equal(BallMovementMode.Out, BallMode);
        Assert.Equal(1.33f, Clock.Game - hit, 0.06f);
    }

    [Fact]
    public void A_shot_crosses_the_line_as_fast_as_it_flew()
    {
        foreach (var place in Places)
        {
            shot.Freeze(place, SCSequenceDifficulty.TUTORIAL);
            Keeper.DisableColliders();
            shot.Swipe(TopCorner);
            shot.Game.Until(() => BallMode != BallMovementMode.Path);
            Assert.InRange(Controller.Ball.velocity.Length() / Controller.BallVelocity, 0.9f, 1.1f);
        }
    }

    [Theory]
    [InlineData(3.2f, 2f, true, false)]
    [InlineData(-3.2f, 0.3f, false, true)]
    [InlineData(3.2f, 1.1f, false, false)]
    public void A_goal_says_through_which_corner_it_went(float x, float y, bool isTop, bool isBottom)
    {
        Assert.True(shot.Scores(From(Front, SCSequenceDifficulty.TUTORIAL), new(x, y, GoalLine)));
        shot.Play.Continue();
        Assert.Equal((isTop, isBottom), (shot.Play.Result.topCorner, shot.Play.Result.bottomCorner));
        Assert.Equal(20, shot.Play.Result.goalDistance, 0.6f);
    }

    [Fact]
    public void A_shot_from_where_none_is_allowed_goes_past_the_goal_and_is_slower()
    {
        shot.Freeze(From(Front, mayShoot: false));
        Kick(TopCorner, SwipeMode.Shoot);
        Assert.True(Controller.PathEndPoint is { X: > HalfGoal } or { Y: > GoalHeight });
        var usual = KickSkills.ApplyPlayerShootSkill(Controller.ShootingAgent!.Stats.Shoot);
        Assert.Equal(1.2f * usual, Controller.SkillPower_SpeedScalar, 0.001f);
        shot.Fly();
        Assert.False(shot.IsGoal);
    }

    [Theory]
    [InlineData(SwipeMode.Pass, 15, 1f, true, 15)]
    [InlineData(SwipeMode.Pass, 30, 1f, false, 30)]
    [InlineData(SwipeMode.Pass, 50, 1f, false, 42)]
    [InlineData(SwipeMode.Default, 19, 0f, true, 19)]
    [InlineData(SwipeMode.Default, 21, 0f, false, 21)]
    public void A_short_pass_stays_low_and_too_long_a_one_is_shortened(SwipeMode mode, float length, float height, bool isLow, float flown)
    {
        shot.Freeze(From(new(0, 0, -10), mayShoot: false));
        var from = Controller.CurrentBallPositionXZ();
        Kick(from + new Vector3(0, height, length), mode);
        Assert.Equal(isLow, Controller.IsLowShoot);
        Assert.Equal(flown, Controller.PathTargetPoint.Z - from.Z, 0.1f);
    }

    [Fact]
    public void The_bounces_after_a_high_ball_are_known_when_it_lands()
    {
        shot.Freeze(From(new(0, 0, -10), mayShoot: false));
        Kick(new(0, 0, 15), SwipeMode.Default);
        Vector3[] points = [];
        Controller.GetPostBounceInstance()!.OnPointsCachedCallback += known => points = known;
        shot.Game.Until(() => points.Length > 0);
        Assert.Equal(Controller.PathDuration, Controller.ElapsedTimeFromStart, 0.2f);
        Assert.Equal(10, points.Length);
        Assert.Equal(15, points[0].Z, 0.1f);
        Assert.Equal(points.OrderBy(point => point.Z), points);
    }

    [Theory]
    [InlineData(3.2f, 2f, 0.25f)]
    [InlineData(3.9f, 1f, 0.25f)]
    [InlineData(2f, 1f, 0.75f)]
    public void Fine_shots_and_near_misses_are_slowed_the_most_from_far_and_from_close(float x, float y, float pace)
    {
        foreach (var place in new[] { Front, Close })
        {
            shot.Freeze(place);
            shot.Swipe(new(x, y, GoalLine));
            var slowest = 1f;
            shot.Fly(() => slowest = Math.Min(slowest, Clock.Scale));
            Assert.Equal(pace, slowest, 0.02f);
        }
    }

    [Fact]
    public void Without_a_stop_of_time_the_ball_flies_when_the_foot_meets_it()
    {
        shot.Freeze(From(Front) with { useTimeStop = false });
        Assert.Equal(1, Clock.Scale);
        shot.Swipe(TopCorner);
        Assert.Equal(BallMovementMode.Init, BallMode);
        shot.Game.Seconds(0.35f);
        Assert.Equal(BallMovementMode.Path, BallMode);
    }
}
