namespace Game.Match.Ball;

/// <summary>Notes that the ball went through a corner of the goal.</summary>
public sealed class CornerDetection : Component
{
    public enum CornerTypes { TOP = 0, BOTTOM = 1 }

    public CornerTypes CornerType { get; set; }
    public static bool TopCorner { get; set; }
    public static bool BottomCorner { get; set; }

    public void ResetCornerState() => TopCorner = BottomCorner = false;
}
