using System.Globalization;
using Engine.Interface;

namespace Engine.Testing;

/// <summary>Plays the game by itself: one command a line, such as "tap Play". It stops at the first that fails and says why.</summary>
public sealed class Script
{
    /// <summary>How long "tap" and "expect" wait for what they name.</summary>
    const float Patience = 10;
    const float TapSeconds = 0.06f;

    static readonly Dictionary<string, string> usage = new()
    {
        ["wait"] = "wait SECONDS", ["tap"] = "tap PATH-OR-TEXT", ["press"] = "press X Y", ["swipe"] = "swipe X1 Y1 X2 Y2 SECONDS",
        ["picture"] = "picture NAME", ["expect"] = "expect PATH-OR-TEXT", ["quit"] = "quit",
    };

    readonly string file;
    readonly string[] lines;
    readonly Action<string> takePicture;
    readonly IEnumerator<int> frames;
    int line;

    /// <param name="file">For messages.</param>
    /// <param name="takePicture">Keeps what is shown at the end of this frame, under a name.</param>
    public Script(string file, string text, Action<string> takePicture)
    {
        (this.file, lines, this.takePicture) = (file, text.Split('\n'), takePicture);
        for (line = 0; line < lines.Length; line++) if (Words is [var name, ..] && !usage.ContainsKey(name)) throw Failure(ContentException.Unknown("command", name, usage.Keys).Message);
        frames = Run().GetEnumerator();
    }

    /// <summary>Whether "quit" was reached.</summary>
    public bool HasQuit { get; private set; }
    public bool IsOver { get; private set; }

    string[] Words => lines[line].Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Call it before each frame.</summary>
    public void Advance() => IsOver = IsOver || !frames.MoveNext();

    IEnumerable<int> Run()
    {
        for (line = 0; line < lines.Length && !HasQuit; line++)
            if (Words is [var name, .. var words])
                foreach (var frame in Obey(name, words)) yield return frame;
    }

    IEnumerable<int> Obey(string name, string[] words)
    {
        switch (name)
        {
            case "wait": return WaitFor(Numbers(words, 1)[0]);
            case "tap": return Tap(string.Join(' ', words));
            case "press": return Swipe([.. Numbers(words, 2), TapSeconds]);
            case "swipe": return Swipe(Numbers(words, 5));
            case "expect": return Expect(string.Join(' ', words));
            case "picture":
                takePicture(words is [var picture] ? picture : throw Failure("it needs a name without blanks"));
                return [0];
            default:
                HasQuit = true;
                return [];
        }
    }

    static IEnumerable<int> WaitFor(float seconds)
    {
        for (var start = Clock.Real; Clock.Real - start < seconds;) yield return 0;
    }

    IEnumerable<int> Tap(string what)
    {
        foreach (var frame in Expect(what)) yield return frame;
        foreach (var frame in Finger.Along([Sight.PlaceOf(what)!.Value], TapSeconds)) yield return frame;
    }

    static IEnumerable<int> Swipe(float[] numbers)
    {
        var way = numbers[..^1].Chunk(2).Select(place => new Vector2(place[0], place[1]) * Window.Size).ToList();
        return Finger.Along(way, numbers[^1]);
    }

    IEnumerable<int> Expect(string what)
    {
        if (what == "") throw Failure("it needs a path or a text");
        for (var start = Clock.Real; Sight.PlaceOf(what) is null;)
        {
            if (Clock.Real - start > Patience) throw Failure($"not shown after {Patience} seconds. Shown: {Sight.Describe()}");
            yield return 0;
        }
    }

    /// <summary>Pairs of places may be followed by more of them.</summary>
    float[] Numbers(string[] words, int least)
    {
        var numbers = words.Select(word => float.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : float.NaN).ToArray();
        if (numbers.Any(float.IsNaN) || numbers.Length < least || (numbers.Length - least) % 2 != 0 || least < 5 && numbers.Length != least) throw Failure($"it is written \"{usage[Words[0]]}\"");
        return numbers;
    }

    ContentException Failure(string why) => new($"{file}:{line + 1}: {lines[line].Trim()}: {why}");
}
