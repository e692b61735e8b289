namespace Game.Match.Core;

/// <summary>
/// The tap that skips what is shown. In the dark there is nothing to skip yet: such a tap was meant for what stood there before,
/// as the offer of another try does.
/// </summary>
public static class SkipTap
{
    public static bool IsPossible => !ZVCamera.Instance.Get<CameraFade>().IsOn;
    /// <summary>Escape skips, too, where it does not ask whether to leave.</summary>
    public static bool Began => UtilsGUI.IsWavedAway && IsPossible;

    /// <summary>Waits for it, but not for longer than this. While the game's time stands still it ends nothing.</summary>
    public static Wait OrGameSeconds(float seconds)
    {
        var end = Clock.Game + seconds;
        return Wait.Until(() => Clock.Game >= end || Began && Clock.Scale > 0);
    }
}
