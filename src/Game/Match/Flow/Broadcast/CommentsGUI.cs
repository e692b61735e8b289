namespace Game.Match.Flow;

/// <summary>The balloon with the commentator's line at the start of a play.</summary>
public sealed class CommentsGUI : Component
{
    /// <param name="delay">Real seconds.</param>
    public void Show(string text, float delay) { }
}
