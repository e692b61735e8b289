using System.Globalization;

namespace Game.Presentation;

/// <summary>Texts for fractions and countdowns.</summary>
public static class MiscExtensions
{
    const int MinutesThreshold = 60, HoursThreshold = 24;
    /// <summary>Room for all four units with their colour codes, in any language.</summary>
    const int MostLetters = 200;

    /// <summary>With the decimal mark of the player's language: "7.5" or "7,5".</summary>
    public static string ToShownText(this float number, string format = "G7") =>
        number.ToString(format, CultureInfo.InvariantCulture).Replace(".", Texts.Get("K_DecimalMark"));

    /// <summary>
    /// The two largest units of a span, as in "2 h 5 min". Minutes are left out from the threshold of hours on, seconds from that of
    /// minutes on.
    /// </summary>
    public static string ToStringFormat(this TimeSpan time, int minutesThreshold = MinutesThreshold, int hoursThreshold = HoursThreshold) =>
        new(WriteUnits(stackalloc char[MostLetters], time, minutesThreshold, hoursThreshold));

    /// <summary>As in "30:05:09": the hours do not turn into days.</summary>
    public static string ToClockFormat(this TimeSpan time) => new(WriteClock(stackalloc char[MostLetters], time));

    /// <summary>As <see cref="ToStringFormat"/>, for a label that is written every second: it leaves no garbage.</summary>
    public static void TickInUnits(this Label label, TimeSpan time) =>
        label.Tick(WriteUnits(stackalloc char[MostLetters], time, MinutesThreshold, HoursThreshold));

    /// <summary>As <see cref="ToClockFormat"/>, for a label that is written every second: it leaves no garbage.</summary>
    public static void TickAsClock(this Label label, TimeSpan time) => label.Tick(WriteClock(stackalloc char[MostLetters], time));

    static ReadOnlySpan<char> WriteUnits(Span<char> room, TimeSpan time, int minutesThreshold, int hoursThreshold)
    {
        var length = 0;
        if (time.TotalDays >= 1) length += WritePiece(room[length..], time.Days, "K_Days", " ");
        if (time.TotalHours >= 1) length += WritePiece(room[length..], time.Hours, "K_H", " ");
        if (time.TotalMinutes >= 1 && time.TotalHours < hoursThreshold) length += WritePiece(room[length..], time.Minutes, "K_Min", " ");
        if (time.TotalMinutes < minutesThreshold) length += WritePiece(room[length..], time.Seconds, "K_Sec", "");
        return room[..length];
    }

    /// <summary>Returns its length. A unit that is 0 still leaves its blank.</summary>
    static int WritePiece(Span<char> room, int count, string unit, string blank)
    {
        int length;
        if (count < 1) room.TryWrite($"{blank}", out length);
        else room.TryWrite($"[FFFFFF]{count}[-][D3D5D2]{Texts.Get(unit)}[-]{blank}", out length);
        return length;
    }

    static ReadOnlySpan<char> WriteClock(Span<char> room, TimeSpan time)
    {
        room.TryWrite($"{(int)time.TotalHours:00}:{time.Minutes:00}:{time.Seconds:00}", out var length);
        return room[..length];
    }
}
