namespace Tests.Sound;

public sealed class TaggedSoundTests : IDisposable
{
    readonly TestGame game = new();
    readonly TaggedSoundManager clips = Scenes.Active.Add(new SceneObject("Clips")).Add(new TaggedSoundManager
    {
        DataModels =
        [
            new() { SoundBus = SoundBus.Amb, Sounds = [new() { AssetName = "lost", Tags = [new("Crowd")] }, Sound("a", "Crowd", "Super")] },
            new() { SoundBus = SoundBus.Amb, Sounds = [Sound("b", "Crowd", "Positive"), Sound("c", "Crowd", "Positive")] },
        ],
    });

    public void Dispose() => game.Dispose();

    static TaggedSoundDataModel.SoundNode Sound(string name, params string[] tags) =>
        new() { Sound = SoundClip.Silence(name, 1), Tags = [.. tags.Select(tag => new TaggedSoundDataModel.TagNode(tag))] };

    string Draw(string tag) => clips.GetRandomSoundByTag(SoundBus.Amb, tag)!.Name;

    [Fact]
    public void Three_clips_come_once_each_in_three_calls_and_none_twice_running()
    {
        var rounds = Enumerable.Range(0, 12).Select(_ => Draw("Crowd") + Draw("Crowd") + Draw("Crowd")).ToList();
        Assert.All(rounds, round => Assert.Equal("abc", string.Concat(round.Order())));
        Assert.True(rounds.Distinct().Count() > 1);
        Assert.All(rounds.Zip(rounds.Skip(1)), pair => Assert.NotEqual(pair.First[^1], pair.Second[0]));
    }

    [Fact]
    public void A_clip_that_one_question_got_waits_its_turn_in_another()
    {
        for (var time = 0; time < 5; time++) Assert.Equal("a", Draw("Super"));
        for (var time = 0; time < 10; time++) Assert.NotEqual("a", Draw("Crowd"));
    }

    [Fact]
    public void Tags_are_matched_exactly_and_a_missing_clip_is_told_once_and_left_out()
    {
        Assert.Equal("a", clips.GetSoundByTag(SoundBus.Amb, "Crowd")!.Name);
        Assert.Equal(["b", "c"], clips.GetAllSoundsByTags(SoundBus.Amb, ["Crowd"], ["Super"]).Select(clip => clip.Name));
        Assert.Empty(clips.GetAllSoundsByTags(SoundBus.Amb, ["Super", "Positive"]));
        Assert.Null(clips.GetRandomSoundByTag(SoundBus.Amb, "crowd"));
        Assert.Null(clips.GetSoundByTag(SoundBus.Sfx, "Crowd"));
        Assert.Contains("'lost'", Assert.Single(game.Lines(Missing.LogTag)));
    }
}
