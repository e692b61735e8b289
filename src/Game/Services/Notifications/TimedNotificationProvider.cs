namespace Game.Services;

/// <summary>A desktop schedules nothing for a program, so the game keeps the timers itself. They end with it.</summary>
/// <param name="show">Gets title and text on a timer's thread: a minimised game runs no frames.</param>
public sealed class TimedNotificationProvider(TimeProvider time, Action<string, string> show) : NotificationProvider
{
    /// <summary>No timer of the system waits much longer.</summary>
    static readonly TimeSpan longestDelay = TimeSpan.FromDays(45);

    readonly Dictionary<int, ITimer> pending = [];
    int lastId;

    public object? ScheduleLocalNotification(string ptext, string ptitle, string picon, DateTime pwhen)
    {
        var delay = TimeSpan.FromSeconds(Math.Max(0, Math.Round((pwhen - Clock.Now).TotalSeconds)));
        if (delay > longestDelay) return null;
        pending[++lastId] = time.CreateTimer(state => show(ptitle, ptext), null, delay, Timeout.InfiniteTimeSpan);
        return lastId;
    }

    public void CancelLocalNotification(object pnotificationid)
    {
        if (pnotificationid is int id && pending.Remove(id, out var timer)) timer.Dispose();
    }

    public void CancelAllLocalNotifications()
    {
        foreach (var timer in pending.Values) timer.Dispose();
        pending.Clear();
    }

    /// <summary>What a desktop has shown leaves by itself.</summary>
    public void ClearAllLocalNotifications() { }
}
