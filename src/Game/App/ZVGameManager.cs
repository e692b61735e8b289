namespace Game.App;

/// <summary>
/// The game's one manager: it starts the game, keeps the profile in use, and leads from scene to scene. One scene stays for the whole run;
/// the others come and go on top of it, under the loading overlay. The work of each switch is in the folder Switches.
/// </summary>
public sealed partial class ZVGameManager : Component, ISingle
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
    /// <summary>Stands in the menu's place while there is no career.</summary>
    public const string StartListScene = "StartList";
    /// <summary>For the careers of tryouts, whose save files keep clear of every real career's.</summary>
    public const int TrialProfileSlot = 99;

    readonly Subscriptions subscriptions = new();

    public Signal OnMenuLoadCallback = new(), OnMenuUnloadCallback = new();
    public Signal OnMatchLoadCallback = new(), OnMatchUnloadCallback = new();
    /// <summary>Nothing raises these.</summary>
    public Signal OnTrainingLoadCallback = new(), OnTrainingUnloadCallback = new();

    /// <summary>Save files are enciphered while this holds.</summary>
    public bool Enable_Encryption = true;

    /// <summary>The career in use. Settings and save files of a career carry its number.</summary>
    public int SelectedProfile { get; set; }
    /// <summary>The menu was reached from a match: the main navigation may show an advert.</summary>
    public bool AdNeededOnMainNav { get; set; }
    public bool LastMatchSkipped { get; set; }
    public bool FirstLoad { get; set; } = true;
    /// <summary>Written by the main navigation.</summary>
    public MainNavContainer CurrentCenteredNavContainer { get; set; }

    static LoadingScreenHelper Overlay => LoadingScreenHelper.Instance;

    internal MenuSwitch Menu => field ??= new(this);
    MatchSwitch Match => field ??= new(this);
    TryoutSwitch Tryouts => field ??= new();

    /// <summary>The scene that was chosen in the start list or on the command line, while it is there.</summary>
    public string? Tryout => Tryouts.Current;
    /// <summary>No real career is being played.</summary>
    internal bool IsTrial => Tryout is not null || SelectedProfile == TrialProfileSlot;

    public static bool IsMenu() => Menu_Production_LS.InstanceOrNone.Exists() && !MatchGamePlay_LS.InstanceOrNone.Exists() && !IsTraining();
    public static bool IsMatch() => MatchGamePlay_LS.InstanceOrNone.Exists() && !IsTraining();
    public static bool IsTraining() => Entrenamiento3D_LS.InstanceOrNone.Exists();

    protected override void Started()
    {
        subscriptions.Add(SCEventTypes.LoadingFinished, LoadingFinished);
        subscriptions.Add(SCEventTypes.MatchLoadingFinished, MatchLoadingFinished);
    }

    protected override void Destroyed() => subscriptions.Clear();

    /// <summary>The new scene can be seen: the overlay leaves.</summary>
    public void LoadingFinished() => Overlay.SetLoadFinished();
    public void MatchLoadingFinished() => MatchSwitch.Begin();

    public void LaunchLoadMenu(string fromScene, Action? onFinished = null) => Run(LoadMenu(fromScene, onFinished));
    public IEnumerator<Wait> LoadMenu(string fromScene, Action? onFinished = null) => Menu.Load(fromScene, onFinished);

    /// <summary>Takes down how things stand before the next match. The relationships come first, for the call-up depends on them.</summary>
    public void ConfigureNextMatch()
    {
        // Asking a finished season for its next match would start the next one.
        if (CompetitionManager.Instance.TemporadaOrNone is { TemporadaJugadorFinalizada: true }) return;
        RelationsINFO.Init(RelacionesMNG.Instance, PlayerMNG.Instance.GetForzarSustituto);
        MatchINFO.InitNewMatch();
        TakeSkills();
    }

    internal static void TakeSkills()
    {
        var skills = SkillsMNG.Instance;
        PlayerSkillsINFO.Init(skills.GetPower(), skills.GetTechnique(), skills.GetFreekicks(), skills.GetFight(), skills.GetSpeed());
    }

    /// <summary>Leaves the menu for a match. It begins when its scenes have told that they are there.</summary>
    public void StartMatch() => Match.Enter();
    public IEnumerator<Wait> StartMatchTuto() => Match.EnterTutorial();
    /// <summary>Leaves the menu for an online match, without an overlay.</summary>
    public void StartOnlineMatch(Action? onSceneLoaded) => Match.EnterOnline(onSceneLoaded);
    /// <summary>Leaves a match for the menu, or after the tutorial's match for the choice of a footballer.</summary>
    public IEnumerator<Wait> FinishMatch() => Match.Leave();

    /// <param name="type">1 is technique, 2 free kicks, anything else power.</param>
    public void StartTraining(int type, int level) => TrainingSwitch.Enter(this, type, level);
    public void FinishTraining() => Run(TrainingSwitch.Leave(this));

    /// <summary>Leaves the start list for one of its scenes.</summary>
    public void StartTryout(string scene) => Run(Tryouts.SwitchTo(scene));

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
        DataManager.InstanceOrNone?.WriteAllSaves();
        Scenes.LoadAlone(GlobalPersistant);
    }

    /// <summary>A match that is left while its time stands still must not stop what comes next.</summary>
    internal static void ResumeTime() => Clock.Scale = 1;

    internal void LeaveMenu()
    {
        // The routine that loads the pitch runs in the active scene. On a slow machine the menu is gone before it has finished.
        Scenes.MakeActive(GlobalPersistant);
        Overlay.ShowLoading(MainMenuScene);
        OnMenuUnloadCallback.Raise();
    }
}
