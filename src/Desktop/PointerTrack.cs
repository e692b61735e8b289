namespace Desktop;

/// <summary>
/// Where the left mouse button went down, which way it was dragged and where it went up. The window library only tells how things stand at
/// the end of a frame, and keeps its callbacks to itself, so it loses a short click and the start and bend of a quick swipe. They are read
/// as they come from the system instead.
/// </summary>
sealed unsafe partial class PointerTrack
{
    public enum Deed { Press, Release, Move }

    public readonly record struct Mark(Deed Deed, Vector2 Place);

    /// <summary>More would be impatient clicks at a game that stood still, which nobody wants carried out.</summary>
    const int MostWaitingPresses = 2;

    static readonly Queue<Mark> marks = [];
    static bool isHeld;
    readonly bool hearsSystem;

    /// <summary>The window must be open.</summary>
    public PointerTrack() => hearsSystem = OperatingSystem.IsLinux() ? HearLinux()
        : OperatingSystem.IsWindows() ? HearWindows()
        : OperatingSystem.IsMacOS() && HearMac();

    /// <summary>Adds what the window library knows and the system has not told, such as a release over another window.</summary>
    public void Listen()
    {
        var place = Points.MouseInPixels;
        if (!hearsSystem) Note(IsMouseButtonPressed(MouseButton.Left) ? Deed.Press : Deed.Move, place);
        if (!IsMouseButtonDown(MouseButton.Left)) Note(Deed.Release, place);
    }

    /// <summary>The oldest mark. Each press is followed by its moves and then by its release.</summary>
    public bool TryTake(out Mark mark) => marks.TryDequeue(out mark);

    static void Note(Deed deed, Vector2 place)
    {
        var counts = deed == Deed.Press ? !isHeld && marks.Count(mark => mark.Deed == Deed.Press) < MostWaitingPresses : isHeld;
        if (!counts) return;
        isHeld = deed != Deed.Release;
        marks.Enqueue(new(deed, place));
    }
}
