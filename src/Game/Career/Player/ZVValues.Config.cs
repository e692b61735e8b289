using System.Reflection;

namespace Game.Career.Player;

static partial class ZVValues
{
    static readonly PropertyInfo[] settings = typeof(ZVValues).GetProperties(BindingFlags.Public | BindingFlags.Static);
    /// <summary>The defaults, once something else has been applied.</summary>
    static object?[]? defaults;

    /// <summary>Takes over every value whose name is a key of the title data.
    /// One that makes no sense keeps its default, and stops none of the others.</summary>
    public static void SetGameConfig(Dictionary<string, string> parameters)
    {
        defaults ??= [.. settings.Select(setting => setting.GetValue(null))];
        foreach (var property in settings)
            PlayfabValues.Apply(property.Name, property.PropertyType, parameters, value => property.SetValue(null, value));
        CURRENT_VERSION = CURRENT_VERSION_ANDROID;
        IsLoaded = true;
        OnConfigLoadedCallback.Raise();
        Debugger.Log("KAMUNOAPI", "****** ZVValues LOADED ******");
    }

    public static object GetValue(Type type, string value) => PlayfabValues.GetValue(type, value);

    /// <summary>Each run starts from the defaults, until the title data has come.</summary>
    [OnRestart]
    static void Reset()
    {
        IsLoaded = false;
        for (var i = 0; i < defaults?.Length; i++) settings[i].SetValue(null, defaults[i]);
    }
}
