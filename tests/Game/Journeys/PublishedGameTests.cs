using System.Diagnostics;
using Game.Testing;

namespace Tests.Journeys;

/// <summary>The folder lies outside the project, where the game cannot find the authors' content in place of its own.</summary>
public sealed class PublishedGameTests : IDisposable
{
    const int MostMinutes = 15;

    readonly string folder = Directory.CreateTempSubdirectory("touchline-published-").FullName;

    [Fact]
    public async Task The_published_folder_plays_and_holds_nothing_for_authors()
    {
        var files = await Publish("Desktop");
        Assert.DoesNotContain(files, file => file is "forge.dll" or "Harness.dll" or "MatchTest.xml" or "GoalkeeperRig.xml"
            or "control-rig.machine");
        Assert.DoesNotContain("StartListGUI.xml", files);
        Assert.Equal(-1, File.ReadAllBytes(Path.Combine(folder, "Game.dll")).AsSpan().IndexOf("MatchTestForm"u8));

        const string Script = """
            expect Kim Okafor
            wait 2
            picture published-home
            tap Container_NextMatch/Button_Play
            until Container_Activate/Button_Play: Container_Pre_Clasification/Button_Continue
            until Container_ScoreIntro: OK, Container_Activate/Button_Play
            quit
            """;
        using var journey = new Journey { Program = Path.Combine(folder, "Touchline") };
        Assert.True(journey.Play(Script, "--career \"Kim Okafor\" --seed 1 --speed 20 --size 540x960") == 0, journey.Errors);
        using var first = new Journey { Program = journey.Program };
        const string FirstStart = "until TutoPlay_01\nwait 1\npicture published-play\nquit";
        Assert.True(first.Play(FirstStart, "--seed 1 --speed 20 --size 540x960") == 0, first.Errors);

        foreach (var option in new[] { "--console", "--scene Plays" })
        {
            Assert.Equal(1, journey.Play("quit", option));
            Assert.Contains("this build has no debug console and no tryouts", journey.Errors);
        }
    }

    [Fact]
    public Task The_game_server_has_its_notices_and_no_more_than_it_needs() => Publish("GameServer");

    /// <summary>Returns the names of the files, once what holds for every published folder has been checked.</summary>
    async Task<List<string?>> Publish(string name)
    {
        var project = Path.GetFullPath(Path.Combine(Content.Folder, ".."));
        string[] command = ["publish", Path.Combine(project, "src", name), "-o", folder, "-v", "quiet", "-nodeReuse:false"];
        var start = new ProcessStartInfo("dotnet", command);
        start.RedirectStandardOutput = true;
        using var publishing = Process.Start(start)!;
        try
        {
            var output = await publishing.StandardOutput.ReadToEndAsync().WaitAsync(TimeSpan.FromMinutes(MostMinutes));
            await publishing.WaitForExitAsync();
            Assert.True(publishing.ExitCode == 0, output);
        }
        finally { publishing.Kill(entireProcessTree: true); }

        var files = Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Select(Path.GetFileName).ToList();
        Assert.Contains("NOTICES.md", files);
        Assert.Contains("Skia.txt", files);
        Assert.DoesNotContain(files, file => Path.GetExtension(file) == ".pdb" || file == "Avalonia.Base.dll");
        Assert.DoesNotContain(Directory.GetFiles(folder, "*.dll"), file =>
            File.ReadAllBytes(file).AsSpan().IndexOf(System.Text.Encoding.UTF8.GetBytes(project)) >= 0);
        return files;
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
