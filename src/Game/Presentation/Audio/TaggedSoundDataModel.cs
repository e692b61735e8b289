namespace Game.Presentation;

/// <summary>The sounds of one bus with their tags. A file of content/sounds: a line for each sound, with its tags and what it is.</summary>
public sealed class TaggedSoundDataModel
{
    const string LineEnd = "\r\n";

    /// <summary>One sound. Its clip is looked up when it is first asked for.</summary>
    public sealed class SoundNode
    {
        bool isMissing;

        public SoundClip? Sound { get => field ??= isMissing ? null : Load(); set; }
        public string AssetName = "";
        public string Description = "";
        public TagNode[] Tags = [];

        public bool Has(string tag) => Tags.Any(node => node.Tag == tag);

        /// <summary>A clip that is not there is told once, and from then on left out.</summary>
        SoundClip? Load()
        {
            var found = SoundClip.FindOrNone(AssetName);
            isMissing = found is null;
            if (isMissing) Missing.Tell("sound", AssetName, "a list of tagged sounds");
            return found;
        }
    }

    public sealed record TagNode(string Tag, int TagIndex = -1);

    public SoundBus SoundBus { get; init; }
    public string[] Tags { get; private set; } = [];
    public SoundNode[] Sounds { get; init; } = [];

    /// <summary>The tags that the sounds may have, one on each line.</summary>
    public string NonParsedTags { get; private set; } = "";

    public void ParseTags(string text)
    {
        NonParsedTags = text;
        Tags = text.Split(LineEnd);
    }

    public int GetIndexOfTag(string tag) => Array.IndexOf(Tags, tag);

    /// <summary>Reads "amb", "sfx" or "voice": files are called like their bus.</summary>
    public static TaggedSoundDataModel Read(string name)
    {
        var lines = Table.ReadFile(Content.PathOf($"sounds/{name}.csv")).Skip(1).Select(line => line.Cells).ToList();
        var model = new TaggedSoundDataModel
        {
            SoundBus = Enum.Parse<SoundBus>(name.Split('-')[0], ignoreCase: true),
            Sounds = new SoundNode[lines.Count],
        };
        model.ParseTags(string.Join(LineEnd, lines.SelectMany(cells => cells[1].Split(' ')).Distinct()));
        for (var i = 0; i < lines.Count; i++)
            model.Sounds[i] = new() { AssetName = lines[i][0], Tags = [.. lines[i][1].Split(' ').Select(tag => new TagNode(tag, model.GetIndexOfTag(tag)))], Description = lines[i][2] };
        return model;
    }
}
