namespace Game.Services;

/// <summary>The tags of an account.</summary>
public sealed class TagsListModel
{
    public string[] Tags { get; set; } = [];
}
