namespace Tests.Match.Core;

public class TimeScaleTests
{
    static TimeScaleHelper Start(TestGame game)
    {
        var time = Scenes.Active.Add(new SceneObject("Time")).Add<TimeScaleHelper>();
        game.Frames();
        return time;
    }

    [Fact]
    public void Slow_motion_keeps_the_number_of_physics_steps_in_a_real_second()
    {
        using var game = new TestGame();
        var time = Start(game);
        time.Slomo(0.25f, 0);
        Assert.Equal(0.25f, Clock.Scale);
        Assert.Equal(SCPublicParams.Instance.FIXED_DELTA * 0.25f, Clock.StepLength, 5);
        time.EnableTimeInstantly();
        Assert.Equal((1, 1), (Clock.Scale, time.GlobalMultiplier));
    }

    /// <summary>A pass slows the game down over half a second, and meanwhile time stops for the next swipe.</summary>
    [Fact]
    public void A_change_of_speed_does_not_start_a_stopped_clock()
    {
        using var game = new TestGame();
        var time = Start(game);
        time.Slomo(0.5f, 0.5f);
        game.Seconds(0.1f);
        time.TimeOff();
        game.Seconds(1);
        Assert.Equal(0, Clock.Scale);
        time.TimeOn();
        Assert.Equal(0.5f, Clock.Scale, 2);
    }

    [Fact]
    public void Only_a_stop_for_the_users_action_is_a_moment_to_return_to()
    {
        using var game = new TestGame();
        var time = Start(game);
        var saved = 0;
        Scenes.Active.Add(new SceneObject("Replay")).Add<ReplayMNG>().OnSaveStateAllCallback += () => saved++;
        time.TimeOff();
        Assert.Equal(1, saved);
        time.TimeOn();
        Notify(SCEventTypes.PlaySequenceFailed);
        Assert.Equal((0, false, 1), (Clock.Scale, time.IsTimeOn, saved));
    }

    [Fact]
    public void Leaving_the_match_while_time_stands_still_does_not_stop_the_menu()
    {
        using var game = new TestGame();
        var time = Start(game);
        time.TimeOff();
        time.Object.DestroyNow();
        Assert.Equal(1, Clock.Scale);
    }
}
