namespace Game.Presentation;

/// <summary>Texts for countdowns.</summary>
public static class MiscExtensions
{
    /// <summary>
    /// The two largest units of a span, as in "2 h 5 min". Minutes are left out from the threshold of hours on, seconds from that of
    /// minutes on.
    /// </summary>
    public static string ToStringFormat(this TimeSpan time, int minutesThreshold = 60, int hoursThreshold = 24)
    {
        var text = "";
        // A unit that is 0 still leaves its blank.
        if (time.TotalDays >= 1) text += Piece(time.Days, "K_Days") + " ";
        if (time.TotalHours >= 1) text += Piece(time.Hours, "K_H") + " ";
        if (time.TotalMinutes >= 1 && time.TotalHours < hoursThreshold) text += Piece(time.Minutes, "K_Min") + " ";
        if (time.TotalMinutes < minutesThreshold) text += Piece(time.Seconds, "K_Sec");
        return text;
    }

    /// <summary>As in "30:05:09": the hours do not turn into days.</summary>
    public static string ToClockFormat(this TimeSpan time) => $"{(int)time.TotalHours:00}:{time.Minutes:00}:{time.Seconds:00}";

    static string Piece(int count, string unit) => count < 1 ? "" : $"[FFFFFF]{count}[-][D3D5D2]{Texts.Get(unit)}[-]";
}
