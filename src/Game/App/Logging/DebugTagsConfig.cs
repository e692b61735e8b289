namespace Game.App;

/// <summary>Which areas of the game write to the log. Applying it again brings the log in line with what was changed.</summary>
public sealed partial class DebugTagsConfig : DebugsTagsAbstractConfig
{
    public List<TagNode>? Tags;
    public bool DebuggingEnabled;

    Dictionary<string, TagNode>? DictTagList;

    /// <summary>The tags of the configuration that was applied last.</summary>
    public static List<TagNode> TagList { get; private set; } = [];

    public override void Init()
    {
        Debugger.DebugEnabled = DebuggingEnabled;
        if (Tags is null)
        {
            Log.Write("LOG", "DebugTagsConfig -> Tags == null");
            Tags = DefaultTags();
        }
        TagList = Tags;
        OnValidate();
        Load();
    }

    public void OnValidate()
    {
        DictTagList = [];
        foreach (var node in Tags ?? [])
            if (!DictTagList.TryAdd(node.Tag, node))
            {
                Log.Write("LOG", "DebugTagsConfig: No puede haber dos tags con el mismo nombre", LogLevel.Error);
                return;
            }
        SetEnabledTags();
    }

    public void Load()
    {
        foreach (var node in TagList) Debugger.DebugColors[node.Tag] = $"{node.Color.Red:X2}{node.Color.Green:X2}{node.Color.Blue:X2}";
        SetEnabledTags();
    }

    public void SetEnabledTags()
    {
        foreach (var (tag, node) in DictTagList ?? [])
            if (!node.Enabled) Debugger.EnabledTagsList.Remove(tag);
            else if (!Debugger.EnabledTagsList.Contains(tag)) Debugger.EnabledTagsList.Add(tag);
    }

    public void SelectAll(bool selectAll)
    {
        foreach (var (_, node) in DictTagList ?? []) node.Enabled = selectAll;
    }
}
