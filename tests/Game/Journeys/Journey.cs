using System.Diagnostics;

namespace Tests.Journeys;

/// <summary>The real game in its own window, played by a script on a screen that nobody sees.</summary>
sealed class Journey : IDisposable
{
    const int MostSeconds = 120;
    static readonly string project = Path.GetDirectoryName(Content.Folder)!;
    static Process? screen;
    static string? display;

    readonly string folder = Directory.CreateTempSubdirectory("touchline-").FullName;

    /// <summary>What it wrote before it ended.</summary>
    public string Errors { get; private set; } = "";
    public string Data => Path.Combine(folder, "data");
    public static string Pictures => Path.Combine(project, "artifacts", "journeys");

    /// <summary>Plays a script and answers the game's exit code.</summary>
    public int Play(string script, string options = "--speed 4 --size 540x960")
    {
        var file = Path.Combine(folder, "journey.txt");
        File.WriteAllText(file, script);
        return Start($"--data {Data} --script {file} --pictures {Pictures} {options}", Display);
    }

    public int Start(string options, string? display)
    {
        var start = new ProcessStartInfo("dotnet", $"{Program} {options}") { RedirectStandardError = true };
        start.Environment["DISPLAY"] = display;
        using var game = Process.Start(start)!;
        var errors = game.StandardError.ReadToEndAsync();
        if (!game.WaitForExit(TimeSpan.FromSeconds(MostSeconds)))
        {
            game.Kill(entireProcessTree: true);
            throw new TimeoutException($"the game was still running after {MostSeconds} seconds: {errors.Result}");
        }
        Errors = errors.Result.Trim();
        return game.ExitCode;
    }

    /// <summary>Built as the tests were, in the same folder of its own project.</summary>
    static string Program => Path.Combine(AppContext.BaseDirectory.Replace(Path.Combine("tests", "Game", "bin"), Path.Combine("src", "Desktop", "bin")), "Touchline.dll");

    /// <summary>One hidden screen for all journeys. It chooses its own number.</summary>
    static string Display
    {
        get
        {
            if (display is not null) return display;
            try { screen = Process.Start(new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 1280x1100x24 -nolisten tcp") { RedirectStandardOutput = true, RedirectStandardError = true })!; }
            catch (System.ComponentModel.Win32Exception) { throw new InvalidOperationException("Xvfb is missing, and journeys need it: install the package xvfb, or run ./test"); }
            AppDomain.CurrentDomain.ProcessExit += (_, _) => screen.Kill();
            return display = $":{screen.StandardOutput.ReadLine()}";
        }
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
