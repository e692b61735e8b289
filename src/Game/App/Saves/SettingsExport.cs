namespace Game.App.Saves;

/// <summary>The settings as a save file, for the support mail: their own store lies outside the data folder.</summary>
static class SettingsExport
{
    const string SettingsFile = "PlayerPrefs.txt";

    /// <summary>Only values whose key is their name in <see cref="PlayerPrefKeys"/>, alone or with a career's number.</summary>
    public static void Save()
    {
        Debugger.Log("JSON", "Guardando playerprefs del perfil en formato JSON...");
        var endings = ProfileManager.Instance.Profiles.Keys.Select(profile => $"_{profile}").Append("");
        var keys = endings.SelectMany(ending => PlayerPrefKeys.Names.Select(name => name + ending));
        var file = SaveFile.Shared(SettingsFile);
        if (file.Write(SaveNode.List(keys.Select(PlayerPrefsTypeFetch).OfType<SaveNode>())))
            Debugger.Log("JSON", $"Playerprefs del perfil {DataManager.SelectedProfile} guardadas correctamente en {file.Path}");
    }

    /// <summary>The value of a key with its type. Null when there is none.</summary>
    static SaveNode? PlayerPrefsTypeFetch(string key) => Settings.Get<object?>(key, null) switch
    {
        string text and not "" => Export("string", key, text),
        float number => Export("float", key, number),
        int whole => Export("int", key, whole),
        _ => null,
    };

    static SaveNode Export(string type, string key, SaveNode value)
    {
        Debugger.Log("JSON", $"Notif guardada: {type}, {key}, {value.Text}");
        return new() { ["Type"] = type, ["Key"] = key, ["Value"] = value };
    }

    /// <summary>Takes over an export that the support has put into the selected career's folder.</summary>
    public static void Load()
    {
        Debugger.Log("JSON", "Cargando Playerprefs desde los archivos JSON...");
        SaveFile.OfProfile(SettingsFile).TryRead(entries =>
        {
            foreach (var entry in entries) Import(entry["Type"].Text, entry["Key"].Text, entry["Value"]);
        });
        Debugger.Log("JSON", "Playerprefs cargados correctamente");
    }

    static void Import(string type, string key, SaveNode value)
    {
        switch (type)
        {
            case "string": Settings.Set(key, value.Text); break;
            case "float": Settings.Set(key, value.Single); break;
            case "int": Settings.Set(key, value.Int); break;
            default: return;
        }
        Debugger.Log("JSON", $"Notif cargada: Type:{type}, Key:{key}, Value:{value.Text}");
    }
}
