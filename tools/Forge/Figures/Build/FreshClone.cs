using System.Diagnostics;
using Game.Testing;

namespace Forge.Figures;

/// <summary>The last commit is cloned, built and started, as by "./play". Packages come from this machine's cache.</summary>
sealed class FreshClone : Figure
{
    const int MostSeconds = 900;

    public override string Name => "start: from a fresh clone to the first picture";
    public override string Budget => "120 s";

    public override string Measure()
    {
        // Without these the build would find a warm compiler, and leave its own running.
        using var play = new Journey
        {
            Program = "dotnet", MostSeconds = MostSeconds,
            Variables = { ["MSBUILDDISABLENODEREUSE"] = "1", ["UseSharedCompilation"] = "false" },
        };
        using var git = new Journey { Program = "git" };
        var (project, clone) = (Path.GetDirectoryName(Content.Folder), git.Data);
        var watch = Stopwatch.StartNew();
        if (git.Start($"clone --quiet \"{project}\" \"{clone}\"", display: null) != 0) throw new ContentException(git.Errors);
        if (play.Play("wait 0.01\nquit", "--size 540x960", before: $"run --project \"{clone}/src/Desktop\" -c Release --") != 0)
            throw new ContentException($"{play.Errors} {play.Output}");
        return $"{watch.Elapsed.TotalSeconds:0} s";
    }
}
