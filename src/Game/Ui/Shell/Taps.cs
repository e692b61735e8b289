namespace Game.Ui.Shell;

/// <summary>Waits that a press anywhere in the window cuts short. They end in the frame after that press.</summary>
public static class Taps
{
    /// <param name="seconds">Of game time.</param>
    public static IEnumerator<Wait> WaitForSecondsOrTap(float seconds, Action? tapped = null)
    {
        while (seconds > 0)
        {
            seconds -= Clock.Frame;
            if (Touches.Began)
            {
                seconds = 0;
                tapped?.Invoke();
            }
            yield return Wait.NextFrame;
        }
    }

    public static IEnumerator<Wait> WaitForTap() => WaitForSecondsOrTap(float.PositiveInfinity);
}
