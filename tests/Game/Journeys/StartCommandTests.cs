using System.Diagnostics;

namespace Tests.Journeys;

/// <summary>"./play" in a small project of its own, with a compiler that only copies its one source.</summary>
public sealed class StartCommandTests : IDisposable
{
    const string Compiler = """
        #!/usr/bin/env bash
        program=src/Desktop/bin/Touchline.dll
        case "$*" in
            *getProperty*) echo "$(pwd -P)/$program" ;;
            msbuild*)
                echo building
                mkdir -p src/Desktop/bin src/Desktop/obj content/made
                cat src/Program.cs > $program
                [ ! -e meanwhile ] || mv meanwhile src/Program.cs
                [ ! -e src/Fault.cs ] || exit 3 ;;
            *) printf '<%s>' "$(cat "$1")" "${@:2}"; exit 7 ;;
        esac
        """;
    const string Started = "<old><--data><my career>", Built = "building\n";

    string folder = Directory.CreateTempSubdirectory("touchline start ").FullName;

    public StartCommandTests()
    {
        const string Prepare = """
            mkdir -p src/Desktop tools content/layouts bin && cp "$0/play" . && cp "$0/tools/needs.sh" tools
            cat > bin/dotnet && chmod +x bin/dotnet
            printf old > src/Program.cs; touch src/Other.cs content/layouts/Home.xml Directory.Build.props
            """;
        Run(Prepare, Compiler, Path.GetFullPath(Path.Combine(Content.Folder, "..")));
        Assert.Equal((Built + Started, 7), Play());
        Assert.Equal((Started, 7), Play());
    }

    [Theory]
    [InlineData("printf new > src/Program.cs; touch -d 2001-01-01 src/Program.cs", "<new>")]
    [InlineData("rm src/Other.cs")]
    [InlineData("mv src/Other.cs src/Renamed.cs")]
    [InlineData("echo '<Row/>' > content/layouts/Home.xml")]
    [InlineData("touch Directory.Build.props")]
    [InlineData("rm -r src/Desktop/bin")]
    [InlineData("printf 'built by hand from a source that is gone' > src/Desktop/bin/Touchline.dll")]
    public void Whatever_has_changed_is_built_once(string change, string program = "<old>")
    {
        Run(change);
        var expected = Started.Replace("<old>", program);
        Assert.Equal((Built + expected, 7), Play());
        Assert.Equal((expected, 7), Play());
    }

    [Fact]
    public void After_a_build_that_failed_or_was_overtaken_the_next_start_builds_again()
    {
        Run("touch src/Fault.cs");
        Assert.Equal((Built, 3), Play());
        Assert.Equal((Built, 3), Play());
        Run("rm src/Fault.cs; printf new > meanwhile");
        Assert.Equal((Built + Started, 7), Play());
        Assert.Equal((Built + Started.Replace("old", "new"), 7), Play());
    }

    [Fact]
    public void A_project_that_has_moved_still_starts()
    {
        Directory.Move(folder, folder += " moved");
        Assert.Equal((Started, 7), Play());
    }

    (string, int) Play() => Run("PATH=\"$PWD/bin:$PATH\" ./play --data 'my career'");

    (string, int) Run(string command, string input = "", string name = "sh")
    {
        var start = new ProcessStartInfo("bash", ["-c", command, name]) { WorkingDirectory = folder };
        start.RedirectStandardInput = start.RedirectStandardOutput = true;
        using var shell = Process.Start(start)!;
        shell.StandardInput.Write(input);
        shell.StandardInput.Close();
        var output = shell.StandardOutput.ReadToEnd();
        shell.WaitForExit();
        return (output, shell.ExitCode);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
