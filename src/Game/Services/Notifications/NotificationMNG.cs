namespace Game.Services;

/// <summary>Hands reminders to the device when the player leaves, and withdraws them when he is back.</summary>
public abstract class NotificationMNG : Component
{
    protected const string LogTag = "NOTIFICATION";
    const double TestSeconds = 5;

    protected readonly List<KamunoNotificationData> m_notifications = [];
    protected NotificationProvider? m_notificationProvider;

    /// <summary>For testers: all come five seconds after leaving.</summary>
    public bool allNotifsAt5Seconds { get; set; }
    public bool notificationsActivated { get; protected set; } = true;

    protected override void Started()
    {
        Init();
        Window.Minimised += ScheduleNotifications;
        Window.Restored += ClearNotifications;
        Window.Closing += ScheduleNotifications;
    }

    public abstract void Init();

    public void Init(NotificationProvider? provider)
    {
        m_notificationProvider = provider;
        Debugger.Log(LogTag, " MNG Start");
    }

    public void ScheduleNotification(string ptext, string ptitle, string picon, DateTime pwhen)
    {
        if (m_notificationProvider is null) Debugger.LogError(LogTag, $"Lost: {ptitle} | {ptext} | {pwhen}");
        else m_notifications.Add(new(ptext, ptitle, picon, pwhen));
    }

    public virtual void ScheduleNotifications()
    {
        if (!notificationsActivated) return;
        Debugger.Log(LogTag, "Schedule Notifications");
        if (m_notificationProvider is not { } provider) return;
        foreach (var entry in m_notifications)
        {
            if (allNotifsAt5Seconds) Debugger.Log(LogTag, "debug: 5 segundos");
            var when = allNotifsAt5Seconds ? Clock.Now.AddSeconds(TestSeconds) : entry.When;
            entry.Id = provider.ScheduleLocalNotification(entry.Text, entry.Title, entry.Icon, when);
            if (entry.Id is null) Debugger.Log(LogTag, "Error en notificacion");
        }
        m_notifications.RemoveAll(entry => entry.Id is null);
    }

    public virtual void ClearNotifications()
    {
        Debugger.Log(LogTag, " Clear Notifications");
        if (m_notificationProvider is not { } provider) return;
        foreach (var id in m_notifications.Select(entry => entry.Id).OfType<object>()) provider.CancelLocalNotification(id);
        m_notifications.Clear();
        provider.CancelAllLocalNotifications();
        provider.ClearAllLocalNotifications();
    }
}
