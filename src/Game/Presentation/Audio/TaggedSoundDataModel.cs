namespace Game.Presentation;

/// <summary>The sounds of one bus with their tags, from a file in content/tuning.</summary>
public sealed class TaggedSoundDataModel
{
    const string LineEnd = "\r\n";

    /// <summary>One sound. Its clip is looked up when it is first asked for.</summary>
    public sealed class SoundNode
    {
        SoundClip? sound;
        bool isMissing;

        public string AssetName = "";
        public string Description = "";
        public TagNode[] Tags = [];

        public SoundClip? Sound => sound ??= isMissing ? null : Load();

        public bool Has(string tag) => Tags.Any(node => node.Tag == tag);

        /// <summary>A clip that is not there is told once, and then left out.</summary>
        SoundClip? Load()
        {
            var found = SoundClip.FindOrNone(AssetName);
            isMissing = found is null;
            if (isMissing) Debugger.LogError(SoundSystem.LogTag, $"the tagged sound '{AssetName}' is missing");
            return found;
        }
    }

    public sealed class TagNode
    {
        public int TagIndex;
        public string Tag = "";
    }

    public SoundBus SoundBus = SoundBus.Voice;
    public string[] Tags = [];
    public SoundNode[] Sounds = [];

    /// <summary>The tags that the sounds may have, one on each line.</summary>
    public string NonParsedTags { get; set { field = value; Tags = value.Split(LineEnd); } } = "";

    public void ParseTags(string text) => NonParsedTags = text;
    public int GetIndexOfTag(string tag) => Array.IndexOf(Tags, tag);
}
