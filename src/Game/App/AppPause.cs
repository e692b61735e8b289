namespace Game.App;

/// <summary>Measures for how long the window was minimised. No frames run meanwhile, so only the next one knows.</summary>
public sealed class AppPause : Component, ISingle
{
    float? since;
    bool isBack;

    /// <summary>With the seconds of real time that the pause took.</summary>
    public Signal<float> Ended = new();

    protected override void Created()
    {
        Window.Minimised += Begin;
        Window.Restored += Return;
    }

    void Begin()
    {
        (since, isBack) = (since ?? Clock.Real, false);
        Debugger.Log("TMP", $"Pausando aplicación -> {since}");
    }

    void Return() => isBack = true;

    protected override void Frame()
    {
        if (!isBack || Clock.Real - since is not { } seconds) return;
        since = null;
        Debugger.Log("TMP", $"Resumiendo aplicación. Tiempo transcurrido -> {seconds}");
        Ended.Raise(seconds);
    }
}
