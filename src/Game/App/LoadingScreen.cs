namespace Game.App;

/// <summary>The small panel that says the game waits: for an answer, an advert or a save.</summary>
public sealed class LoadingScreen : Component, ISingle
{
    /// <summary>Without a time it stays until it is hidden.</summary>
    public static void ShowLS(float timeout = 0) { }
    public static void ShowVideoLS() { }
    public static void ShowSavingLS(float timeout = 0) { }
    public static void HideLS() { }
    public static void HideVideoLS() { }
    /// <summary>Game time.</summary>
    public static void HideLSAfterATime(float timeout) { }
}
