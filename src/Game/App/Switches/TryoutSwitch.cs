namespace Game.App;

/// <summary>Opens the scenes of tryouts, which need no career.</summary>
sealed class TryoutSwitch
{
    public string? Current { get; private set; }

    public IEnumerator<Wait> SwitchTo(string scene)
    {
        var overlay = LoadingScreenHelper.Instance;
        SoundMNG.Instance.StopMusica();
        overlay.ShowLoading(ZVGameManager.StartListScene);
        yield return Wait.Until(() => overlay.IsCovered);
        // Marked before the scene opens, for it may start a switch of its own, which must not count as finished.
        overlay.SetLoadFinished();
        QualitySystem.Instance.SetMode(QualitySystem.Mode.InGame);
        Touches.TakesSeveral = true;
        Open(scene);
    }

    public void Open(string scene)
    {
        Current = scene;
        if (!Scenes.IsLoaded(scene)) Scenes.Load(scene);
    }
}
