/*
 * Fills the settings window from the stored settings whenever it is enabled and writes each change
 * back as it is made. Sound, effects, notifications, quality and unit go to PlayerSettings or
 * QualitySystem, but a picked language is only stored: Texts.Language, the running one, changes in
 * Restart. The language buttons move idioma through LanguageChoice.All, and OnClickExit compares
 * that pick with the running language. If they differ, a popup leads to Answer, which either
 * restarts after a locked second or puts the running language back into the settings.
 */
namespace Game.Ui.Shell;

/// <summary>The settings. Each change is stored at once; another language needs a fresh start, which is asked for on leaving.</summary>
public sealed class SettingsPanel : Component
{
    const string Data = "Settings_Data/";
    const float RestartSeconds = 1;

    [Child("Button_Close")] readonly Button close = null!;
    [Child("Label_Version")] readonly Label Label_bundleVersion = null!;
    [Child("Label_Id")] readonly Label Label_id = null!;
    [Child(Data + "Sound/Toggle")] readonly Toggle oSwitchSonido = null!;
    [Child(Data + "SoundFx/Toggle")] readonly Toggle oSwitchEfectos = null!;
    [Child(Data + "Notification/Toggle")] readonly Toggle oSwitchNotificaciones = null!;
    [Child(Data + "Quality_Slider/Slider_Quality")] readonly Slider SliderCalidad = null!;
    [Child(Data + "MeterYard/Button_Next")] readonly Button BtNextUd = null!;
    [Child(Data + "MeterYard/Button_Prev")] readonly Button BtPrevUd = null!;
    [Child(Data + "MeterYard/Label_MeterYard_Selected")] readonly Label Input_udMedida = null!;
    [Child(Data + "Language/Button_Next")] readonly Button BtNextLang = null!;
    [Child(Data + "Language/Button_Prev")] readonly Button BtPrevLang = null!;
    [Child(Data + "Language/Container_Language_Selected/Flag")] readonly Picture Flag_Lang = null!;
    [Child(Data + "Language/Container_Language_Selected/Label_Language")] readonly Label Input_Lang = null!;
    [Child(Data + "Button_Support")] readonly Button support = null!;
    [Child(Data + "Button_ConnectFacebook")] readonly SceneObject socialNetwork = null!;

    GenericPopupConfigurer? question;
    /// <summary>
    /// Place in LanguageChoice.All of the language on display, which may differ from the one the
    /// game is running in.
    /// </summary>
    int idioma;

    static QualitySystem Levels => QualitySystem.Instance;
    string language => LanguageChoice.All[idioma].Texts;

    protected override void Created()
    {
        close.Tapped += OnClickExit;
        oSwitchSonido.Changed += _ => SwitchSonido();
        oSwitchEfectos.Changed += _ => SwitchEfectos();
        oSwitchNotificaciones.Changed += _ => SwitchNotificaciones();
        SliderCalidad.DragFinished += OnQualitySlider;
        BtPrevUd.Tapped += PrevUdMedidaClick;
        BtNextUd.Tapped += NextUdMedidaClick;
        BtPrevLang.Tapped += PrevLanguageClick;
        BtNextLang.Tapped += NextLanguageClick;
        support.Tapped += SendProfileData.Instance.ShowSupportPopup;
    }

    protected override void Enabled()
    {
        var account = PlayfabManager.Instance;
        Label_bundleVersion.Text = GameVersion.Text;
        Label_id.Text = account.PlayfabId + (account.Testing ? " [TEST]" : "");
        (oSwitchSonido.Selected, oSwitchEfectos.Selected) = (PlayerSettings.Music, PlayerSettings.Effects);
        oSwitchNotificaciones.Selected = PlayerSettings.Notifications;
        // One step for each quality from 0 to BestChoice, so the value below is a share: if
        // BestChoice were 2, there would be 3 steps and quality 1 would sit at 0.5.
        SliderCalidad.Steps = (int)Levels.BestChoice + 1;
        SliderCalidad.Value = (float)Levels.ChosenQuality / (int)Levels.BestChoice;
        support.Active = SendProfileData.CanSend;
        socialNetwork.Active = FacebookMNG.IsAvailable;
        ShowUnit();
        // A stored language that is not in the list gives a negative place, and the running
        // language is shown instead.
        var stored = LanguageChoice.PlaceOf(Settings.Get(PlayerPrefKeys.SETTINGS_LANGUAGE, ""));
        ShowLanguage(stored >= 0 ? stored : LanguageChoice.PlaceOf(Texts.Language));
        Menu_Production_LS.Instance.AvatarLuxuryShop?.Active = false;
    }

    public static string SuperOnOFF(bool isOn) => isOn ? "ON" : "OFF";

    /// <summary>
    /// Flips the stored setting and copies the result to the toggle, so the setting decides what is
    /// shown and the toggle's own new value is not read.
    /// </summary>
    public void SwitchSonido() => oSwitchSonido.Selected = PlayerSettings.Music = !PlayerSettings.Music;
    public void SwitchEfectos() => oSwitchEfectos.Selected = PlayerSettings.Effects = !PlayerSettings.Effects;
    public void SwitchNotificaciones() => oSwitchNotificaciones.Selected = PlayerSettings.Notifications = !PlayerSettings.Notifications;
    public void SwitchCalidad() => PlayerSettings.BestQuality = !PlayerSettings.BestQuality;
    public void SetCalidadBaja() => PlayerSettings.BestQuality = false;
    public void OnQualitySlider(float place)
    {
        // Turns the share back into a quality: with a BestChoice of 2, a place of 0.5 gives 1.
        // Rounding absorbs small float errors, which a bare cast would cut down to the quality
        // below.
        Levels.ChosenQuality = (QualitySystem.Quality)MathF.Round(place * (int)Levels.BestChoice);
        PlayerSettings.BestQuality = place == 1;
    }

    public void SwitchMedida() => ChooseUnit(metres: !PlayerSettings.Metres);
    public void PrevUdMedidaClick() => ChooseUnit(metres: true);
    public void NextUdMedidaClick() => ChooseUnit(metres: false);
    public void PrevLanguageClick() => ChooseLanguage(Math.Max(idioma - 1, 0));
    public void NextLanguageClick() => ChooseLanguage(Math.Min(idioma + 1, LanguageChoice.All.Count - 1));

    public void OnClickExit()
    {
        if (language == Texts.Language) Hide();
        else if (!question.Exists())
            question = ZVPopUpMNG.Instance.ShowPopUpOkAndCancel("K_Opciones_Reiniciar", "K_Opciones_CambioIdioma", "K_Yes", "K_No", Answer);
    }

    void Answer(PopUpButtons button)
    {
        Hide();
        ZVPopUpMNG.Instance.DismissPopUp();
        // Any button but OK counts as a refusal: the running language is stored again over the
        // pick, so the pick does not outlive the popup.
        if (button != PopUpButtons.BT_OK) ChooseLanguage(LanguageChoice.PlaceOf(Texts.Language));
        else
        {
            // Locked, so that nothing can be started in the second before the restart.
            LockScreenHelper.LockScreen();
            CallAfter(RestartSeconds, Restart);
        }
    }

    /// <summary>
    /// Sets the language before the reload, so that the main menu is loaded with the new one in
    /// place.
    /// </summary>
    void Restart()
    {
        Texts.Language = language;
        ZVGameManager.Instance.LaunchReloadGlobalPersistant(ZVGameManager.MainMenuScene);
    }

    /// <summary>
    /// Brings back the shop's avatar that Enabled hid, so leave the panel through here.
    /// </summary>
    void Hide()
    {
        Object.Active = false;
        Menu_Production_LS.Instance.AvatarLuxuryShop?.Active = true;
    }

    void ChooseUnit(bool metres)
    {
        PlayerSettings.Metres = metres;
        ShowUnit();
    }

    /// <summary>
    /// Disables the button of the unit in use: in metres only Next, which leads to yards, can be
    /// tapped.
    /// </summary>
    void ShowUnit()
    {
        (BtPrevUd.Enabled, BtNextUd.Enabled) = (!PlayerSettings.Metres, PlayerSettings.Metres);
        Input_udMedida.Key = PlayerSettings.Metres ? "K_Meters" : "K_Yards";
    }

    void ChooseLanguage(int place)
    {
        ShowLanguage(place);
        Settings.Set(PlayerPrefKeys.SETTINGS_LANGUAGE, language);
        Settings.Save();
    }

    /// <summary>
    /// Needs a place within the list, since All[place] throws on a negative one. At either end the
    /// button leading out of the list is disabled.
    /// </summary>
    void ShowLanguage(int place)
    {
        idioma = place;
        (BtPrevLang.Enabled, BtNextLang.Enabled) = (place > 0, place < LanguageChoice.All.Count - 1);
        Flag_Lang.Source = LanguageChoice.All[place].Flag;
        Input_Lang.Key = "K_" + LanguageChoice.All[place].Name;
    }
}
