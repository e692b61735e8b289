/*
 * Taps through the settings from the home screen and checks both what is shown and what is stored.
 * The steps form one chain over the game's own state: Switches leaves the sound off, the metres
 * off and the quality lowered, SocialNetwork starts in the panel that Switches left open, and
 * Language checks those three again after a reload and a restart. A step that is moved or left out
 * therefore changes what the later ones find.
 */
namespace Tests.Visual;

/// <summary>Each setting takes effect, and is still there after the restart that another language brings.</summary>
sealed class SettingsScene : MenuScene
{
    protected override void Steps()
    {
        StartAtHome();
        // Both are stored as text, and the empty default makes a missing entry fail. Metres must
        // start as on, or the check for them being off at the end would prove nothing.
        Check("metres and notifications are stored as on", () => Settings.Get(PlayerPrefKeys.SETTINGS_MEASUREMENT_UNIT, "") == "True"
            && Settings.Get(PlayerPrefKeys.SETTINGS_NOTIFICATIONS, "") == "True");
        DropDown();
        Switches();
        SocialNetwork();
        Language();
    }

    void DropDown()
    {
        TapAndWait("Button_Settings");
        TapAndWait("Button_Sound");
        Expect("Button_Sound_Off");
        Check("all is silent", () => !SoundMNG.IsMusicOn && !PlayerSettings.Effects);
        Picture("list");
        // This second tap brings the sound back, so that the toggle in Switches is what leaves it
        // off for the final check.
        TapAndWait("Button_Sound");
        TapAndWait("Label_Elo_Value");
        Check("a tap beside it closes the list", () => Sight.PlaceOf("Button_Sound") is null);
    }

    void Switches()
    {
        OpenSettings();
        TapAndWait("Sound/Toggle");
        TapAndWait("MeterYard/Button_Next");
        var slider = Sight.PlaceOf("Slider_Quality")!.Value;
        Running.Swipe(slider, slider - new Vector2(100, 0));
        Check("the quality is below the recommended", IsQualityLower);
        Picture("settings");
    }

    void SocialNetwork()
    {
        // The panel is still open here, so the missing button is due to the network and not to a
        // closed panel. It is then closed and opened again with the network connected.
        Check("without a network there is no button for it", () => Sight.PlaceOf("Button_ConnectFacebook") is null);
        TapAndWait("Button_Close");
        using var network = Online.PretendedNetwork.Connect();
        OpenSettings();
        TapAndWait("Button_ConnectFacebook/Container_Connect");
        Check("he is logged in", FacebookMNG.IsLoggedIn);
        Picture("connected");
        TapAndWait("Button_ConnectFacebook/Container_Connected");
        Check("he is logged out", () => !FacebookMNG.IsLoggedIn() && Sight.PlaceOf("Container_Connect") is not null);
    }

    void Language()
    {
        TapAndWait("Language/Button_Next");
        TapAndWait("Button_Close");
        TapAndWait("Button_Cancel");
        Check("no is no", () => Settings.Get("Language", "") == "English" && Sight.PlaceOf("Panel_Settings") is null);
        OpenSettings();
        TapAndWait("Language/Button_Next");
        TapAndWait("Button_Close");
        // The manager is kept before the tap, because Instance may name its successor after the
        // reload. The old one being destroyed is the sign that the reload has happened.
        var before = ZVGameManager.Instance;
        Tap("Button_Accept");
        Until("all has been loaded afresh", () => before.IsDestroyed);
        Career.WaitForHome();
        Check("the menu speaks German", () => Texts.Language == "German");
        Career.Restart();
        Seconds(1);
        Check("all is as it was set", () =>
            Texts.Language == "German" && !SoundMNG.IsMusicOn && !PlayerSettings.Metres && IsQualityLower());
        PlayerMNG.Instance.UpdateName("Maximiliano Echeverría");
        Navigation.GetContainerHomeGUI().UpdateHUDName();
        Career.Give(coins: 1234567, gems: 9999);
        Seconds(4);
        Picture("home in German");
        Resize(1280, 720);
        OpenSettings();
        Picture("wide settings");
    }

    /// <summary>
    /// Where the recommended quality is already VeryLow nothing lies below it, so VeryLow against
    /// VeryLow counts as lower too.
    /// </summary>
    static bool IsQualityLower() => QualitySystem.Instance is var quality && (quality.CurrentQuality < quality.RecomendedQuality
        || quality is { RecomendedQuality: QualitySystem.Quality.VeryLow, CurrentQuality: QualitySystem.Quality.VeryLow });

    void OpenSettings()
    {
        TapAndWait("Button_Settings");
        TapAndWait("Button_Options");
    }
}
