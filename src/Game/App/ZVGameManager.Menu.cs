namespace Game.App;

/// <summary>Arrives in the menu.</summary>
public sealed partial class ZVGameManager
{
    /// <summary>There is no menu scene yet: the overlay leaves, and whoever waits goes on.</summary>
    public IEnumerator<Wait> LoadMenu(string fromScene, Action? onFinished = null)
    {
        yield return Wait.NextFrame;
        Touches.TakesSeveral = false;
        Overlay.SetLoadFinished();
        if (fromScene != SplashScene) yield return Wait.Until(Overlay.IsTimeFinished);
        onFinished?.Invoke();
    }
}
