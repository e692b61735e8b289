using Game.App.Saves;

namespace Game.App;

/// <summary>
/// This run of the game and what it was asked to open. It outlives the soft restart.
/// Without one the persistent scene only stands ready, as most tests want it.
/// </summary>
public sealed class GameLaunch : Component, ISingle
{
    /// <summary>The scene to open at once, without splash and career.</summary>
    public string? FirstScene { get; private set; }

    /// <summary>What a device without a career starts with, in the place of the tutorial.</summary>
    public ReadyCareer? Career { get; private set; }

    /// <summary>What the disk has refused must not be lost in a soft restart.</summary>
    internal CareerFiles Files { get; } = new();

    public static void Begin(string? firstScene = null, ReadyCareer? career = null)
    {
        if (firstScene is not null) Scenes.Check(firstScene);
        ProfileReset.FinishReset();
        var launch = new SceneObject(nameof(GameLaunch));
        var run = launch.Add<GameLaunch>();
        (run.FirstScene, run.Career) = (firstScene, career);
        Scenes.Keep(launch);
        Scenes.Load(ZVGameManager.GlobalPersistant);
    }

    protected override void Created() => EscapeKey.Claim(Object, LeaveTryout);

    void LeaveTryout()
    {
        if (ZVGameManager.Instance.Tryout is null or ZVGameManager.StartListScene || LoadingScreenHelper.Instance.IsLoading) return;
        // A tryout can be left at any moment, and only a fresh start is sure to leave nothing of it behind.
        FirstScene = ZVGameManager.StartListScene;
        ZVGameManager.Instance.LaunchReloadGlobalPersistant([]);
    }
}
