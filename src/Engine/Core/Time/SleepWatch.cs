namespace Engine;

/// <summary>While the computer sleeps no frame takes any time, but its date goes on. The game's dates must follow.</summary>
public sealed class SleepWatch(TimeProvider device)
{
    static readonly TimeSpan shortestSleep = TimeSpan.FromSeconds(2);

    DateTimeOffset date = device.GetUtcNow();
    long awake = device.GetTimestamp();

    /// <summary>Before each frame. To the game a sleep is the same as a time in which it was minimised.</summary>
    public void CatchUp()
    {
        var (dateBefore, awakeBefore) = (date, awake);
        (date, awake) = (device.GetUtcNow(), device.GetTimestamp());
        var slept = date - dateBefore - device.GetElapsedTime(awakeBefore, awake);
        if (slept < shortestSleep) return;
        Window.Minimise();
        Clock.Pass(slept);
        Window.Restored.Raise();
    }
}
