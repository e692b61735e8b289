namespace Game.Services;

/// <summary>Has the device show reminders at their time, which is local.</summary>
public interface NotificationProvider
{
    /// <summary>Returns what the device calls it. Null when it cannot be scheduled.</summary>
    object? ScheduleLocalNotification(string ptext, string ptitle, string picon, DateTime pwhen);
    void CancelLocalNotification(object pnotificationid);
    void CancelAllLocalNotifications();
    /// <summary>Takes away those that are shown already.</summary>
    void ClearAllLocalNotifications();
}
