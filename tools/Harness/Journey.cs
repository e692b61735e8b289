using System.Diagnostics;
using Engine.Testing;

namespace Game.Testing;

/// <summary>The real game in its own window, played by a script on a screen that nobody sees. For tests and figures.</summary>
public sealed class Journey : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("touchline-").FullName;

    public int MostSeconds { get; init; } = 120;
    /// <summary>What the game wrote before it ended.</summary>
    public string Errors { get; private set; } = "";
    public string Output { get; private set; } = "";
    /// <summary>Changes to the environment that the game is started in.</summary>
    public Dictionary<string, string?> Variables { get; } = [];
    /// <summary>Gets the game's process as soon as it runs.</summary>
    public Action<Process>? Meanwhile { get; set; }
    public string Data => Path.Combine(folder, "data");
    public static string Pictures => Artifacts.PathOf("journeys");
    /// <summary>What to start in place of the game that was built with this: a published game, or another program.</summary>
    public string? Program { get; init; }

    /// <summary>The path of another project's program, built in the same configuration as this one.</summary>
    public static string Built(string project, string file)
    {
        var own = AppContext.BaseDirectory;
        var build = own[own.LastIndexOf($"{Path.DirectorySeparatorChar}bin{Path.DirectorySeparatorChar}")..];
        var program = Path.GetFullPath(Path.Join(Content.Folder, "..", project, build, file));
        return File.Exists(program) ? program : throw new ContentException($"{program} is missing: build {project} first");
    }

    /// <summary>Plays a script and answers the game's exit code.</summary>
    /// <param name="before">What another program needs to hear before the game's options.</param>
    public int Play(string script, string options = "--speed 4 --size 540x960", string before = "")
    {
        var file = Path.Combine(folder, "journey.txt");
        Storage.WriteSafely(file, System.Text.Encoding.UTF8.GetBytes(script));
        return Start($"{before} --data \"{Data}\" --script \"{file}\" --pictures \"{Pictures}\" {options}", HiddenScreen.Name);
    }

    public int Start(string options, string? display)
    {
        var program = Program ?? Built("src/Desktop", "Touchline.dll");
        ProcessStartInfo start = program.EndsWith(".dll") ? new("dotnet", $"\"{program}\" {options}") : new(program, options);
        start.RedirectStandardError = start.RedirectStandardOutput = true;
        start.Environment["DISPLAY"] = display;
        foreach (var (name, value) in Variables) start.Environment[name] = value;
        using var game = Process.Start(start)!;
        var errors = game.StandardError.ReadToEndAsync();
        var output = game.StandardOutput.ReadToEndAsync();
        try { Meanwhile?.Invoke(game); }
        catch
        {
            game.Kill(entireProcessTree: true);
            throw;
        }
        if (!game.WaitForExit(TimeSpan.FromSeconds(MostSeconds)))
        {
            game.Kill(entireProcessTree: true);
            throw new TimeoutException($"the game was still running after {MostSeconds} seconds: {errors.Result}");
        }
        Errors = errors.Result.Trim();
        Output = output.Result;
        return game.ExitCode;
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
