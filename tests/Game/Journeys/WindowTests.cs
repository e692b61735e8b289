using Game.Testing;

namespace Tests.Journeys;

public class WindowTests
{
    [Fact]
    public void From_the_start_list_into_a_scene_and_back_on_a_German_desktop()
    {
        const string Script = """
            expect Button_Play
            wait 0.6
            picture list
            tap Kickabout
            expect /Striker
            wait 1.5
            key Escape
            expect Button_Play
            quit
            """;
        using var journey = new Journey { Variables = { ["LANG"] = "de_DE.UTF-8" } };
        var picture = Path.Combine(Journey.Pictures, "list.png");
        if (File.Exists(picture)) File.Delete(picture);
        Assert.True(journey.Play(Script, "--scene StartList --speed 20 --size 540x960") == 0, journey.Errors);
        Assert.True(File.Exists(picture));
        Assert.True(File.Exists(Path.Combine(journey.Data, "settings.json")), "closing saves");
    }

    /// <summary>A test machine has no graphics card, so nothing else runs the painter that players get.</summary>
    [Fact]
    public void Card_and_processor_paint_the_same_menu_with_its_footballers()
    {
        using SKBitmap byCard = Painted("by-card", "--card"), byProcessor = Painted("by-processor", "");
        Compare(byCard, byProcessor);
    }

    static void Compare(SKBitmap one, SKBitmap other)
    {
        const int MostMeanDifference = 2;
        var difference = one.Bytes.Zip(other.Bytes, (color, otherColor) => Math.Abs(color - otherColor)).Average();
        Assert.True(difference < MostMeanDifference, $"their colours differ by {difference:0.0} of 255");
    }

    static SKBitmap Painted(string name, string option, string scene = "TwoFootballers")
    {
        using var journey = new Journey();
        var options = $"--scene {scene} --seed 1 --speed 20 --size 540x960 {option}";
        Assert.True(journey.Play($"wait 1\npicture {name}\nquit", options) == 0, journey.Errors);
        return SKBitmap.Decode(Path.Combine(Journey.Pictures, $"{name}.png"));
    }

    /// <summary>A Mac's window has four pixels where it counts one point. On Linux the same can be had from a screen that scales.</summary>
    [Fact]
    public void A_window_with_more_pixels_than_points_is_filled()
    {
        if (!OperatingSystem.IsLinux()) return;
        Screens.Scale(HiddenScreen.Name!, 2);
        using SKBitmap retina = Painted("retina", "--retina", "LoneAttacker"), usual = Painted("usual", "", "LoneAttacker");
        Assert.Equal(new SKSizeI(1080, 1920), retina.Info.Size);
        using var shrunk = retina.Resize(usual.Info, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        Compare(shrunk, usual);
    }

    [Fact]
    public void The_window_starts_into_a_career_and_finds_it_again()
    {
        using var journey = new Journey();
        Assert.True(journey.Play("expect Button_Play\nexpect Kim Okafor\nquit", "--career \"Kim Okafor\" --speed 20") == 0, journey.Errors);
        Assert.True(journey.Play("expect Button_Play\nexpect Kim Okafor\nquit", "--speed 20") == 0, journey.Errors);
    }

    [Fact]
    public void The_window_shows_level_coins_and_gems_as_they_were_left()
    {
        using var journey = new Journey();
        using (var career = new CareerTry())
        {
            career.RaiseToLevel(4);
            career.Give(coins: 677, gems: 33, energy: -9);
            career.CopyTo(journey.Data);
        }
        const string Script = "expect 0/250\nexpect 777\nexpect 83\nwait 1\npicture career-again\nquit";
        Assert.True(journey.Play(Script, "--speed 20 --size 540x960") == 0, journey.Errors);
    }

    [Fact]
    public void The_window_opens_on_the_matchday_after_one_that_the_disk_had_refused_at_first()
    {
        using var journey = new Journey();
        using (var career = new CareerTry())
        {
            career.Game.AllowsErrors = true;
            var obstacle = Directory.CreateDirectory(Storage.PathOf("0/Temporada.txt.next"));
            career.SkipMatchdays(1);
            obstacle.Delete();
            career.CopyTo(journey.Data);
        }
        Assert.True(journey.Play("expect Matchday 2\nquit", "--speed 20") == 0, journey.Errors);
    }

    [Theory]
    [InlineData("quit", "--scene Nowhere", null, "there is no scene 'Nowhere'")]
    [InlineData("jump", "", null, "journey.txt:1: jump: there is no command 'jump'")]
    [InlineData("swipe 0 0 1", "", null, "it is written \"swipe X1 Y1 X2 Y2 SECONDS\"")]
    [InlineData("quit", "", "2.1", "there is no graphics driver with OpenGL 3.3")]
    public void Bad_input_ends_in_one_clear_line_that_the_log_keeps(string script, string options, string? driverVersion, string reason)
    {
        // Only Linux's driver can be told to pretend.
        if (driverVersion is not null && !OperatingSystem.IsLinux()) return;
        using var journey = new Journey { Variables = { ["MESA_GL_VERSION_OVERRIDE"] = driverVersion } };
        Assert.Equal(1, journey.Play(script, options));
        Assert.Contains(reason, journey.Errors);
        Assert.DoesNotContain('\n', journey.Errors);
        var log = Path.Combine(journey.Data, "log.txt");
        Assert.Contains(reason, File.ReadAllText(log));
        Assert.Contains("seed ", File.ReadLines(log).First());
        if (driverVersion is null) Assert.Contains("This ended the game", File.ReadAllText(Path.Combine(journey.Data, "crashes.jsonl")));
    }

    [Fact]
    public void A_script_that_fails_tells_the_command_and_the_reason()
    {
        using var journey = new Journey();
        Assert.Equal(1, journey.Play("wait 0.1\nexpect Nonsense\nquit", "--speed 50"));
        Assert.Contains("journey.txt:2: expect Nonsense: not shown after 10 seconds", journey.Errors);
        Assert.DoesNotContain('\n', journey.Errors);
    }

    [Theory]
    [InlineData("", "DISPLAY is not set")]
    [InlineData("--scene", "--scene needs a value")]
    [InlineData("--data /dev/null", "cannot save in")]
    public void What_keeps_the_game_from_starting_is_one_clear_line(string options, string reason)
    {
        using var journey = new Journey();
        Assert.Equal(1, journey.Start(options == "" ? $"--data {journey.Data}" : options, display: null));
        Assert.Contains(reason, journey.Errors);
        Assert.DoesNotContain('\n', journey.Errors);
    }

    [Fact]
    public void One_game_runs_on_a_folder_and_saves_its_settings_when_the_system_ends_it()
    {
        if (OperatingSystem.IsWindows()) return;
        using Journey first = new(), second = new();
        var (log, settings) = (Path.Combine(first.Data, "log.txt"), Path.Combine(first.Data, "settings.json"));
        void WaitForTheStart() => Assert.True(SpinWait.SpinUntil(
            () => File.Exists(log) && File.ReadAllText(log).Contains("RemoteConfig configured"), TimeSpan.FromSeconds(90)));

        first.Meanwhile = game =>
        {
            WaitForTheStart();
            Assert.Equal(1, second.Start($"--data {first.Data}", display: null));
            Assert.Contains("another game is running on", second.Errors);
            game.Kill();
        };
        first.Play("wait 1000");

        File.Delete(log);
        first.Meanwhile = game =>
        {
            WaitForTheStart();
            File.Delete(settings);
            System.Diagnostics.Process.Start("sh", ["-c", $"kill -TERM {game.Id}"]).Dispose();
        };
        Assert.True(first.Play("wait 1000") == 0, first.Errors);
        Assert.True(File.Exists(settings));
    }
}
