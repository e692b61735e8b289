namespace Game.Match.Ball;

/// <summary>Tells at once when something is wholly inside its volume, and is then deaf for a moment.</summary>
public sealed class FullyInsideTrigger : Component
{
    const float DeafSeconds = 0.5f;

    bool sw = true;
    float timeStart;
    Collider? col;

    public float minTime { get; set; } = 0.33f;
    public Signal OnFullyInsideCallback = new();

    protected override void Created()
    {
        var volume = Get<Collider>();
        volume.Entered += other => (col, timeStart) = (other, 0);
        volume.Left += _ => timeStart = 0;
    }

    /// <summary>Whether the resident's bounds lie in those of the volume.</summary>
    internal static bool FullyContains(Component volume, Collider resident) =>
        volume.GetOrNone<Collider>() is { Bounds: var room } && resident.Bounds is var bounds && room.Contains(bounds.Highest) && room.Contains(bounds.Lowest);

    protected override void Frame()
    {
        if (!sw || col.OrNone() is not { } resident || !FullyContains(this, resident)) return;
        sw = false;
        CallAfter(DeafSeconds, Reactivate);
        if (timeStart == 0) timeStart = Clock.Game;
        col = null;
        OnFullyInsideCallback.Raise();
        Debugger.Log("TMP", "Fully Inside");
    }

    public void Reactivate() => sw = true;
}
