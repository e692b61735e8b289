namespace Game.App;

/// <summary>
/// Leads from one scene to another. One scene stays for the whole run; the others come and go on top of it, under the loading overlay.
/// </summary>
public sealed partial class ZVGameManager
{
    const string LogTag = "GAME_MANAGER";

    public const string GlobalPersistant = "Global_Persistant";
    public const string MainMenuScene = "Menu_Production";
    public const string MatchArtScene = "MatchArt";
    public const string MatchGamePlayScene = "MatchGamePlay";
    public const string TrainingArtScene = "TrainingArt";
    public const string CharacterSelectionScene = "ZVCharacterSelection";
    public const string NameGenScene = "NameGen";
    /// <summary>Where the player comes from at the start. No scene has this name.</summary>
    public const string SplashScene = "Splash";

    public Signal OnMenuLoadCallback = new(), OnMenuUnloadCallback = new();
    public Signal OnMatchLoadCallback = new(), OnMatchUnloadCallback = new();
    /// <summary>Nothing raises these.</summary>
    public Signal OnTrainingLoadCallback = new(), OnTrainingUnloadCallback = new();

    static LoadingScreenHelper Overlay => LoadingScreenHelper.Instance;

    public static bool IsMenu() => Menu_Production_LS.InstanceOrNone.Exists() && !MatchGamePlay_LS.InstanceOrNone.Exists() && !IsTraining();
    public static bool IsMatch() => MatchGamePlay_LS.InstanceOrNone.Exists() && !IsTraining();
    public static bool IsTraining() => Entrenamiento3D_LS.InstanceOrNone.Exists();

    protected override void Started()
    {
        SCEvents.Subscribe(SCEventTypes.LoadingFinished, LoadingFinished);
        SCEvents.Subscribe(SCEventTypes.MatchLoadingFinished, MatchLoadingFinished);
    }

    protected override void Destroyed()
    {
        SCEvents.Unsubscribe(SCEventTypes.LoadingFinished, LoadingFinished);
        SCEvents.Unsubscribe(SCEventTypes.MatchLoadingFinished, MatchLoadingFinished);
    }

    /// <summary>The new scene can be seen: the overlay leaves.</summary>
    public void LoadingFinished() => Overlay.SetLoadFinished();

    public void LaunchLoadMenu(string fromScene, Action? onFinished = null) => Run(LoadMenu(fromScene, onFinished));

    public void FinishCharacterSelection()
    {
        Overlay.ShowLoading(CharacterSelectionScene);
        LaunchLoadMenu(CharacterSelectionScene);
    }

    /// <summary>The soft restart: everything is loaded afresh, and the game begins as if it had just been opened.</summary>
    public void LaunchReloadGlobalPersistant(string fromScene) => LaunchReloadGlobalPersistant([fromScene]);

    public void LaunchReloadGlobalPersistant(IReadOnlyList<string> fromScenes) => Run(ReloadGlobalPersistant(fromScenes));

    public IEnumerator<Wait> ReloadGlobalPersistant(string fromScene) => ReloadGlobalPersistant([fromScene]);

    public IEnumerator<Wait> ReloadGlobalPersistant(IReadOnlyList<string> fromScenes)
    {
        Debugger.Log(LogTag, "ReloadGlobalPersistant");
        Run(Overlay.LoadingMultipleScenes(fromScenes));
        yield return Wait.Until(() => Overlay.IsCovered);
        ResumeTime();
        Scenes.LoadAlone(GlobalPersistant);
    }

    /// <summary>Does nothing here: a screen keeps what it draws with, so no scene takes another one's along when it goes.</summary>
    public static void CopyDrawcalls(string scene) { }

    /// <summary>A match that is left while its time stands still must not stop what comes next.</summary>
    static void ResumeTime() => Clock.Scale = 1;

    static IEnumerator<Wait> Load(params string[] scenes)
    {
        foreach (var scene in scenes)
        {
            Scenes.Load(scene);
            yield return Wait.NextFrame;
        }
    }
}
