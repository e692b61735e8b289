/*
 * Ties a display straight to the menu's load and unload and to the main navigation being enabled
 * and disabled. Started finds the widgets and subscribes the handlers; on unload the same four
 * subscriptions are taken back.
 */
namespace Game.Ui.Shell;

/// <summary>A display that follows the menu's signals by itself, without the manager.</summary>
public abstract class BaseUpdater : Component
{
    protected abstract void SetReferences();
    protected abstract void SuscribeOnLoad();
    protected abstract void SuscribeOnEnabled();
    protected abstract void UnsuscribeOnDisabled();
    protected abstract void UpdateValue();
    protected abstract void UpdateTweenValue();

    protected override void Started()
    {
        SetReferences();
        ZVGameManager.Instance.OnMenuLoadCallback += SuscribeOnLoad;
        ZVGameManager.Instance.OnMenuUnloadCallback += UnsuscribeOnUnload;
        Menu_Production_LS.Instance.MainNavigationGUI.OnEnabledCallback += SuscribeOnEnabled;
        Menu_Production_LS.Instance.MainNavigationGUI.OnDisabledCallback += UnsuscribeOnDisabled;
    }

    /// <summary>
    /// Undoes Started's subscriptions, its own included. A new one there needs its counterpart
    /// here, or the event would hold on to this display.
    /// </summary>
    void UnsuscribeOnUnload()
    {
        ZVGameManager.Instance.OnMenuLoadCallback -= SuscribeOnLoad;
        ZVGameManager.Instance.OnMenuUnloadCallback -= UnsuscribeOnUnload;
        Menu_Production_LS.Instance.MainNavigationGUI.OnEnabledCallback -= SuscribeOnEnabled;
        Menu_Production_LS.Instance.MainNavigationGUI.OnDisabledCallback -= UnsuscribeOnDisabled;
    }
}
