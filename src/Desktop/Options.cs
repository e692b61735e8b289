using System.Globalization;

namespace Desktop;

/// <summary>What the game was asked for on the command line.</summary>
sealed record Options
{
    const string Usage =
        "--data DIR --seed N --scene NAME --career NAME --script FILE --pictures DIR --tape FILE --speed X --size WxH "
        + "--console --card --retina";
    const string ConsoleSwitch = "--console", CardSwitch = "--card", RetinaSwitch = "--retina";
    public const string ScriptOption = "--script";
    const float HighestSpeed = 100;

    /// <summary>For the data, the settings and the log. Two games with a folder each can run side by side.</summary>
    public string Data { get; private init; } = Storage.UsualFolder;
    public int? Seed { get; private init; }
    public string? Scene { get; private init; }
    /// <summary>A device without a career gets a ready one of this name, and no tutorial.</summary>
    public string? Career { get; private init; }
    /// <summary>Where all that is heard is written, in place of the sound card.</summary>
    public string? Tape { get; private init; }
    public string? Script { get; private init; }
    public string Pictures { get; private init; } = "artifacts";
    public float Speed { get; private init; } = 1;
    public (int Width, int Height)? Size { get; private init; }
    /// <summary>F12 opens the debug console.</summary>
    public bool HasConsole { get; private init; }
    /// <summary>The interface is painted as on a graphics card, also without one: so that way can be tried on any machine.</summary>
    public bool PaintsOnCard { get; private init; }
    /// <summary>The window has more pixels than points, as on a Mac: so that can be tried on any screen that scales its windows.</summary>
    public bool IsRetina { get; private init; }

    public static Options Read(string[] words)
    {
        var options = new Options
        {
            HasConsole = words.Contains(ConsoleSwitch),
            PaintsOnCard = words.Contains(CardSwitch),
            IsRetina = words.Contains(RetinaSwitch),
        };
        foreach (var pair in words.Where(word => word is not (ConsoleSwitch or CardSwitch or RetinaSwitch)).Chunk(2))
        {
            if (pair is not [var name, var value]) throw new ContentException($"{pair[0]} needs a value. The options are {Usage}");
            options = options.With(name, value);
        }
        return options;
    }

    Options With(string name, string value)
    {
        return name switch
        {
            "--data" => this with { Data = value != "" ? Path.GetFullPath(value) : throw Refusal("a folder") },
            "--seed" => this with { Seed = int.TryParse(value, out var seed) ? seed : throw Refusal("a whole number") },
            "--scene" => this with { Scene = value },
            "--career" => this with { Career = value != "" ? value : throw Refusal("a footballer's name") },
            ScriptOption => this with { Script = File.Exists(value) ? value : throw Refusal("a file that exists") },
            "--tape" => this with { Tape = value },
            "--pictures" => this with { Pictures = value },
            "--speed" => this with { Speed = SpeedOrNone(value) ?? throw Refusal($"a number above 0, up to {HighestSpeed}") },
            "--size" => this with { Size = SizeOrNone(value) ?? throw Refusal("a size such as 540x960") },
            _ => throw new ContentException($"there is no option {name}, only {Usage}"),
        };

        ContentException Refusal(string wanted) => new($"{name} needs {wanted}, not '{value}'");
    }

    static float? SpeedOrNone(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var speed) && speed is > 0 and <= HighestSpeed ? speed : null;

    static (int, int)? SizeOrNone(string text)
    {
        var sides = text.Split('x').Select(side => int.TryParse(side, out var pixels) ? pixels : 0).ToArray();
        return sides is [> 0, > 0] ? (sides[0], sides[1]) : null;
    }
}
