namespace Game.Services;

/// <summary>Tells once that the remote configuration can be fetched. Whoever comes later is not told.</summary>
public sealed class FirebaseInit : Component, ISingle
{
    public Signal OnInitializedEvent = new();

    public bool Initialized { get; private set; }
    public static bool IsReady => FirebaseInit.InstanceOrNone is { Initialized: true };

    /// <summary>A frame later, so that all who start with the game have subscribed.</summary>
    protected override void Started() => Run(Announce());

    IEnumerator<Wait> Announce()
    {
        yield return Wait.NextFrame;
        Log.Write(RemoteConfigParams.LogTag, "Configuración remota inicializada correctamente.");
        Initialized = true;
        OnInitializedEvent.Raise();
    }
}
