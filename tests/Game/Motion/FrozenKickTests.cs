using Game.Testing;

namespace Tests.Motion;

/// <summary>What the player looks at while he aims.</summary>
public class FrozenKickTests
{
    [Theory]
    [InlineData("near-post", "Corner")]
    [InlineData("short-corner", "Corner")]
    [InlineData("over-the-wall", "FreeKick")]
    [InlineData("spot-kick", "Penalty")]
    [InlineData("back-to-goal", "Overhead")]
    public void In_a_real_play_the_ball_is_where_the_clip_strikes(string play, string state)
    {
        using var attempt = new PlayTry();
        attempt.AddAutoPlayer();
        attempt.Launch(StoredPlay.Named(play).Request());
        static Animator? Kicker() => BallController.Instance.IsAwaitingSwipe ? AIManager.Instance.AgentWithBall?.Animator : null;
        attempt.Game.Until(() => AIManager.InstanceOrNone is { IsReady: true } && Kicker()?.IsIn(state) == true, 30);

        var kicker = Kicker()!;
        Assert.InRange(Vector3.Distance(kicker.Object.ToWorld(kicker.Ball), BallController.Instance.CurrentBallPosition()), 0, 0.1f);
    }
}
