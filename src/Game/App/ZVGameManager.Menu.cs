namespace Game.App;

/// <summary>Arrives in the menu. For tryouts, which have no career, the start list stands in its place.</summary>
public sealed partial class ZVGameManager
{
    public const string StartListScene = "StartList";
    /// <summary>For the careers of tryouts, whose save files keep clear of every real career's.</summary>
    public const int TrialProfileSlot = 99;

    /// <summary>The scene that was chosen in the start list or on the command line, while it is there.</summary>
    public string? Tryout { get; private set; }

    /// <summary>No real career is being played.</summary>
    bool IsTrial => Tryout is not null || SelectedProfile == TrialProfileSlot;

    public IEnumerator<Wait> LoadMenu(string fromScene, Action? onFinished = null)
    {
        yield return Run(OpenMenu());
        if (IsTrial)
        {
            if (fromScene == MatchArtScene) yield return Run(ReportMatch());
        }
        else if (fromScene == MainMenuScene || OnlineMatchINFO.OnlineMatchStarted)
        {
            OnlineMatchMNG.InstanceOrNone?.SetMatchFinished();
            Menu_Production_LS.Instance.ShowMainNavPanel();
        }
        else if (fromScene == MatchArtScene)
        {
            yield return Run(ReportMatch());
            if (!IsTutorialAt(TutorialSteps.SelectTeam)) Menu_Production_LS.Instance.ShowPostMatch(true);
        }
        else if (fromScene == SplashScene) yield return Run(LoadStoredCareer());
        yield return Wait.NextFrame;
        Touches.TakesSeveral = false;
        Overlay.SetLoadFinished();
        if (Overlay.IsLoading) yield return Wait.Until(Overlay.IsTimeFinished);
        onFinished?.Invoke();
    }

    IEnumerator<Wait> OpenMenu()
    {
        // The menu is in front of the pitch, and must not be seen before the overlay has covered that.
        if (Overlay.IsLoading) yield return Wait.Until(() => Overlay.IsCovered || !Overlay.IsLoading);
        // A tryout that has started a match shows what came of it.
        if (Tryout is null && !Menu_Production_LS.InstanceOrNone.Exists()) Scenes.Load(IsTrial ? StartListScene : MainMenuScene);
        QualitySystem.Instance.SetMode(QualitySystem.Mode.Cinematic);
        SoundMNG.Instance.PlayBackgroundMusic(SoundMNG.BackGroundMusic.MainMenu);
        yield return Wait.NextFrame;
        OnMenuLoadCallback.Raise();
    }

    /// <summary>Leaves the start list for one of its scenes.</summary>
    public void StartTryout(string scene) => Run(SwitchToTryout(scene));

    IEnumerator<Wait> SwitchToTryout(string scene)
    {
        SoundMNG.Instance.StopMusica();
        Overlay.ShowLoading(StartListScene);
        yield return Wait.Until(() => Overlay.IsCovered);
        // Marked before the scene opens, for it may start a switch of its own, which must not count as finished.
        Overlay.SetLoadFinished();
        QualitySystem.Instance.SetMode(QualitySystem.Mode.InGame);
        Touches.TakesSeveral = true;
        OpenTryout(scene);
    }

    void OpenTryout(string scene)
    {
        Tryout = scene;
        if (!Scenes.IsLoaded(scene)) Scenes.Load(scene);
    }
}
