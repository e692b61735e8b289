namespace Game.Match.Ball;

/// <summary>Tells when something has been wholly inside its volume for a while.</summary>
public sealed class PositionInsideTrigger : Component
{
    float timeStart;
    Collider? col;

    /// <summary>Game seconds.</summary>
    public float minTime { get; set; } = 0.33f;
    public Signal OnFullyInsideCallback = new();

    protected override void Created()
    {
        var volume = Get<Collider>();
        volume.Entered += Watch;
        volume.Left += _ => timeStart = 0;
    }

    void Watch(Collider other)
    {
        col = other;
        timeStart = 0;
    }

    protected override void Frame()
    {
        if (col.OrNone() is not { } resident) return;
        if (!FullyInsideTrigger.FullyContains(this, resident))
        {
            timeStart = 0;
            return;
        }
        if (timeStart == 0) timeStart = Clock.Game;
        if (Clock.Game - timeStart < minTime) return;
        col = null;
        OnFullyInsideCallback.Raise();
        Debugger.Log("BALL", "GOOOOOOOOOOOOOOOOOOOOL");
    }
}
