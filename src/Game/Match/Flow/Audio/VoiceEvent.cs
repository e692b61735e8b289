namespace Game.Match.Flow;

/// <summary>Something that the narrator would like to say: how much it matters, and the tags of the lines that would fit.</summary>
public sealed class VoiceEvent(int priority)
{
    public const int Aside = -1, Chat = 0, Outcome = 5, Opening = 9, FinalWhistle = 10;

    /// <summary>A line must have all of these tags.</summary>
    public List<string> requieredTags { get; } = [];
    /// <summary>Lines that have all of these tags are preferred.</summary>
    public List<string> optionalTags { get; } = [];
    /// <summary>A line must have none of these tags.</summary>
    public List<string> filterTags { get; } = [];
    public int priority { get; set; } = priority;
    public SCEventTypes source { get; init; }

    public VoiceEvent AddRequired(params string[] tags) => AddTo(requieredTags, tags);
    public VoiceEvent AddOptional(params string[] tags) => AddTo(optionalTags, tags);
    public VoiceEvent AddFilter(params string[] tags) => AddTo(filterTags, tags);

    /// <summary>A line with this tag is welcome when it is true of the match, and ruled out when it is not.</summary>
    public VoiceEvent AllowIf(bool isTrue, string tag) => isTrue ? AddOptional(tag) : AddFilter(tag);

    VoiceEvent AddTo(List<string> list, string[] tags)
    {
        foreach (var tag in tags)
            if (!list.Contains(tag)) list.Add(tag);
        return this;
    }
}
