namespace Game.Ui.Shell;

/// <summary>The small list under the cogwheel: sound, help, the settings and a fresh start.</summary>
public sealed class SettingGUI : Component
{
    const string DropDown = "Container_DropDown_Settings/";
    const float OpeningSeconds = 0.1f;

    /// <summary>What lies over the menu.</summary>
    public enum GUILocation { ACHIEVEMENTS = 1, TRAININGLEVELS, OTHER }

    [Child("Container_Settings")] readonly SceneObject ContainerSettings = null!;
    [Child("Container_Settings/" + DropDown + "Button_Sound")] readonly Button sound = null!;
    [Child("Container_Settings/" + DropDown + "Button_Help")] readonly Button help = null!;
    [Child("Container_Settings/" + DropDown + "Button_Options")] readonly Button options = null!;
    [Child("Container_Settings/" + DropDown + "Button_Reset")] readonly Button reset = null!;
    [Child("Panel_Settings")] readonly SettingsPanel oPanelSetting = null!;

    /// <summary>Opens the list. It stands in the head-up display.</summary>
    public Button? cogwheel { get; set; }
    public GUILocation currentLocation { get; set; } = GUILocation.OTHER;
    public bool IsListOpen => ContainerSettings.Active;

    protected override void Created()
    {
        cogwheel?.Tapped += ToggleDropDown;
        sound.Tapped += OnClickContainerSettingsSound;
        help.Tapped += OnClickContainerSettingsHelp;
        options.Tapped += OnClickSetting;
        reset.Tapped += OnClickContainerSettingsExit;
        Screen.AnyClicked += CloseWhenBeside;
        PlayerSettings.StoreDefaults();
    }

    public void OnClickContainerSettings()
    {
        ShowSoundIcon();
        help.Enabled = HelpMNG.Instance.HasHelp;
        ContainerSettings.Active = true;
    }

    public void OnClickContainerSettingsClose() => ContainerSettings.Active = false;

    /// <summary>All off when anything is on, else all on.</summary>
    public void OnClickContainerSettingsSound()
    {
        PlayerSettings.Music = PlayerSettings.Effects = !PlayerSettings.HasAnySound;
        ShowSoundIcon();
    }

    public void OnClickContainerSettingsHelp()
    {
        OnClickContainerSettingsClose();
        HelpMNG.Instance.ShowHelp();
    }

    public void OnClickContainerSettingsExit()
    {
        OnClickContainerSettingsClose();
        Object.GetOrAdd<ProfileReset>().ResetProfilePopUp();
    }

    public void OnClickSetting()
    {
        OnClickContainerSettingsClose();
        if (currentLocation == GUILocation.ACHIEVEMENTS) Menu_Production_LS.Instance.AchievementsGUI.OnExitClick();
        CallAfter(OpeningSeconds, ShowSettings);
    }

    public void OnClickSettingFromMenu() => ShowSettings();
    public void ShowSettings() => oPanelSetting.Object.Active = true;

    /// <summary>The second press of a double click does not close what the first has opened.</summary>
    void ToggleDropDown()
    {
        if (ContainerSettings.Active) OnClickContainerSettingsClose();
        else OnClickContainerSettings();
        cogwheel!.Renew();
    }

    void CloseWhenBeside(Widget clicked)
    {
        if (clicked != cogwheel && !clicked.IsIn(ContainerSettings)) OnClickContainerSettingsClose();
    }

    void ShowSoundIcon()
    {
        sound.Find("Button_Sound_On").Active = PlayerSettings.HasAnySound;
        sound.Find("Button_Sound_Off").Active = !PlayerSettings.HasAnySound;
    }
}
