/*
 * Launches the ball when the play, not a swipe, decides the kick. Both public methods reset the
 * ball, need an action point, turn its AllowShoot and ShootType into a swipe mode and pass the two
 * to LaunchAutoplay, which reads the target from the point. InterceptionKickPostConfig calls
 * AutoPlayInterceptionShoot when an attacker meets the ball on autoplay.
 */
namespace Game.Match.Ai;

/// <summary>Kicks in plays that run without the user. The play says where they go.</summary>
public sealed partial class Agent
{
    /// <summary>Here, or where he is about to be.</summary>
    ActionPoint? AutoplayPoint => CurrentActionPoint ?? SavedNextPoint.ActionPoint;

    public void AutoPlayShoot()
    {
        var ball = BallController.Instance;
        ball.Reset();
        if (AutoplayPoint is not { } from) return;
        var isShot = from.AllowShoot;
        ball.AutoplayInitBallLaunch(this);
        // AllowShoot outranks ShootType: a CORNER that allows a shot goes as Shoot, and as Pass
        // only when it does not.
        LaunchAutoplay(from, isShot ? SwipeMode.Shoot : from.ShootType switch
        {
            ActionPoint.ShotType.CROSSING_PASS or ActionPoint.ShotType.FREEKICK or ActionPoint.ShotType.CORNER => SwipeMode.Pass,
            ActionPoint.ShotType.PENALTY => SwipeMode.Shoot,
            _ => SwipeMode.Default,
        });
        // A shot out of a minigame only ends that mode. The goalkeeper gets the target of other
        // shots, if there is one, and a pass does neither.
        if (isShot && IsInMinigameMode) IsInMinigameMode = false;
        else if (isShot) AIManager.Instance.EnemyGoalkeeper?.CalcularParadaErronea(from.AutoplayShootPoint.Position);
        AIManager.Instance.ClearChosenOne();
        SetAgentWithoutBall();
        ZVCamera.Instance.FollowBallMode(false, false, false);
    }

    /// <summary>The same for a ball that he strikes first time.</summary>
    public void AutoPlayInterceptionShoot()
    {
        var ball = BallController.Instance;
        var from = AutoplayPoint;
        ball.Reset();
        IgnoreAnimStopTimeEvent = true;
        if (from is null) return;
        ZVCamera.Instance.FollowBallMode(false, false, false);
        ball.RestoreIgnorePathEndFlag();
        ball.AutoplayInitBallLaunch(this);
        SetAgentWithoutBall();
        // FREEKICK without AllowShoot is a Shoot here, but a Pass in AutoPlayShoot, so the two
        // tables cannot be merged as they stand.
        LaunchAutoplay(from, from.AllowShoot ? SwipeMode.Shoot : from.ShootType switch
        {
            ActionPoint.ShotType.CROSSING_PASS or ActionPoint.ShotType.CORNER => SwipeMode.Pass,
            ActionPoint.ShotType.FREEKICK or ActionPoint.ShotType.PENALTY => SwipeMode.Shoot,
            _ => SwipeMode.Default,
        });
        if (from.AllowShoot) AIManager.Instance.EnemyGoalkeeper?.CalcularParadaErronea(from.AutoplayShootPoint.Position);
        AIManager.Instance.ClearChosenOne();
    }

    static void LaunchAutoplay(ActionPoint from, SwipeMode mode) =>
        BallController.Instance.LaunchBall(
            from.AutoplayShootPoint.Position, mode, from.AutoplayLowSoot, isDefender: false, switchontime: false, fromButton: false);
}
