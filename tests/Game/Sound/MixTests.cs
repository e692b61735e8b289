namespace Tests.Sound;

/// <summary>What comes out of the speakers, with the game's own mixer and clips.</summary>
public sealed class MixTests : IDisposable
{
    readonly TestGame game = new(frameSeconds: 0.02f);
    readonly Tape tape = new();
    readonly SoundSystem sounds = Scenes.Active.Add(new SceneObject("Sounds")).Add<SoundSystem>();

    public void Dispose()
    {
        tape.Dispose();
        game.Dispose();
    }

    /// <summary>The decibels of a clip's first third of a second.</summary>
    float Hear(SoundBus bus, string clip, float volume = 1)
    {
        const float Seconds = 0.34f;
        game.Frames();
        sounds.PlaySound(bus, SoundClip.Find(clip), loop: false, volume);
        game.Seconds(Seconds);
        sounds.StopMainAudioSource(bus);
        return tape.DecibelsOfLast(Seconds);
    }

    [Fact]
    public void Volumes_and_the_decibels_of_the_mixer_add_up()
    {
        var full = Hear(SoundBus.Sfx, "whistle");
        Assert.InRange(full, -25, -12);
        sounds.SetMusicVolume(0);
        sounds.SetSoundVolume(0.1f);
        Assert.Equal(full - 26, Hear(SoundBus.Sfx, "whistle", volume: 0.5f), 0.2f);
        Assert.True(Hear(SoundBus.Music, "whistle") < -120);
    }

    [Fact]
    public void The_muffled_mix_comes_over_its_time_and_takes_the_treble()
    {
        var open = Hear(SoundBus.Sfx, "whistle");
        sounds.PlaySnapshot(sounds.GetSnapshot(AudioMixerSnapshots.LPF)!, fadeTime: 2);
        Assert.InRange(open - Hear(SoundBus.Sfx, "whistle"), 0, 3);
        game.Seconds(2);
        Assert.True(open - Hear(SoundBus.Sfx, "whistle") > 20);
    }

    [Fact]
    public void The_crowd_makes_room_for_the_narrator()
    {
        var alone = Hear(SoundBus.Amb, "whistle");
        sounds.PlaySound(SoundBus.Voice, SoundClip.Find("say-begin-1"), loop: false, volume: 0);
        game.Seconds(0.3f);
        Assert.InRange(alone - Hear(SoundBus.Amb, "whistle"), 3, 6);
    }

    [Fact]
    public void However_much_sounds_at_once_nothing_clips()
    {
        for (var shot = 0; shot < 10; shot++) sounds.PlaySound(SoundBus.Sfx, SoundClip.Find("shot-1"));
        game.Seconds(0.5f);
        Assert.InRange(tape.Peak, 0.9f, 0.99f);
    }

    [Fact]
    public void A_loop_is_heard_beyond_its_end_and_a_single_clip_is_not()
    {
        var gallop = SoundClip.Find("gallop");
        sounds.PlayAuxSound(SoundBus.Sfx, gallop);
        game.Seconds(gallop.Seconds + 1);
        Assert.True(tape.DecibelsOfLast(0.9f) < -90);
        sounds.PlayAuxSound(SoundBus.Sfx, gallop, loop: true);
        game.Seconds(gallop.Seconds + 1);
        Assert.True(tape.DecibelsOfLast(0.9f) > -40);
    }
}
