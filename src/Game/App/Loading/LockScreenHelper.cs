namespace Game.App;

/// <summary>
/// Keeps touches from everything behind it, for some real time or until it is opened. A newer lock ends the time of an older one.
/// </summary>
public sealed class LockScreenHelper : Component, ISingle
{
    [Child("Collider")] readonly SceneObject colliderObject = null!;

    protected override void Created() => colliderObject.Active = false;

    public static void LockScreen() => LockScreenHelper.InstanceOrNone?.Lock();

    /// <summary>Seconds of real time.</summary>
    public static void LockScreen(float duration)
    {
        if (LockScreenHelper.InstanceOrNone is not { } screen) return;
        screen.Lock();
        screen.Run(screen.UnlockAfter(duration));
    }

    public static void UnlockScreen()
    {
        if (LockScreenHelper.InstanceOrNone is { } screen) screen.colliderObject.Active = false;
    }

    void Lock()
    {
        StopRoutines();
        colliderObject.Active = true;
    }

    IEnumerator<Wait> UnlockAfter(float duration)
    {
        yield return Wait.RealSeconds(duration);
        colliderObject.Active = false;
    }
}
