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

        const string Script = """
            expect Kim Okafor
            wait 2
            picture published-home
            tap Container_NextMatch/Button_Play
            expect Container_Pre_Clasification/Button_Continue
            quit
            """;
        using var journey = new Journey { Published = Path.Combine(folder, "Touchline") };
        Assert.True(journey.Play(Script, "--career \"Kim Okafor\" --seed 1 --speed 20 --size 540x960") == 0, journey.Errors);
        const string Play = "tap Penalty\nwait 0.3\ntap spot-kick\nexpect /MatchGamePlay_Root/UI Root/Hint\npicture published-play\nquit";
        Assert.True(journey.Play(Play, "--scene Plays --seed 1 --speed 20 --size 540x960") == 0, journey.Errors);

        Assert.Equal(1, journey.Play("quit", "--console"));
        Assert.Contains("this build has no debug console", journey.Errors);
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
