namespace Game.App;

/// <summary>Leads from one scene to another.</summary>
public sealed partial class ZVGameManager
{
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
    /// <summary>Nothing raises these yet.</summary>
    public Signal OnTrainingLoadCallback = new(), OnTrainingUnloadCallback = new();

    public static bool IsMenu() => Menu_Production_LS.InstanceOrNone.Exists() && !MatchGamePlay_LS.InstanceOrNone.Exists() && !Entrenamiento3D_LS.InstanceOrNone.Exists();
    public static bool IsMatch() => MatchGamePlay_LS.InstanceOrNone.Exists() && !Entrenamiento3D_LS.InstanceOrNone.Exists();
    public static bool IsTraining() => Entrenamiento3D_LS.InstanceOrNone.Exists();

    public void LaunchLoadMenu(string fromScene, Action? onFinished = null) => Run(LoadMenu(fromScene, onFinished));

    public IEnumerator<Wait> LoadMenu(string fromScene, Action? onFinished = null)
    {
        yield break;
    }

    public void StartMatch() { }
    public void LoadingFinished() { }
    public void MatchLoadingFinished() { }

    public IEnumerator<Wait> FinishMatch()
    {
        yield break;
    }

    public IEnumerator<Wait> StartMatchTuto()
    {
        yield break;
    }

    public void StartOnlineMatch(Action? onSceneLoaded) { }
    public void FinishCharacterSelection() { }

    public void LaunchReloadGlobalPersistant(string fromScene) => LaunchReloadGlobalPersistant([fromScene]);
    public void LaunchReloadGlobalPersistant(IReadOnlyList<string> fromScenes) { }
}
