using System.Globalization;

namespace Engine.Interface;

/// <summary>Paints a number or a time that changes all the while: in one line, letter by letter, and without making anything new.</summary>
sealed class Digits
{
    /// <summary>No number in any format is longer.</summary>
    public const int MostLetters = 48;

    static readonly Dictionary<(SKFont Font, char Letter), (SKTextBlob? Blob, float Width)> letters = [];

    readonly Font look;
    readonly SKFont font;
    /// <summary>"face" paints the plain letters, "colored" those behind a colour code.</summary>
    readonly SKPaint face, colored = new() { IsAntialias = true };
    readonly SKPaint? rim;
    readonly float baseline;

    /// <param name="font">The look's type, as far as it had to shrink.</param>
    public Digits(Font look, SKFont font, SKRect area, Tone tone)
    {
        (this.look, this.font, Area, Tone) = (look, font, area, tone);
        baseline = area.MidY + font.Size * TextBlock.HalfCapital;
        face = Brush.Of(tone, TextBlock.LettersOn(0, SKRect.Create(area.Size), font));
        if (look.Rim > 0) rim = TextBlock.RimFor(face, look.Rim * font.Size);
        (colored.Style, colored.StrokeWidth) = (face.Style, face.StrokeWidth);
        foreach (var letter in "0123456789.-") Of(letter);
    }

    public Font Look => look;
    public SKRect Area { get; }
    public Tone Tone { get; }

    /// <summary>The text of a number in a layout's format, in room that the caller lends.</summary>
    public static ReadOnlySpan<char> Write(double number, string format, Span<char> room)
    {
        number.TryFormat(room, out var length, format, CultureInfo.InvariantCulture);
        return room[..length];
    }

    /// <summary>Whether two texts take the same room: all digits are equally wide.</summary>
    public static bool AreAlike(ReadOnlySpan<char> one, ReadOnlySpan<char> other)
    {
        if (one.Length != other.Length) return false;
        for (var i = 0; i < one.Length; i++)
            if (one[i] != other[i] && !(char.IsAsciiDigit(one[i]) && char.IsAsciiDigit(other[i]))) return false;
        return true;
    }

    public float WidthOf(ReadOnlySpan<char> text)
    {
        var width = 0f;
        SKColor? color = null;
        for (var i = 0; SkipColorCodes(text, ref i, ref color); i++) width += Advance(text[i]);
        return width;
    }

    /// <summary>A number that is wider than the one that was measured is narrowed to fit.</summary>
    public void Paint(SKCanvas canvas, ReadOnlySpan<char> number, float side)
    {
        var width = WidthOf(number);
        var squeeze = width > Area.Width ? Area.Width / width : 1;
        canvas.Save();
        canvas.Concat(TextBlock.Leaning(look.Slant, baseline, font));
        canvas.Translate(Area.Left + (Area.Width - width * squeeze) * side, baseline);
        canvas.Scale(squeeze, 1);
        if (rim is not null) Paint(canvas, number, look.Rim * font.Size * TextBlock.RimDrop, rim);
        Paint(canvas, number, 0, face);
        canvas.Restore();
    }

    void Paint(SKCanvas canvas, ReadOnlySpan<char> number, float y, SKPaint paint)
    {
        var x = 0f;
        SKColor? color = null;
        for (var i = 0; SkipColorCodes(number, ref i, ref color); i++)
        {
            var (blob, width) = Of(number[i]);
            var ink = color is null || paint == rim ? paint : colored;
            if (color is { } own) colored.Color = own;
            if (blob is not null) canvas.DrawText(blob, x + (Advance(number[i]) - width) / 2, y, ink);
            x += Advance(number[i]);
        }
    }

    /// <summary>Moves on to the next letter past any "[RRGGBB]" and "[-]", and keeps their colour. False at the text's end.</summary>
    static bool SkipColorCodes(ReadOnlySpan<char> text, ref int place, ref SKColor? color)
    {
        while (text[place..] is ['[', .. var rest] && rest.IndexOf(']') is > 0 and var length)
        {
            color = uint.TryParse(rest[..length], NumberStyles.HexNumber, null, out var rgb) ? new SKColor(rgb).WithAlpha(255) : null;
            place += length + "[]".Length;
        }
        return place < text.Length;
    }

    float Advance(char letter) => Of(char.IsAsciiDigit(letter) ? '0' : letter).Width;

    (SKTextBlob? Blob, float Width) Of(char letter)
    {
        if (look.Caps) letter = char.ToUpperInvariant(letter);
        if (letters.TryGetValue((font, letter), out var known)) return known;
        return letters[(font, letter)] = (SKTextBlob.Create([letter], font), font.MeasureText([letter]));
    }
}
