using System.Diagnostics;

namespace Game.Testing;

/// <summary>A game in a process of its own that plays one online match by itself: "forge online". For tests and figures.</summary>
public sealed class OnlineProcess : IDisposable
{
    /// <summary>What its lines begin with.</summary>
    public const string Searching = "searching", WalkOut = "walk-out", Men = "men", Play = "play", Shot = "shot", Home = "home";

    static readonly TimeSpan patience = TimeSpan.FromMinutes(4);

    readonly Process process;

    public OnlineProcess(string cardFile, string name, int seed, int framesASecond = 30, int nation = ReadyCareer.Spain)
    {
        string[] command = [Journey.Built("tools/Forge", "forge.dll"), "online", "--card", cardFile, "--name", name,
            "--seed", $"{seed}", "--rate", $"{framesASecond}", "--nation", $"{nation}"];
        process = Process.Start(new ProcessStartInfo("dotnet", command) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        Errors = process.StandardError.ReadToEndAsync();
    }

    public List<string> Said { get; } = [];
    Task<string> Errors { get; }

    /// <summary>Reads on to the next line that begins so, and returns the rest of it.</summary>
    public string Await(string word)
    {
        while (process.StandardOutput.ReadLineAsync().WaitAsync(patience).GetAwaiter().GetResult() is { } line)
        {
            Said.Add(line);
            if (line.StartsWith(word)) return line[word.Length..].Trim();
        }
        throw new ContentException($"the game ended before '{word}': {string.Join(" / ", Said)} {Errors.Result}");
    }

    public void Kill() => process.Kill();

    public void Dispose()
    {
        Kill();
        process.Dispose();
    }
}
