using Tests.Match.Ball;

namespace Tests.Visual;

/// <summary>A refused swipe, a miss, the offer, the rewind, and a second try that goes in.</summary>
sealed class RetryScene : ShotScene
{
    protected override void Shoot()
    {
        Begin(ShotTry.From(ShotTry.Front));
        Aim(ShotTry.Front + new Vector3(1, 0, 6));
        Film("refused", 1, 0.05f);
        Seconds(0.6f);
        Aim(ShotTry.Wide);
        Film("miss", 4, 0.4f);
        Expect("Try again");
        Film("offer", 1, 1);
        Tap("Try again");
        Film("rewind", 6, 0.18f);
        Until("the ball is ready again", () => ShotTry.Controller.IsAwaitingSwipe);
        Film("second try", 1, 0.5f);
        Aim(ShotTry.TopCorner);
        Until("it is a goal", () => Shot.IsGoal);
        Film("goal", 1, 0.3f);
    }
}
