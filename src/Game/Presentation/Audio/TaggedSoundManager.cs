namespace Game.Presentation;

/// <summary>Answers "a clip for this moment": the match asks by tags, never by a clip's name.</summary>
public sealed class TaggedSoundManager : Component, ISingle
{
    readonly Dictionary<SoundBus, List<TaggedSoundDataModel>> dicDataModels = [];
    readonly Dictionary<SoundClip, int> AudioCounters = [];
    /// <summary>All that were chosen, in the order in which they were last heard.</summary>
    readonly List<SoundClip> heard = [];

    /// <summary>In the order in which they are searched.</summary>
    public List<TaggedSoundDataModel> DataModels { get; set; } = [];

    protected override void Created()
    {
        foreach (var model in DataModels)
        {
            if (!dicDataModels.TryGetValue(model.SoundBus, out var models)) dicDataModels[model.SoundBus] = models = [];
            models.Add(model);
        }
    }

    IEnumerable<SoundClip> Clips(SoundBus bus, Func<TaggedSoundDataModel.SoundNode, bool> fits) =>
        dicDataModels.GetValueOrDefault(bus, [])
            .SelectMany(model => model.Sounds)
            .Where(fits)
            .Select(node => node.Sound)
            .OfType<SoundClip>();

    public SoundClip? GetSoundByTag(SoundBus bus, string tag) => Clips(bus, node => node.Has(tag)).FirstOrDefault();
    public List<SoundClip> GetAllSoundsByTag(SoundBus bus, string tag) => [.. Clips(bus, node => node.Has(tag))];

    /// <summary>All that have every one of the tags and none of the excluded.</summary>
    public List<SoundClip> GetAllSoundsByTags(SoundBus bus, IReadOnlyList<string> tags, IReadOnlyList<string>? exclude = null) =>
        [.. Clips(bus, node => exclude?.Any(node.Has) != true && tags.All(node.Has))];

    public SoundClip? GetRandomSoundByTag(SoundBus bus, string tag) => GetRandomSoundByTags(bus, [tag]);

    /// <summary>
    /// Clips take turns: one of those that were chosen least often, whatever they were chosen for. A new round does not begin with the
    /// clip that ended the last one.
    /// </summary>
    public SoundClip? GetRandomSoundByTags(SoundBus bus, IReadOnlyList<string> tags, IReadOnlyList<string>? withoutTags = null)
    {
        var clips = GetAllSoundsByTags(bus, tags, withoutTags);
        if (clips.Count == 0) return null;
        var least = clips.Min(TimesChosen);
        var next = clips.FindAll(clip => TimesChosen(clip) == least);
        if (next.Count > 1 && heard.FindLast(clips.Contains) is { } last) next.Remove(last);
        var chosen = Dice.ForShow.Pick(next);
        AudioCounters[chosen] = TimesChosen(chosen) + 1;
        heard.Remove(chosen);
        heard.Add(chosen);
        return chosen;
    }

    int TimesChosen(SoundClip clip) => AudioCounters.GetValueOrDefault(clip);
}
