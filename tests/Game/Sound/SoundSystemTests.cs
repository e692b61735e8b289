namespace Tests.Sound;

/// <summary>All with the game's time standing still: sound keeps real time.</summary>
public sealed class SoundSystemTests : IDisposable
{
    const SoundBus Amb = SoundBus.Amb;

    readonly TestGame game = new(frameSeconds: 0.02f);
    readonly SoundSystem sounds = Scenes.Active.Add(new SceneObject("Sounds")).Add(new SoundSystem { MaxImportantSFXSources = 2 });
    readonly SoundClip first = SoundClip.Silence("first", 5), second = SoundClip.Silence("second", 5);
    readonly SoundClip brief = SoundClip.Silence("brief", 1);

    public SoundSystemTests() => Clock.Scale = 0;

    public void Dispose() => game.Dispose();

    [Fact]
    public void An_event_leaves_also_when_nothing_is_logged()
    {
        sounds.SoundEvent_FadeIn(Amb, "id", first, loop: true, fadeDuration: 1);
        Debugger.DebugEnabled = false;
        try
        {
            sounds.StopEventFadeOut("id", 0.1f);
            game.Seconds(1);
        }
        finally { Debugger.DebugEnabled = true; }
        Assert.False(sounds.SoundEventExists("id"));
    }

    [Fact]
    public void An_event_that_is_being_stopped_exists_but_does_not_run()
    {
        sounds.SoundEvent_FadeIn(Amb, "id", first, loop: true, fadeDuration: 1);
        game.Seconds(7);
        Assert.True(sounds.SoundEventRunning("id"));

        sounds.StopEventFadeOut("id", 2);
        sounds.StopEventFadeOut("id", 0);
        game.Seconds(1);
        Assert.Equal(0.71f, Hearing.Of("first").Volume, 0.03f);
        game.Seconds(0.9f);
        Assert.True(sounds.SoundEventExists("id"));
        Assert.False(sounds.SoundEventRunning("id"));
        game.Seconds(0.2f);
        Assert.False(sounds.SoundEventExists("id"));
        Assert.Empty(Hearing.Clips);
        Assert.Contains("El evento id ya esta siendo parado.", game.Lines("SOUND"));
    }

    [Theory]
    [InlineData(false, 0.5f, 1)]
    [InlineData(false, 4.5f, 0.5f)]
    [InlineData(true, 0.5f, 0.5f)]
    [InlineData(true, 3, 1)]
    [InlineData(true, 4.5f, 0.5f)]
    public void A_clip_fades_at_its_ends_and_then_leaves(bool fadesIn, float seconds, float volume)
    {
        if (fadesIn) sounds.SoundEvent_FadeInFadeOut(Amb, "id", first, fadeDuration: 1);
        else sounds.SoundEvent_FadeOut(Amb, "id", first, fadeDuration: 1);
        game.Seconds(seconds);
        Assert.Equal(volume, Hearing.Of("first").Volume, 0.07f);
        game.Seconds(5.1f - seconds);
        Assert.False(sounds.SoundEventExists("id"));
    }

    [Fact]
    public void A_running_event_refuses_a_second_start_and_a_stopping_one_begins_again_with_its_own_clip()
    {
        sounds.SoundEvent_FadeOut(Amb, "id", first, 1);
        game.Seconds(1);
        sounds.SoundEvent_FadeOut(Amb, "id", second, 1);
        Assert.Equal(1, Hearing.Of("first").Position, 0.01f);

        sounds.StopEventFadeOut("id", 1);
        game.Seconds(0.5f);
        sounds.SoundEvent_FadeOut(Amb, "id", second, 1);
        game.Seconds(2);
        Assert.Equal(["first"], Hearing.Clips);
        Assert.Equal(2, Hearing.Of("first").Position, 0.01f);
        Assert.Equal(1, Hearing.Of("first").Volume);
        Assert.True(sounds.SoundEventRunning("id"));
    }

    [Fact]
    public void Beds_take_turns_and_overlap_for_the_fade()
    {
        sounds.SoundEvent_CrossFadeLoop(Amb, "bed", [first, second], fadeDuration: 1, volume: 0.8f);
        var opening = Assert.Single(Hearing.Clips);
        game.Seconds(4.5f);
        Assert.Equal(2, Hearing.Sources.Count);
        Assert.All(Hearing.Sources, source => Assert.Equal(0.4f, source.Volume, 0.05f));
        game.Seconds(2);
        Assert.NotEqual(opening, Assert.Single(Hearing.Clips));
        game.Seconds(4);
        Assert.Equal(0.8f, Hearing.Of(opening).Volume);

        sounds.SetSoundEventVolumeScalar("bed", 0.5f);
        Assert.Equal(0.4f, Hearing.Of(opening).Volume);
    }

    [Fact]
    public void Beds_go_on_after_a_pause_longer_than_their_clips()
    {
        sounds.SoundEvent_CrossFadeLoop(Amb, "bed", [first, second], fadeDuration: 1);
        game.Seconds(2);
        Loop.RunFrame(60);
        game.Seconds(2);
        Assert.Equal(1, Assert.Single(Hearing.Sources).Volume);
    }

    [Fact]
    public void An_intro_hands_its_source_to_the_loop()
    {
        sounds.SoundEvent_IntroLoop(Amb, "id", brief, first, volume: 1, volume2: 0.4f);
        game.Seconds(20);
        Assert.Equal(0.4f, Hearing.Of("first").Volume);
        sounds.StopEventFadeOut("id", 0.1f);
        game.Seconds(0.3f);
        Assert.Empty(Hearing.Clips);
    }

    [Fact]
    public void What_cannot_be_played_is_told_and_registers_nothing()
    {
        sounds.SoundEvent_FadeOut(Amb, "id", null, 1);
        sounds.SoundEvent_FadeOut(Amb, "id", brief, 1);
        sounds.SoundEvent_FadeInFadeOut(Amb, "id", first, 2.5f);
        sounds.SoundEvent_CrossFadeLoop(Amb, "id", [first], 1);
        Assert.False(sounds.SoundEventExists("id"));
        Assert.Equal(4, game.Lines("SOUND").Count(line => line.Contains("NO SE REPRODUCIRA")));
    }

    [Fact]
    public void A_full_bus_drops_the_new_sound_and_an_important_one_replaces_the_youngest()
    {
        foreach (var clip in (SoundClip[])[first, second, brief]) sounds.PlaySound(Amb, clip, loop: true);
        Assert.Equal(["first", "second"], Hearing.Clips);
        Assert.Contains("[SYSTEM AUDIO]: not enough audio sources", game.Lines("SOUND"));

        sounds.StopAll();
        foreach (var clip in (SoundClip[])[first, second, brief])
        {
            sounds.PlayImportantSound(clip);
            game.Frames();
        }
        Assert.Equal(["first", "brief"], Hearing.Clips);
    }

    [Fact]
    public void A_sound_that_fades_in_is_heard()
    {
        sounds.PlaySoundFadeIn(Amb, first, fadeDuration: 1, fadeTarget: 0.6f);
        Assert.Equal(0, Hearing.Of("first").Volume);
        game.Seconds(1.1f);
        Assert.Equal(0.6f, Hearing.Of("first").Volume);
    }

    [Theory]
    [InlineData("a fade")]
    [InlineData("a high pitch")]
    public void The_next_sound_of_a_source_is_safe_from_what_outlasts_the_last(string what)
    {
        if (what == "a fade")
        {
            sounds.SoundEvent_FadeOut(Amb, "old", brief, 0.5f);
            sounds.StopEventFadeOut("old", 2);
        }
        else sounds.PlaySoundWithPitch(Amb, brief, pitch: 2);
        game.Until(() => Hearing.Clips.Count == 0);

        sounds.SoundEvent_FadeOut(Amb, "new", first, 1);
        game.Seconds(3);
        Assert.Equal(1, Hearing.Of("first").Volume);
        Assert.Equal(3, Hearing.Of("first").Position, 0.01f);
    }
}
