namespace Game.App;

/// <summary>
/// This run of the game and what it was asked to open. It outlives the soft restart.
/// Without one the persistent scene only stands ready, as most tests want it.
/// </summary>
public sealed class GameLaunch : Component, ISingle
{
    /// <summary>The scene to open at once, without splash and start list.</summary>
    public string? FirstScene { get; private set; }

    public static void Begin(string? firstScene = null)
    {
        if (firstScene is not null) Scenes.Check(firstScene);
        var launch = new SceneObject(nameof(GameLaunch));
        launch.Add<GameLaunch>().FirstScene = firstScene;
        Scenes.Keep(launch);
        Scenes.Load(ZVGameManager.GlobalPersistant);
    }

    protected override void Created() => EscapeKey.Claim(this, LeaveTryout);

    void LeaveTryout()
    {
        if (ZVGameManager.Instance.Tryout is null || LoadingScreenHelper.Instance.IsLoading) return;
        // A tryout can be left at any moment, and only a fresh start is sure to leave nothing of it behind.
        FirstScene = null;
        ZVGameManager.Instance.LaunchReloadGlobalPersistant([]);
    }
}
