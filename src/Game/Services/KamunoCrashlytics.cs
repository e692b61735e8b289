namespace Game.Services;

/// <summary>Keeps a record of what went wrong, for the support mail.</summary>
[StandIn]
public static class KamunoCrashlytics
{
    public static void Log(Exception exception, string message, params object[] values) =>
        Engine.Log.Error(string.Format(System.Globalization.CultureInfo.InvariantCulture, message, values), exception);
}
