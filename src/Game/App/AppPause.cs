namespace Game.App;

/// <summary>Measures for how long the window was minimised. No frames run meanwhile, so it is told in the first frame afterwards.</summary>
public sealed class AppPause : Component, ISingle
{
    DateTime? since;
    bool isBack;

    /// <summary>With the seconds that the pause took, those in which the computer slept too.</summary>
    public Signal<float> Ended = new();

    protected override void Created()
    {
        Window.Minimised += Begin;
        Window.Restored += Return;
    }

    void Begin()
    {
        (since, isBack) = (since ?? Clock.Now, false);
        Debugger.Log("TMP", $"Pausando aplicación -> {since}");
    }

    void Return() => isBack = true;

    protected override void Frame()
    {
        if (!isBack || Clock.Now - since is not { } pause) return;
        var seconds = (float)pause.TotalSeconds;
        since = null;
        Debugger.Log("TMP", $"Resumiendo aplicación. Tiempo transcurrido -> {seconds}");
        Ended.Raise(seconds);
    }
}
