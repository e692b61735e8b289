namespace Game.Presentation;

/// <summary>The sounds of one bus with their tags: a table in content/sounds with a line for each sound.</summary>
public sealed class TaggedSoundDataModel
{
    const string LineEnd = "\r\n";

    public sealed record TagNode(string Tag, int TagIndex = -1);

    /// <summary>One sound. Its clip is looked up when it is first asked for.</summary>
    public sealed class SoundNode
    {
        bool isMissing;

        public SoundClip? Sound { get => field ??= isMissing ? null : Load(); set; }
        public string AssetName { get; init; } = "";
        public string Description { get; init; } = "";
        public TagNode[] Tags { get; init; } = [];
        /// <summary>Where it stands, as "file:line".</summary>
        public string Place { get; init; } = "";

        public bool Has(string tag) => Array.Exists(Tags, node => node.Tag == tag);

        /// <summary>A clip that is not there is told once, and from then on left out.</summary>
        SoundClip? Load()
        {
            var found = SoundClip.FindOrNone(AssetName);
            isMissing = found is null;
            if (isMissing) Missing.Tell("sound", AssetName, Place);
            return found;
        }
    }

    public SoundBus SoundBus { get; init; }
    public SoundNode[] Sounds { get; set; } = [];
    /// <summary>The tags that the sounds have, and the same with one on each line.</summary>
    public string[] Tags { get; private set; } = [];
    public string NonParsedTags { get; private set; } = "";

    public void ParseTags(string text)
    {
        NonParsedTags = text;
        Tags = text.Split(LineEnd);
    }

    public int GetIndexOfTag(string tag) => Array.IndexOf(Tags, tag);

    /// <summary>
    /// Reads "amb", "sfx" or "voice": a table is called like its bus. Its columns are the clip, its tags, and what it is.
    /// </summary>
    public static TaggedSoundDataModel Read(string name)
    {
        var file = Content.PathOf($"sounds/{name}.csv");
        var rows = Table.ReadFile(file).Skip(1).ToList();
        if (rows.Find(row => row.Cells.Length < 3) is { Cells: not null } cut)
            throw new ContentException($"{file}:{cut.Line}: a sound needs its name, its tags and what it is");

        var model = new TaggedSoundDataModel { SoundBus = Enum.Parse<SoundBus>(name, ignoreCase: true) };
        model.ParseTags(string.Join(LineEnd, rows.SelectMany(row => row.Cells[1].Split(' ')).Distinct()));
        model.Sounds = [.. rows.Select(row => new SoundNode
        {
            AssetName = row.Cells[0],
            Tags = [.. row.Cells[1].Split(' ').Select(tag => new TagNode(tag, model.GetIndexOfTag(tag)))],
            Description = row.Cells[2],
            Place = $"{file}:{row.Line}",
        })];
        return model;
    }
}
