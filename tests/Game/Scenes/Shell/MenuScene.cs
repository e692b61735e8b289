using Game.Testing;

namespace Tests.Visual;

/// <summary>A scene that begins at Home, in a new career.</summary>
abstract class MenuScene : VisualScene
{
    protected CareerTry Career { get; private set; } = null!;

    protected static Menu_Production_LS Hub => Menu_Production_LS.Instance;
    protected static MainNavigationGUI Navigation => Hub.MainNavigationGUI;

    protected void StartAtHome()
    {
        Career = Use(new CareerTry());
        Seconds(1);
    }

    /// <summary>Waits until what the tap has opened stands still.</summary>
    protected void TapAndWait(string pathOrText)
    {
        Tap(pathOrText);
        Seconds(0.6f);
    }

    /// <summary>The menu goes and comes as it does around a match.</summary>
    protected void ReloadMenu(Action? meanwhile = null)
    {
        Hub.DeactivateMainNavPanel();
        ZVGameManager.Instance.OnMenuUnloadCallback.Raise();
        Scenes.Unload(ZVGameManager.MainMenuScene);
        Running.Frames();
        meanwhile?.Invoke();
        ZVGameManager.Instance.LaunchLoadMenu(ZVGameManager.MainMenuScene);
        Expect("Button_Play");
        Seconds(0.5f);
    }

    protected static T InHud<T>(string path) where T : class => Navigation.Find<T>("Panel_MainNav/Container_HUD/" + path);
    protected static T OnHome<T>(string path) where T : class =>
        Navigation.Find<T>("Panel_MainNav/ScrollView/Table/Container_Home/" + path);
}
