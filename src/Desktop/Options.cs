using System.Globalization;

namespace Desktop;

/// <summary>What the game was asked for on the command line.</summary>
sealed record Options
{
    const string Usage = "--data DIR --seed N --scene NAME --script FILE --pictures DIR --speed X --size WxH";

    /// <summary>For the data and the settings. Two games with a folder each can run side by side.</summary>
    public string Data { get; private init; } = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Touchline");
    public int? Seed { get; private init; }
    public string? Scene { get; private init; }
    public string? Script { get; private init; }
    public string Pictures { get; private init; } = "artifacts";
    public float Speed { get; private init; } = 1;
    public (int Width, int Height)? Size { get; private init; }

    public static Options Read(string[] words)
    {
        var options = new Options();
        for (var i = 0; i < words.Length; i += 2)
        {
            if (i + 1 == words.Length) throw new ContentException($"{words[i]} needs a value. The options are {Usage}");
            options = options.With(words[i], words[i + 1]);
        }
        return options;
    }

    Options With(string name, string value) => name switch
    {
        "--data" => this with { Data = Path.GetFullPath(value) },
        "--seed" => this with { Seed = int.TryParse(value, out var seed) ? seed : throw Refuse(name, value, "a whole number") },
        "--scene" => this with { Scene = value },
        "--script" => this with { Script = File.Exists(value) ? value : throw Refuse(name, value, "a file that exists") },
        "--pictures" => this with { Pictures = value },
        "--speed" => this with { Speed = float.TryParse(value, CultureInfo.InvariantCulture, out var speed) && speed is > 0 and <= 100 ? speed : throw Refuse(name, value, "a number up to 100") },
        "--size" => this with { Size = value.Split('x') is [var x, var y] && int.TryParse(x, out var width) && int.TryParse(y, out var height) && width > 0 && height > 0 ? (width, height) : throw Refuse(name, value, "a size such as 540x960") },
        _ => throw new ContentException($"there is no option {name}, only {Usage}"),
    };

    static ContentException Refuse(string name, string value, string wanted) => new($"{name} needs {wanted}, not '{value}'");

    /// <summary>The settings stand beside the data folder, not in it: that one is sent as a whole.</summary>
    public void OpenFolders()
    {
        Storage.Folder = Path.Combine(Data, "data");
        try { Storage.WriteText("writable", ""); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new ContentException($"nothing can be saved in {Data}: {error.Message} Choose another folder with --data DIR.");
        }
        File.Delete(Storage.PathOf("writable"));
        Settings.Open(Path.Combine(Data, "settings.json"));
        if (Seed is { } seed) Dice.Seed(seed);
    }
}
