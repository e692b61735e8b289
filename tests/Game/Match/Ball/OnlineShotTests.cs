using static Tests.Match.Ball.ShotTry;

namespace Tests.Match.Ball;

/// <summary>One device swipes, the other one shows the same flight.</summary>
public class OnlineShotTests
{
    static List<Vector3> Flight(ShotTry shot)
    {
        Keeper.DisableGoalkeeper();
        var curve = Controller.BallTarget.PathMover.Path!;
        return [.. Enumerable.Range(0, 11).Select(i => curve.PointAt(curve.Length * i / 10)), new(Controller.PathDuration)];
    }

    [Theory]
    [InlineData(2f, 0.12f)]
    [InlineData(0.3f, -0.1f)]
    public void The_values_that_are_sent_give_the_same_flight(float height, float bulge)
    {
        using var shot = new ShotTry();
        BallController.TouchSwipeParams sent = default;
        Scenes.Active.Add(new SceneObject("Online")).Add<OnlineMatchMNGv2>().ShotMade += values => sent = values;
        OnlineMatchMNGv2.OnLineMatchInProgress = OnlineMatchMNGv2.ImPlaying = true;
        shot.Freeze(Front);
        shot.Swipe(new(2.5f, height, GoalLine), bulge);
        var swiped = Flight(shot);

        OnlineMatchMNGv2.ImPlaying = false;
        shot.Freeze(Front);
        Controller.DisableSwipeFinish();
        shot.Swipe(TopCorner);
        Assert.Equal((BallMovementMode.Init, true), (BallMode, Controller.ShootZone.IsOpen));
        Show(sent);
        Assert.All(swiped.Zip(Flight(shot)), pair => Assert.InRange(Vector3.Distance(pair.First, pair.Second), 0, 0.001f));
    }

    static void Show(BallController.TouchSwipeParams sent) => Controller.OnTouchSwipeFinishedSimulated(
        sent.TargetPos, sent.PathStartPoint, sent.SwipeMode, sent.EffectDirection, sent.MaxEffectDistance);

    [Fact]
    public void Values_that_make_no_sense_are_dropped()
    {
        using var shot = new ShotTry();
        shot.Freeze(Front);
        var good = new BallController.TouchSwipeParams(TopCorner, Controller.CurrentBallPosition(), SwipeMode.Shoot, 1, 0.5f);
        Show(good with { TargetPos = new(float.NaN, 1, 45) });
        Show(good with { PathStartPoint = new(float.PositiveInfinity) });
        Show(good with { SwipeMode = (SwipeMode)3 });
        Show(good with { TargetPos = new(0, 1, 1e7f) });
        Show(good with { MaxEffectDistance = 1e7f });
        Show(good with { MaxEffectDistance = float.NaN });
        Assert.Equal(BallMovementMode.Init, BallMode);
        Show(good);
        Assert.Equal(BallMovementMode.Path, BallMode);
    }
}
