namespace Game.App;

/// <summary>From the splash to the first thing that the player can do.</summary>
public sealed partial class ZVGameManager
{
    public Widget Splash_Screen = null!;

    /// <param name="firstScene">Opens at once, in the place of the start list.</param>
    public void StartGame(string? firstScene)
    {
        Debugger.Log("TMP", "DeviceID:" + GameServices.DeviceHash);
        QualitySystem.Instance.AutoConfigureQuality();
        RemoteConfigParams.Instance.Init();
        if (firstScene is null) Run(LeaveSplash());
        else OpenTryout(firstScene);
    }

    IEnumerator<Wait> LeaveSplash()
    {
        yield return Wait.Until(() => Splash_Screen.Get<SplashScreen>().IsOver);
        yield return Run(LoadMenu(SplashScene));
        Splash_Screen.Play(Splash_Screen.Look.Leave, back: true, then: Splash_Screen.Destroy);
    }
}
