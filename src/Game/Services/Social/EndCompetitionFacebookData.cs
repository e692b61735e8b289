namespace Game.Services;

/// <summary>What the next share says. The screen that shares fills it first.</summary>
public static class EndCompetitionFacebookData
{
    public static string Title { get; set; } = "";
    public static string Content { get; set; } = "";
    /// <summary>The address of the picture.</summary>
    public static string Img { get; set; } = "";
}
