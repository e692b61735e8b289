using Tests.Match.Ball;

namespace Tests.Visual;

/// <summary>A player without gems wants another try, goes to the shop, comes back with some and pays.</summary>
sealed class GemQuestionScene : ShotScene
{
    protected override void Shoot()
    {
        Begin(ShotTry.From(ShotTry.Front));
        Scenes.Active.Add(new SceneObject("Match")).Add<MatchMNG>();
        PlayerMNG.Instance.Gems = 0;
        Shot.MissUntilOffer();
        Film("offer", 1, 0.5f);
        Tap("Try again");
        Film("question", 1, 0.5f);
        Tap("Yes");
        Film("shop", 1, 5);
        Check("the offer waits", () => ShotTry.Replay.ReplayOn);
        PlayerMNG.Instance.Gems = 10;
        Tap("Container_Shop/Button_Close");
        Film("offer again", 1, 0.5f);
        Tap("Try again");
        Until("the ball is ready again", () => ShotTry.Controller.IsAwaitingSwipe);
        Check("he has paid one gem", () => PlayerMNG.Instance.Gems == 9);
    }
}
