namespace Tests.Match.Ball;

/// <summary>What the player sees and feels when he shoots.</summary>
public class ShotTests
{


    [Fact]
    public void The_frozen_picture_shows_ball_goalkeeper_and_both_posts()
    {
        using var shot = new ShotTry();
        foreach (var place in ShotTry.Places)
        {
            shot.Freeze(place);
            var ball = ShotTry.Camera.ToViewport(ShotTry.Ball.CurrentBallPosition());
            Assert.InRange(ball.Y, 0.15f, 0.35f);
            foreach (var seen in new Vector3[] { new(-ShotTry.HalfGoal, 0, ShotTry.GoalLine), new(ShotTry.HalfGoal, ShotTry.GoalHeight, ShotTry.GoalLine), ShotTry.Keeper.Object.Position })
            {
                var at = ShotTry.Camera.ToViewport(seen);
                Assert.InRange(at.X, 0.03f, 0.97f);
                Assert.InRange(at.Y, ball.Y + 0.2f, 0.9f);
            }
        }
    }

    [Fact]
    public void A_straight_swipe_flies_straight_wherever_it_aims()
    {
        using var shot = new ShotTry();
        foreach (var place in ShotTry.Places)
            foreach (var height in new[] { 0.3f, 1.3f, 2.2f })
                foreach (var x in new[] { -3f, 0.5f, 3 })
                {
                    shot.Freeze(place);
                    shot.Swipe(new(x, height, ShotTry.GoalLine));
                    var ball = ShotTry.Ball;
                    Assert.Equal(BallMovementMode.Path, ball.Ball.MovementMode);
                    var most = Vector3.Distance(place, new(x, 0, ShotTry.GoalLine)) / 30 * ball.SkillTechnique_EffectScalar;
                    Assert.InRange(ball.BallCurves.MaxEffectDistance, 0, most * 0.1f);
                }
    }

    [Theory]
    [InlineData(0.12f)]
    [InlineData(-0.12f)]
    public void A_swipe_that_bulges_bends_the_ball_to_that_side_and_still_hits_its_target(float bulge)
    {
        using var shot = new ShotTry();
        shot.Freeze(ShotTry.Front, SCSequenceDifficulty.TUTORIAL);
        shot.Swipe(new(0.5f, 1.9f, ShotTry.GoalLine), bulge);
        float widest = 0, end = 0;
        shot.Fly(() =>
        {
            var at = ShotTry.Ball.CurrentBallPosition();
            if (MathF.Abs(at.X - 0.5f) > MathF.Abs(widest)) widest = at.X - 0.5f;
            if (ShotTry.Ball.Ball.MovementMode == BallMovementMode.Path) end = at.X;
        });
        Assert.Equal(MathF.Sign(bulge), MathF.Sign(widest));
        Assert.InRange(MathF.Abs(widest), 0.4f, 2);
        Assert.InRange(end, 0.1f, 0.9f);
    }

    [Fact]
    public void The_ball_stays_in_the_picture_until_it_touches_something()
    {
        using var shot = new ShotTry();
        foreach (var place in ShotTry.Places)
            foreach (var target in new Vector3[] { new(-3.4f, 0.3f, 45), new(3.4f, 2.2f, 45), new(-3.9f, 2, 45), new(1, 3, 45) })
            {
                shot.Freeze(place);
                shot.Swipe(target);
                shot.Fly(() =>
                {
                    if (ShotTry.Ball.Ball.MovementMode != BallMovementMode.Path) return;
                    var at = ShotTry.Camera.ToViewport(ShotTry.Ball.CurrentBallPosition());
                    Assert.True(at is { X: > 0.05f and < 0.95f, Y: > 0.05f and < 0.95f }, $"from place {place} to {target} the ball is at {at} in the picture");
                });
            }
    }
}
