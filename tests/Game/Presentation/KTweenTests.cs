namespace Tests.Presentation;

public sealed class KTweenTests : IDisposable
{
    readonly TestGame game = new(frameSeconds: 0.1f);
    readonly SceneObject thing = Scenes.Active.Add(new SceneObject("A"));
    readonly List<string> seen = [];

    public void Dispose() => game.Dispose();

    T Add<T>(T tween) where T : KTweenBase
    {
        thing.Add(tween);
        tween.OnEndReached += () => seen.Add("end");
        tween.OnBegin += () => seen.Add("begin");
        return tween;
    }

    /// <summary>Where the object is after each frame.</summary>
    List<float> Places(int frames) =>
        [.. Enumerable.Range(0, frames).Select(_ => { game.Frames(); return MathF.Round(thing.Position.X, 3); })];

    [Fact]
    public void A_play_that_is_loaded_starts_its_tweens_and_each_only_once()
    {
        var tween = Add(new KTweenPosition { To = new(10, 0, 0) });
        thing.Position = new(5, 0, 0);
        game.Frames();
        SCEvents.Notify(SCEventTypes.SequenceLoaded);
        SCEvents.Notify(SCEventTypes.SequenceLoaded);
        Assert.True(tween.isPlaying);
        // The places were beside the object when it began.
        Assert.Equal([6, 7, 8], Places(3));
        Assert.Equal(15, Places(10)[^1]);
        Assert.Equal(["end"], seen);
    }

    [Fact]
    public void A_loop_that_begins_at_its_end_goes_on_from_its_start()
    {
        Add(new KTweenPosition { To = new(10, 0, 0), Relative = false, InitDelta = 1, loop = true, loopMode = LoopMode.Loop }).Play();
        Assert.Equal([1, 2, 3], Places(3));
    }

    [Fact]
    public void Ping_pong_waits_only_before_it_goes_forward()
    {
        var tween = Add(new KTweenPosition { To = new(2, 0, 0), Relative = false, Duration = 0.2f, Delay = 0.3f, loop = true });
        tween.Play();
        Assert.Equal([0, 0, 0, 1, 2, 1, 0, 0, 0, 0, 1], Places(11));
        Assert.Equal(["end", "begin"], seen);
    }

    [Fact]
    public void The_first_sweep_starts_part_way_and_the_next_ones_at_the_beginning()
    {
        Add(new KTweenPosition { To = new(4, 0, 0), Relative = false, Duration = 0.4f, InitDelta = 0.5f, loop = true,
            loopMode = LoopMode.Loop }).Play();
        Assert.Equal(2, thing.Position.X);
        Assert.Equal([3, 0, 1, 2, 3, 0], Places(6));
    }

    [Fact]
    public void What_was_stopped_goes_on_in_the_time_that_was_left()
    {
        var tween = Add(new KTweenScale { From = Vector3.Zero, To = Vector3.One });
        tween.Play();
        game.Frames(4);
        tween.Stop();
        game.Frames(5);
        Assert.Equal(0.4f, thing.Scale.X, 0.001f);
        tween.Resume();
        game.Frames(7);
        Assert.Equal((1, false), (thing.Scale.X, tween.isPlaying));
        tween.Play();
        Assert.Equal(0.4f, thing.Scale.X, 0.001f);
    }

    [Fact]
    public void Real_time_tweens_run_while_the_game_stands_still()
    {
        Clock.Scale = 0;
        Add(new KTweenPosition { To = new(10, 0, 0), Relative = false }).Play();
        var other = Scenes.Active.Add(new SceneObject("B"));
        other.Add(new KTweenPosition { To = new(10, 0, 0), Relative = false, timeMode = TimeMode.Normal }).Play();
        game.Frames(5);
        Assert.Equal((5, 0), (MathF.Round(thing.Position.X, 3), other.Position.X));
    }

    [Fact]
    public void Colours_and_turns_follow_their_ends()
    {
        var turn = Add(new KTweenRotation { To = 90, Axis = Vector3.UnitY });
        turn.Init();
        game.Frames(12);
        Assert.Equal(1, thing.Forward.X, 0.001f);

        var picture = new Picture();
        Scenes.Active.Add(picture);
        var color = picture.Add(new KTweenUIImageColor { From = SKColors.Black, To = SKColors.White });
        color.GoTo(0.5f);
        Assert.Equal(new SKColor(128, 128, 128), picture.Tint!.Value.First);
    }
}
