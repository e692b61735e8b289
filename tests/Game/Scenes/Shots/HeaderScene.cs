using Game.Testing;
using Tests.Match.Ball;

namespace Tests.Visual;

/// <summary>A corner is met in the air. The first header goes wide and is taken back, the second goes in.</summary>
sealed class HeaderScene : ShotScene
{
    protected override void Shoot()
    {
        Begin(StoredPlay.Named("penalty-spot").Request(SCSequenceDifficulty.EASY));
        Aim(ShotTry.Controller.ShootingAgent!.CurrentActionPoint!.AutoplayShootPoint.Position);
        Film("corner", 3, 0.4f);
        Until("time stops for the header", () => ShotTry.Controller.IsAwaitingSwipe);
        Film("header", 1, 0.7f);
        Aim(ShotTry.Wide);
        Film("wide", 2, 0.4f);
        Tap("Try again");
        Until("the ball is ready again", () => ShotTry.Controller.IsAwaitingSwipe);
        Film("again", 1, 0.7f);
        Aim(ShotTry.TopCorner);
        Film("goal", 3, 0.5f);
        Expect("Replay");
        Film("replay", 15, 0.55f);
    }
}
