using System.Globalization;

namespace Engine.Interface;

/// <summary>
/// What a painter is asked for: "shirt coral white stripes" without its first word, and the material that code gave the picture.
/// </summary>
public sealed record Motif(string[] Words, Theme Theme, Space.Material? Material)
{
    public string Word(int place, string fallback = "") => Words.ElementAtOrDefault(place) ?? fallback;
    public int Number(int place, int fallback = 0) =>
        int.TryParse(Word(place), CultureInfo.InvariantCulture, out var number) ? number : fallback;
    /// <summary>A colour of the theme or "#RRGGBB".</summary>
    public SKColor Color(int place, string fallback) => Theme.ColorOrNone(Word(place, fallback)) ?? Theme.Color(fallback);
}
