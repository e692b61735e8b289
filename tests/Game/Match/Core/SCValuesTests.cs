using static Game.Match.Ai.Agent;

namespace Tests.Match.Core;

public class SCValuesTests
{
    [Theory]
    [InlineData(1, 90, BallControlMode.DEFAULT, 0.19992)]
    [InlineData(0, 0, BallControlMode.DEFAULT, 0.19278)]
    [InlineData(0.3, -45, BallControlMode.CHASING_BALL, 0.194505)]
    [InlineData(0.3, 30, BallControlMode.WAITING_BALL, 0.1666)]
    [InlineData(-7, 200, BallControlMode.DEFAULT, 0.19942)] // a ball below the grass counts as one on it
    public void The_touch_comes_earlier_or_later_with_height_and_angle(float height, float angle, BallControlMode mode, float expected)
    {
        using var game = new TestGame();
        Assert.Equal(expected, SCValues.GetControlDelay(height, angle, mode), 4);
    }

    [Fact]
    public void A_ball_from_the_other_side_mirrors_the_footballers_place()
    {
        using var game = new TestGame();
        AssertNear(new(0.0981f, 0, -0.0719f), SCValues.GetControlOffset(0.275f, -90, BallControlMode.DEFAULT));
        AssertNear(new(0.2905f, 0, -0.3945f), SCValues.GetShootOffset(2, 0.5f, mirror: true));
    }

    static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.0001f, $"{actual} is not {expected}");
}
