namespace Game.Match.Ball;

/// <summary>Tells at once when something is wholly inside its volume, and then ignores everything for a moment.</summary>
public sealed class FullyInsideTrigger : Component
{
    const float DeafSeconds = 0.5f;

    bool sw = true;
    Collider? col;

    public Signal OnFullyInsideCallback = new();

    protected override void Created()
    {
        var volume = Get<Collider>();
        volume.Entered += other => col = other;
    }

    /// <summary>Whether the resident's bounds lie in those of the volume.</summary>
    internal static bool FullyContains(Component volume, Collider resident) =>
        volume.GetOrNone<Collider>()?.Bounds is { } room && room.Contains(resident.Bounds.Highest) && room.Contains(resident.Bounds.Lowest);

    protected override void Frame()
    {
        if (!sw || col.OrNone() is not { } resident || !FullyContains(this, resident)) return;
        sw = false;
        CallAfter(DeafSeconds, Reactivate);
        col = null;
        OnFullyInsideCallback.Raise();
        Debugger.Log("TMP", "Fully Inside");
    }

    public void Reactivate() => sw = true;
}
