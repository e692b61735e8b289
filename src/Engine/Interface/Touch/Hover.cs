namespace Engine.Interface;

/// <summary>What the mouse rests on.</summary>
public static class Hover
{
    /// <summary>Things also come and go under a mouse that lies still.</summary>
    const int FramesBetweenLooks = 12;

    static Vector2 place;
    static int lookedIn = -FramesBetweenLooks;
    static Button? button;
    static Widget? listened;

    /// <summary>Whether a click would do something: the window then shows a hand.</summary>
    public static bool IsOnClickable => button.Exists() || listened.Exists() && !listened.Pointer.Clicked.IsEmpty;

    [OnRestart]
    static void Forget() => (button, listened, lookedIn) = (null, null, -FramesBetweenLooks);

    internal static void Follow()
    {
        if (Touches.Pointer == place && Math.Abs(Clock.FrameNumber - lookedIn) < FramesBetweenLooks) return;
        (place, lookedIn) = (Touches.Pointer, Clock.FrameNumber);
        // Without a mouse the pointer stays in the corner.
        var hit = place != default && Screen.At(place) is { TakesTouches: true } screen ? Hit.At(screen, screen.Units(place)) : default;
        RestOn(hit.Button);
        listened = hit.Listened;
    }

    static void RestOn(Button? now)
    {
        if (now == button) return;
        button.OrNone()?.Hovered = false;
        button = now;
        button?.Hovered = true;
    }
}
