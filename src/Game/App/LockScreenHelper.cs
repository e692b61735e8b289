namespace Game.App;

/// <summary>Keeps touches from everything behind it, for some real time or until it is opened.</summary>
public sealed class LockScreenHelper : Component, ISingle
{
    public static void LockScreen() { }
    /// <summary>Real time.</summary>
    public static void LockScreen(float duration) { }
    public static void UnlockScreen() { }
}
