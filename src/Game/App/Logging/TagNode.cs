namespace Game.App;

/// <summary>A tag of the log: whether its lines are printed, and their colour.</summary>
public sealed class TagNode
{
    public string name = "";
    public bool Enabled;
    public string Tag = "";
    public SKColor Color;

    public TagNode() { }

    public TagNode(string tag, string htmlColor)
    {
        Tag = tag;
        if (SKColor.TryParse(htmlColor, out var color)) Color = color;
    }
}
