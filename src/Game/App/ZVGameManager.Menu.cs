namespace Game.App;

/// <summary>Arrives in the menu. Until the game has one, the start list stands in its place.</summary>
public sealed partial class ZVGameManager
{
    public const string StartListScene = "StartList";

    /// <summary>The scene that was chosen in the start list or on the command line, while it is there.</summary>
    public string? Tryout { get; private set; }

    public IEnumerator<Wait> LoadMenu(string fromScene, Action? onFinished = null)
    {
        // The list is in front of the pitch, and must not be seen before the overlay has covered that.
        if (Overlay.IsLoading) yield return Wait.Until(() => Overlay.IsCovered || !Overlay.IsLoading);
        // A tryout that has started a match shows what came of it.
        if (fromScene != MatchArtScene || Tryout is null) OpenStartList();
        QualitySystem.Instance.SetMode(QualitySystem.Mode.Cinematic);
        SoundMNG.Instance.PlayBackgroundMusic(SoundMNG.BackGroundMusic.MainMenu);
        yield return Wait.NextFrame;
        OnMenuLoadCallback.Raise();
        if (fromScene == MatchArtScene) yield return Run(ReportMatch());
        Touches.TakesSeveral = false;
        Overlay.SetLoadFinished();
        if (fromScene != SplashScene) yield return Wait.Until(Overlay.IsTimeFinished);
        onFinished?.Invoke();
    }

    void OpenStartList()
    {
        CloseTryout();
        if (!Scenes.IsLoaded(StartListScene)) Scenes.Load(StartListScene);
    }

    /// <summary>Leaves the start list for one of its scenes.</summary>
    public void StartTryout(string scene) => Run(SwitchToTryout(scene));

    IEnumerator<Wait> SwitchToTryout(string scene)
    {
        SoundMNG.Instance.StopMusica();
        Overlay.ShowLoading(StartListScene);
        yield return Wait.Until(() => Overlay.IsCovered);
        // First, for the scene may start a switch of its own, which must not be marked as finished.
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

    void CloseTryout()
    {
        if (Tryout is not null) Scenes.Unload(Tryout);
        Tryout = null;
    }
}
