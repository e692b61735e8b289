using System.Runtime.CompilerServices;

namespace Game.App;

/// <summary>
/// The text of a line with values in it. It is put together only when its tag is printed, so a line in every frame costs nothing.
/// </summary>
[InterpolatedStringHandler]
public ref struct LogText
{
    DefaultInterpolatedStringHandler text;

    public LogText(int literalLength, int formattedCount, string tag, out bool isWanted)
    {
        isWanted = IsWanted = Debugger.IsShown(tag);
        if (isWanted) text = new(literalLength, formattedCount);
    }

    public bool IsWanted { get; }

    public void AppendLiteral(string words) => text.AppendLiteral(words);
    public void AppendFormatted<T>(T value, int alignment = 0, string? format = null) => text.AppendFormatted(value, alignment, format);
    public string Finish() => text.ToStringAndClear();
}
