using Tests.Match.Ball;

namespace Tests.Visual;

/// <summary>A player without gems wants another try, is told where gems come from, and pays once he has some.</summary>
sealed class GemQuestionScene : ShotScene
{
    protected override void Shoot()
    {
        Begin(ShotTry.From(ShotTry.Front));
        Scenes.Active.Add(new SceneObject("Match")).Add<MatchMNG>();
        PlayerMNG.Instance.Gems = 0;
        Shot.MissUntilOffer();
        Film("offer", 1, 1.1f);
        Tap("Try again");
        Film("notice", 1, 5);
        Check("the offer waits", () => ShotTry.Replay.ReplayOn);
        PlayerMNG.Instance.Gems = 10;
        Tap("OK");
        Film("offer again", 1, 1.1f);
        Tap("Try again");
        Until("the ball is ready again", () => ShotTry.Controller.IsAwaitingSwipe);
        Check("he has paid one gem", () => PlayerMNG.Instance.Gems == 9);
    }
}
