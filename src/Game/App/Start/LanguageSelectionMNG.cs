namespace Game.App;

/// <summary>Speaks the language that the player has chosen, and at the first start that of his device.</summary>
public sealed class LanguageSelectionMNG : Component
{
    const string Usual = "English";

    protected override void Created()
    {
        // A scene that is opened by itself keeps the language that it was given.
        if (GameLaunch.InstanceOrNone is null) return;
        if (!Settings.Has(PlayerPrefKeys.SETTINGS_LANGUAGE))
        {
            Debugger.Log("INPUT", "-----LEYENDO IDIOMA DEL DISPOSITIVO----");
            Debugger.Log("INPUT", $"-----{Device.Language}----");
            Settings.Set(PlayerPrefKeys.SETTINGS_LANGUAGE, Known(Device.Language));
        }
        Texts.Language = Known(Settings.Get(PlayerPrefKeys.SETTINGS_LANGUAGE, Usual));
    }

    /// <summary>The column of the text tables for the name of a language.</summary>
    static string Known(string language) => LanguageChoice.All.FirstOrDefault(choice => choice.Name == language)?.Texts ?? Usual;
}
