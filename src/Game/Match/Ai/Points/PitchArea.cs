using System.Globalization;

namespace Game.Match.Ai;

/// <summary>A rectangle on the pitch in metres; y and height run along the world's z.</summary>
public readonly record struct PitchArea(float X, float Y, float Width, float Height)
{
    /// <summary>"x,y,width,height", as play descriptions and scenes write it.</summary>
    public static PitchArea Parse(string text)
    {
        var numbers = text.Split(',');
        if (numbers.Length != 4) throw new FormatException("an area needs x, y, width and height, with commas between them");
        float Number(int i) => float.Parse(numbers[i], CultureInfo.InvariantCulture);
        return new(Number(0), Number(1), Number(2), Number(3));
    }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{X},{Y},{Width},{Height}");
}
