namespace Engine.Interface;

/// <summary>Paints a number that changes in every frame, letter by letter and without making anything new.</summary>
sealed class Digits
{
    /// <summary>No number in any format is longer.</summary>
    public const int MostLetters = 48;

    static readonly Dictionary<(SKFont Font, char Letter), (SKTextBlob? Blob, float Width)> letters = [];

    readonly Font look;
    readonly SKFont font;
    readonly SKPaint face;
    readonly SKPaint? rim;
    readonly float baseline;

    /// <param name="font">The look's type, as far as it had to shrink.</param>
    public Digits(Font look, SKFont font, SKRect area, Tone tone)
    {
        (this.look, this.font, Area, Tone) = (look, font, area, tone);
        baseline = area.MidY + font.Size * TextBlock.HalfCapital;
        face = Brush.Of(tone, TextBlock.LettersOn(0, SKRect.Create(area.Size), font));
        if (look.Rim > 0) rim = TextBlock.RimFor(face, look.Rim * font.Size);
        foreach (var letter in "0123456789.,-\u00a0KM") Of(letter);
    }

    public Font Look => look;
    public SKRect Area { get; }
    public Tone Tone { get; }

    /// <summary>Whether two numbers take the same room: all digits are equally wide.</summary>
    public static bool AreAlike(ReadOnlySpan<char> one, ReadOnlySpan<char> other)
    {
        if (one.Length != other.Length) return false;
        for (var i = 0; i < one.Length; i++)
            if (one[i] != other[i] && !(char.IsAsciiDigit(one[i]) && char.IsAsciiDigit(other[i]))) return false;
        return true;
    }

    /// <summary>A number that is wider than the one that was measured is narrowed to fit.</summary>
    public void Paint(SKCanvas canvas, ReadOnlySpan<char> number, float side)
    {
        var width = 0f;
        foreach (var letter in number) width += Advance(letter);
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
        foreach (var letter in number)
        {
            if (Of(letter) is ({ } blob, var width)) canvas.DrawText(blob, x + (Advance(letter) - width) / 2, y, paint);
            x += Advance(letter);
        }
    }

    float Advance(char letter) => Of(char.IsAsciiDigit(letter) ? '0' : letter).Width;

    (SKTextBlob? Blob, float Width) Of(char letter)
    {
        if (look.Caps) letter = char.ToUpperInvariant(letter);
        if (letters.TryGetValue((font, letter), out var known)) return known;
        return letters[(font, letter)] = (SKTextBlob.Create([letter], font), font.MeasureText([letter]));
    }
}
