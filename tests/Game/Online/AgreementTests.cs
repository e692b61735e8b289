using Game.Testing;

namespace Tests.Online;

/// <summary>The online play, shot on one device and shown on another whose frames and dice are different.</summary>
public class AgreementTests
{
    const int Shots = 60;

    [Fact]
    public void A_shot_ends_alike_for_the_one_who_watches_and_some_go_in()
    {
        var played = Shoot();
        Assert.InRange(played.Count(shot => shot.IsGoal), Shots / 6, Shots * 3 / 4);
        foreach (var framesASecond in new[] { 20, 90 })
        {
            using var watcher = new PlayTry(seed: framesASecond, 1f / framesASecond);
            var differing = played.Where(shot => Show(watcher, shot.Sent) != shot.IsGoal).ToList();
            Assert.True(differing.Count == 0, $"at {framesASecond} frames: {string.Join(", ", differing)}");
        }
    }

    /// <summary>All six plays of a match are this one: a side that is always open would make every match a draw.</summary>
    [Theory]
    [InlineData(-3.3f, true)]
    [InlineData(-2.7f, false)]
    [InlineData(2.7f, false)]
    [InlineData(3.3f, true)]
    public void Only_a_shot_close_to_either_post_goes_in(float x, bool isGoal)
    {
        using var shooter = new PlayTry();
        shooter.Launch(Request());
        shooter.Continue();
        shooter.Game.Seconds(0.7f);
        shooter.Swipe(new(x, 1, 45));
        Assert.Equal(isGoal, Outcome(shooter));
    }

    static List<(BallController.TouchSwipeParams Sent, bool IsGoal)> Shoot()
    {
        using var shooter = new PlayTry();
        var finger = shooter.AddAutoPlayer();
        (finger.Scatter, finger.ThinkSeconds) = (1.5f, 0.3f);
        BallController.TouchSwipeParams sent = default;
        finger.Object.Add<OnlineMatchMNGv2>().ShotMade += shot => sent = shot;
        OnlineMatchMNG.OnLineMatchInProgress = OnlineMatchMNG.ImPlaying = true;
        return [.. Enumerable.Range(0, Shots).Select(_ =>
        {
            shooter.Launch(Request());
            var isGoal = Outcome(shooter);
            return (sent, isGoal);
        })];
    }

    static bool Show(PlayTry watcher, BallController.TouchSwipeParams sent)
    {
        watcher.Launch(Request());
        watcher.Continue();
        watcher.Game.Frames();
        BallController.Instance.OnTouchSwipeFinishedSimulated(
            sent.TargetPos, sent.PathStartPoint, sent.SwipeMode, sent.EffectDirection, sent.MaxEffectDistance);
        return Outcome(watcher);
    }

    static SCSequenceConfig Request() => OnlinePlays.Request() with { skipCelebration = true };

    static bool Outcome(PlayTry play)
    {
        play.Game.Until(() => play.IsOver, 60);
        return play.Result.playerGoal;
    }
}
