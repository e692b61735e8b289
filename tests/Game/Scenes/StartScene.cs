namespace Tests.Visual;

/// <summary>From the splash through the start list into a tryout, and back.</summary>
sealed class StartScene : VisualScene
{
    const string PlayButton = "Button_Play";

    protected override void Steps()
    {
        Use(new TestGame());
        GameLaunch.Begin();
        Seconds(0.1f);
        Picture("the ball lies ready");
        Seconds(0.35f);
        Picture("the ball flies");
        Seconds(0.3f);
        Picture("the name comes");
        Seconds(0.5f);
        Picture("splash");
        Expect(PlayButton);
        Seconds(0.6f);
        Check("the splash is gone", () => !ZVGameManager.Instance.Splash_Screen.Exists());
        Picture("list");

        Tap("Kickabout");
        Until("the tryout is seen", () => Scenes.IsLoaded("Kickabout") && !LoadingScreenHelper.Instance.IsLoading);
        Check("the list is gone", () => !Scenes.IsLoaded(ZVGameManager.StartListScene));
        Resize(1280, 720);
        Press(Key.Escape);
        Expect("Label_Tagline");
        Seconds(0.4f);
        Picture("wide splash");
        Expect(PlayButton);
        Seconds(0.6f);
        Check("the tryout is gone", () => !Scenes.IsLoaded("Kickabout"));
        Picture("wide list");
    }
}
