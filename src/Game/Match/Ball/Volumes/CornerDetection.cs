namespace Game.Match.Ball;

/// <summary>Notes that the ball went through a corner of the goal. Both marks stay until the next play or retry.</summary>
public sealed class CornerDetection : Component
{
    public enum CornerTypes { TOP = 0, BOTTOM = 1 }

    readonly Subscriptions subscriptions = new();

    public CornerTypes CornerType { get; set; }
    public static bool TopCorner { get; set; }
    public static bool BottomCorner { get; set; }

    protected override void Created() => Get<Collider>().Entered += OnEntered;

    protected override void Started()
    {
        subscriptions.Add(SCEventTypes.LaunchRetry, ResetCornerState);
        subscriptions.Add(SCEventTypes.SequenceLoaded, ResetCornerState);
    }

    protected override void Destroyed() => subscriptions.Clear();

    void OnEntered(Collider other)
    {
        if (other.Object.Tag != TAGS.TAG_BALL) return;
        if (CornerType == CornerTypes.TOP) TopCorner = true;
        else BottomCorner = true;
    }

    [OnRestart]
    public static void ResetCornerState() => TopCorner = BottomCorner = false;
}
