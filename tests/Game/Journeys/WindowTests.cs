using Game.Testing;

namespace Tests.Journeys;

public class WindowTests
{
    [Fact]
    public void The_game_opens_its_window_and_ends_when_it_is_told_to()
    {
        using var journey = new Journey();
        var picture = Path.Combine(Journey.Pictures, "first.png");
        if (File.Exists(picture)) File.Delete(picture);
        Assert.True(journey.Play("wait 0.5\npicture first\nquit") == 0, journey.Errors);
        Assert.True(File.Exists(picture));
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
}
