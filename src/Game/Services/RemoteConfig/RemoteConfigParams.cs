using System.Globalization;

namespace Game.Services;

/// <summary>The values of the remote configuration: their defaults from the tuning, and over them what was fetched at the start.</summary>
public sealed class RemoteConfigParams
{
    internal const string LogTag = "REMOTECONFIG";

    Dictionary<string, string> fetched = [];

    public List<RemoteConfigParamData> Params = [];

    public static RemoteConfigParams Instance => Tuning.Load<RemoteConfigParams>(nameof(RemoteConfigParams));

    /// <summary>
    /// The values, which begin as the defaults. They are made on demand, for tools play matches without starting the game.
    /// </summary>
    public Dictionary<string, object?> RemoteConfigs => field ??= Defaults();
    public bool isFirebaseInitialized { get; private set; }

    Dictionary<string, object?> Defaults()
    {
        var defaults = new Dictionary<string, object?>();
        foreach (var definition in Params)
            while (!defaults.TryAdd(definition.ParamName, definition.GetValue())) definition.ParamName += "_";
        return defaults;
    }

    public void Init()
    {
        if (FirebaseInit.InstanceOrNone is not { } readiness) Log.Write(LogTag, "FirebaseInit no encontrado.", LogLevel.Error);
        else if (readiness.Initialized) InitializeFirebase();
        else readiness.OnInitializedEvent += InitializeFirebase;
    }

    void InitializeFirebase()
    {
        Log.Write(LogTag, "RemoteConfig configured and ready!");
        isFirebaseInitialized = true;
        if (RemoteConfigSource.Address != "") FetchDataAsync();
    }

    void FetchDataAsync()
    {
        Log.Write(LogTag, "Fetching data...");
        RemoteConfigSource.Fetch(RemoteConfigSource.Address)
            .ContinueWith(task => Loop.Post(() => FetchComplete(task)), TaskContinuationOptions.ExecuteSynchronously);
    }

    void FetchComplete(Task<Dictionary<string, string>> task)
    {
        if (task.IsCanceled) Log.Write(LogTag, "Fetch canceled.");
        else if (task.Exception is { } failure) Log.Write(LogTag, $"Fetch encountered an error. {failure.GetBaseException().Message}");
        else
        {
            Log.Write(LogTag, "Fetch completed successfully!");
            fetched = task.Result;
            Log.Write(LogTag, $"Remote data loaded and ready (last fetch time {Clock.Now:s}).");
        }
    }

    public bool BoolValue(string param) => Fetched<bool>(param, ifUnreadable: true) ?? Default(param) is true;
    public long IntValue(string param) => Fetched<long>(param) ?? Default(param) as int? ?? 0;
    public double FloatValue(string param) => Fetched<double>(param) ?? Default(param) as float? ?? 0;
    public string StringValue(string param) => fetched.GetValueOrDefault(param) ?? $"{Default(param)}";

    object? Default(string param) => RemoteConfigs.GetValueOrDefault(param);

    T? Fetched<T>(string param, T? ifUnreadable = null) where T : struct, IParsable<T>
    {
        if (!fetched.TryGetValue(param, out var text)) return null;
        if (T.TryParse(text, CultureInfo.InvariantCulture, out var value) && (value is not double number || double.IsFinite(number)))
            return value;
        Log.Write(LogTag, $"Error al solicitar parametro: {param} esta definido en la configuración remota? '{text}'", LogLevel.Error);
        return ifUnreadable;
    }

    public void LogParams()
    {
        foreach (var (name, fallback) in RemoteConfigs)
            Log.Write(LogTag, $"{name}: {fallback switch
            {
                bool => BoolValue(name),
                int => IntValue(name),
                float => FloatValue(name),
                _ => (object)StringValue(name),
            }}");
    }
}
