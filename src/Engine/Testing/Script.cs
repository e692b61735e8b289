using System.Globalization;

namespace Engine.Testing;

/// <summary>Plays the game by itself: one command a line, such as "tap Play". It stops at the first that fails and says why.</summary>
public sealed class Script
{
    /// <summary>How long "tap" and "expect" wait for what they name.</summary>
    const float PatienceSeconds = 10;
    const float TapSeconds = 0.06f;
    /// <summary>How long "until" goes on, and how long it rests between two taps.</summary>
    const float EnduranceSeconds = 400, RestSeconds = 0.5f;

    /// <summary>What carries a command out yields once for each frame that has to pass.</summary>
    sealed record Command(string Usage, Func<string[], IEnumerable<int>> Obey);

    readonly Dictionary<string, Command> commands;
    readonly string file;
    readonly string[] lines;
    readonly Action<string> takePicture;
    readonly IEnumerator<int> frames;
    int line;

    /// <param name="file">For messages.</param>
    /// <param name="takePicture">Keeps what is shown at the end of this frame, under a name.</param>
    public Script(string file, string text, Action<string> takePicture)
    {
        this.file = file;
        this.takePicture = takePicture;
        lines = text.Split('\n');
        commands = new()
        {
            ["wait"] = new("SECONDS", words => WaitFor(Numbers(words, count: 1)[0])),
            ["tap"] = new("PATH-OR-TEXT", words => Tap(Phrase(words))),
            ["press"] = new("X Y", words => Swipe([.. Numbers(words, count: 2), TapSeconds])),
            ["swipe"] = new("X1 Y1 X2 Y2 SECONDS", words => Swipe(Way(words))),
            ["key"] = new(string.Join('|', Enum.GetNames<Key>()), PressKey),
            ["type"] = new("TEXT", words => Type(Phrase(words))),
            ["wheel"] = new("X Y NOTCHES-DOWN", words => TurnWheel(Numbers(words, count: 3))),
            ["hours"] = new("HOURS", words => LetPass(Numbers(words, count: 1)[0])),
            ["picture"] = new("NAME", TakePicture),
            ["expect"] = new("PATH-OR-TEXT", words => Expect(Phrase(words))),
            ["gone"] = new("PATH-OR-TEXT", words => ExpectGone(Phrase(words))),
            ["until"] = new("PATH-OR-TEXT: PATH-OR-TEXT, ...",
                words => TapUntil(Phrase(words).Split([':', ','], StringSplitOptions.TrimEntries))),
            ["add"] = new("COMPONENT /PATH", AddComponent),
            ["measure"] = new("FRAMES", words => Measure((int)Numbers(words, count: 1)[0])),
            ["time"] = new("PATH-OR-TEXT", words => Time(Phrase(words))),
            ["live"] = new("", _ => GoLive()),
            ["quit"] = new("", _ => Quit()),
        };
        RefuseUnknownCommands();
        frames = Run().GetEnumerator();
    }

    /// <summary>Whether "quit" was reached.</summary>
    public bool HasQuit { get; private set; }
    public bool IsOver { get; private set; }
    /// <summary>Frames should follow each other without a pause.</summary>
    public bool IsMeasuring { get; private set; }
    /// <summary>Frames should take their real time, as for a player. The same script then no longer gives the same game.</summary>
    public bool IsLive { get; private set; }

    string[] Words => lines[line].Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Call it before each frame.</summary>
    public void Advance() => IsOver = IsOver || !frames.MoveNext();

    void RefuseUnknownCommands()
    {
        for (line = 0; line < lines.Length; line++)
            if (Words is [var name, ..] && !commands.ContainsKey(name))
                throw Failure(ContentException.Unknown("command", name, commands.Keys).Message);
    }

    IEnumerable<int> Run()
    {
        for (line = 0; line < lines.Length && !HasQuit; line++)
            if (Words is [var name, .. var words])
                foreach (var frame in commands[name].Obey(words)) yield return frame;
    }

    static IEnumerable<int> WaitFor(float seconds)
    {
        for (var start = Clock.Real; Clock.Real - start < seconds;) yield return 0;
    }

    IEnumerable<int> Tap(string what)
    {
        foreach (var frame in Expect(what)) yield return frame;
        foreach (var frame in Finger.Tap(Sight.PlaceOf(what)!.Value, TapSeconds)) yield return frame;
    }

    static IEnumerable<int> Swipe(float[] numbers)
    {
        var way = numbers[..^1].Chunk(2).Select(place => new Vector2(place[0], place[1]) * Window.Size).ToList();
        return Finger.Along(way, seconds: numbers[^1]);
    }

    IEnumerable<int> PressKey(string[] words)
    {
        if (words is not [var name] || !Enum.TryParse<Key>(name, ignoreCase: true, out var key)) throw Misspelt();
        return Type(key);
    }

    static IEnumerable<int> Type(Stroke stroke)
    {
        Keyboard.Set([stroke]);
        yield return 0;
        Keyboard.Clear();
    }

    static IEnumerable<int> TurnWheel(float[] numbers) => Finger.TurnWheel(new Vector2(numbers[0], numbers[1]) * Window.Size, numbers[2]);

    static IEnumerable<int> LetPass(float hours)
    {
        Clock.Pass(TimeSpan.FromHours(hours));
        yield return 0;
    }

    IEnumerable<int> TakePicture(string[] words)
    {
        takePicture(words is [var name] ? name : throw Misspelt());
        yield return 0;
    }

    IEnumerable<int> Expect(string what)
    {
        for (var start = Clock.Real; Sight.PlaceOf(what) is null;)
        {
            if (Clock.Real - start > PatienceSeconds) throw NotShown(PatienceSeconds);
            yield return 0;
        }
    }

    IEnumerable<int> ExpectGone(string what)
    {
        for (var start = Clock.Real; Sight.PlaceOf(what) is not null;)
        {
            if (Clock.Real - start > PatienceSeconds) throw Failure($"still shown after {PatienceSeconds} seconds");
            yield return 0;
        }
    }

    /// <summary>Until the first thing is shown, it taps the first of the others that is.</summary>
    IEnumerable<int> TapUntil(string[] things)
    {
        for (var start = Clock.Real; Sight.PlaceOf(things[0]) is null;)
        {
            if (Clock.Real - start > EnduranceSeconds) throw NotShown(EnduranceSeconds);
            if (things.Skip(1).Select(Sight.PlaceOf).FirstOrDefault(place => place is not null) is { } place)
                foreach (var frame in Finger.Tap(place, TapSeconds)) yield return frame;
            foreach (var frame in WaitFor(RestSeconds)) yield return frame;
        }
    }

    IEnumerable<int> AddComponent(string[] words)
    {
        if (words is not [var name, var path]) throw Misspelt();
        if (!Types.Components.TryGetValue(name, out var type)) throw Failure($"there is no component '{name}'");
        var host = Scenes.Root.FindOrNone(path) ?? throw Failure($"there is no object '{path}'");
        host.Add((Component)Activator.CreateInstance(type)!);
        return [];
    }

    IEnumerable<int> Measure(int count)
    {
        if (count < 1) throw Misspelt();
        IsMeasuring = true;
        yield return 0;
        var end = FrameCosts.Begin();
        for (var frame = 0; frame < count; frame++) yield return 0;
        Console.WriteLine(end(count));
        IsMeasuring = false;
    }

    /// <summary>Waits for a thing, and prints the cost of the whole wait as if it were one frame.</summary>
    IEnumerable<int> Time(string what)
    {
        var end = FrameCosts.Begin();
        foreach (var frame in Expect(what)) yield return frame;
        Console.WriteLine(end(1));
    }

    IEnumerable<int> GoLive()
    {
        IsLive = true;
        return [];
    }

    IEnumerable<int> Quit()
    {
        HasQuit = true;
        return [];
    }

    string Phrase(string[] words) => words.Length > 0 ? string.Join(' ', words) : throw Misspelt();

    /// <summary>Two places or more, and the seconds.</summary>
    float[] Way(string[] words) => words.Length >= 5 && words.Length % 2 == 1 ? Numbers(words, words.Length) : throw Misspelt();

    float[] Numbers(string[] words, int count) => words.Length == count ? [.. words.Select(Number)] : throw Misspelt();

    float Number(string word) =>
        float.TryParse(word, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number) ? number : throw Misspelt();

    ContentException NotShown(float seconds) => Failure($"not shown after {seconds} seconds. Shown: {Sight.Describe()}");
    ContentException Misspelt() => Failure($"it is written \"{Words[0]} {commands[Words[0]].Usage}\"");
    ContentException Failure(string why) => new($"{file}:{line + 1}: {lines[line].Trim()}: {why}");
}
