namespace Engine.Interface;

/// <summary>
/// Where a finger last went down. The second press of a double click must not answer what the first has brought, as nobody has seen that
/// yet.
/// </summary>
static class LastPress
{
    /// <summary>How long a new key is deaf to a press on the same spot.</summary>
    const float UnseenSeconds = 0.7f;

    static SKPoint? place;
    /// <summary>The last key or veil that heard a press, and when. Whoever has pressed a new key may go on pressing it.</summary>
    static (Widget? Widget, float Time) heard;

    [OnRestart]
    static void Forget() => (place, heard) = (null, default);

    public static void Note(SKPoint point, Widget? widget)
    {
        place = point;
        if (widget is not null) heard = (widget, Clock.Watched);
    }

    /// <summary>Whether the key has only just come to the spot of the last press, or lay under what that press has closed.</summary>
    public static bool Surprises(Button key, SKPoint point)
    {
        if (place is not { } last || (point - last).Length > Hit.FingerBreadth) return false;
        if (heard.Widget == key && heard.Time > key.ActiveSince) return false;
        var since = heard.Widget is { IsShown: false } ? Math.Max(key.ActiveSince, heard.Time) : key.ActiveSince;
        return Clock.Watched - since < UnseenSeconds;
    }
}
