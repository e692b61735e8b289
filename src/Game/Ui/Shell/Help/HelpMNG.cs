namespace Game.Ui.Shell;

/// <summary>Knows where in the menu the player is, and which help belongs there.</summary>
public sealed class HelpMNG : Component, ISingle
{
    public enum GUILocation
    {
        HOME_MAIN, HOME_SHOP, HOME_SOCIAL, HOME_TRAINING, HOME_TRAINING_LEVELS, HOME_EVENTS, LOAD_CAREER, ACHIEVEMENTS,
    }

    readonly Dictionary<GUILocation, IReadOnlyList<SceneObject>> m_GUILocationWidgets = [];
    GUILocation m_currentGUILocation;

    /// <summary>There is help for where the player is.</summary>
    public bool HasHelp => Widgets.Count > 0;

    IReadOnlyList<SceneObject> Widgets => m_GUILocationWidgets.GetValueOrDefault(m_currentGUILocation, []);

    protected override void Started() => ZVGameManager.Instance.OnMenuUnloadCallback += OnMenuUnload;

    /// <summary>Registers a place's help. A later list is ignored until the first one's menu has been unloaded.</summary>
    public void SetWidgetsForGUILocation(GUILocation location, IReadOnlyList<SceneObject> objects)
    {
        if (m_GUILocationWidgets.GetValueOrDefault(location) is not [{ IsDestroyed: false }, ..]) m_GUILocationWidgets[location] = objects;
    }

    public void SetCurrentLocation(GUILocation location)
    {
        // Help that is open could not be closed from another place.
        HideHelp();
        m_currentGUILocation = location;
    }

    public bool IsCurrentLocationLoadCareer() => m_currentGUILocation == GUILocation.LOAD_CAREER;

    public void ShowHelp()
    {
        foreach (var widget in Widgets)
        {
            widget.Active = true;
            foreach (var button in widget.All<HelpButtonHelper>()) button.ResetTween();
        }
        if (m_currentGUILocation == GUILocation.HOME_TRAINING) Menu_Production_LS.Instance.InventoryGUI.CenterOnSkills(smooth: false);
    }

    public void HideHelp()
    {
        foreach (var widget in Widgets) widget.OrNone()?.Active = false;
    }

    /// <summary>The press that closes the balloon opens that of another question mark, if it was on one.</summary>
    public void ShowHelpPopUp(PopupHelpConfig config) => ZVPopUpMNG.Instance.ShowPopUpHelp(config, () =>
    {
        ZVPopUpMNG.Instance.DismissPopUp();
        if (Touches.First is { Phase: TouchPhase.Began } press && Screen.ButtonAt(press.Position) is { } pressed && pressed != config.Target)
            pressed.AboveOrNone<HelpButtonHelper>()?.OnHelpClicked();
    });

    void OnMenuUnload() => m_GUILocationWidgets.Clear();
}
