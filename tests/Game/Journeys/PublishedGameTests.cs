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
        await Publish();
        var files = Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Select(Path.GetFileName).ToList();
        Assert.Contains("NOTICES.md", files);
        Assert.DoesNotContain(files, file => Path.GetExtension(file) == ".pdb" || file is "forge.dll" or "Harness.dll");
        Assert.DoesNotContain(files, file => file is "MatchTest.xml" or "GoalkeeperRig.xml" or "StartListGUI.xml" or "Avalonia.Base.dll");
        Assert.Equal(-1, File.ReadAllBytes(Path.Combine(folder, "Game.dll")).AsSpan().IndexOf("MatchTestForm"u8));

        const string Script = """
            expect Kim Okafor
            wait 2
            picture published-home
            tap Container_NextMatch/Button_Play
            until Container_Activate/Button_Play: Container_Pre_Clasification/Button_Continue
            until Player: OK, Container_Activate/Button_Play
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

    async Task Publish()
    {
        var project = Path.Combine(Content.Folder, "..", "src", "Desktop");
        var start = new ProcessStartInfo("dotnet", ["publish", project, "-o", folder, "-v", "quiet", "-nodeReuse:false"]);
        start.RedirectStandardOutput = true;
        using var publishing = Process.Start(start)!;
        try
        {
            var output = await publishing.StandardOutput.ReadToEndAsync().WaitAsync(TimeSpan.FromMinutes(MostMinutes));
            await publishing.WaitForExitAsync();
            Assert.True(publishing.ExitCode == 0, output);
        }
        finally { publishing.Kill(entireProcessTree: true); }
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
