using Game.Testing;

namespace Tests.Visual;

/// <summary>From the splash into a career, and from the start list into a tryout and back.</summary>
sealed class StartScene : VisualScene
{
    const string PlayButton = "Button_Play";

    protected override void Steps()
    {
        var career = Use(CareerTry.Installed(frameSeconds: 1 / 60f));
        career.Launch(new());
        Seconds(0.1f);
        Picture("the ball lies ready");
        Seconds(0.35f);
        Picture("the ball flies");
        Seconds(0.3f);
        Picture("the name comes");
        Seconds(0.5f);
        Picture("splash");
        Until("the splash is gone, and the menu is there", () => CareerTry.IsAtHome);
        Picture("home");

        career.Close();
        GameLaunch.Begin(ZVGameManager.StartListScene);
        Expect(PlayButton);
        Seconds(0.6f);
        Picture("list");

        Tap("Kickabout");
        Until("the tryout is seen", () => Scenes.IsLoaded("Kickabout") && !LoadingScreenHelper.Instance.IsLoading);
        Check("the list is gone", () => !Scenes.IsLoaded(ZVGameManager.StartListScene));
        Resize(1280, 720);
        Press(Key.Escape);
        Until("the tryout is gone", () => !Scenes.IsLoaded("Kickabout"));
        Expect(PlayButton);
        Seconds(0.6f);
        Picture("wide list");
    }
}
