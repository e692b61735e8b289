/*
 * Keeps reminders in files so that they outlive a session: one list of the ids given to the
 * device, and one file per career with its reminders still to come. The static Save methods write
 * just what they are passed, while LoadSent and LoadOthers replace the contents of the two lists
 * held here. Reminders whose time has come are dropped both on saving and on loading.
 */
namespace Game.App.Saves;

/// <summary>The reminders that were handed to the device, and those that wait for the careers that are not played now.</summary>
sealed class NotificationFiles
{
    /// <summary>The ids of those that the device has.</summary>
    public List<int> Sent { get; } = [];
    public List<KamunoNotificationData> OfOtherCareers { get; } = [];

    static SaveFile SentFile => new(Storage.PathOf("SentNotificationsIds.txt"), IsPlain: true);

    static SaveFile PendingFileOf(int profile) => new(Path.Combine(SaveFile.FolderOf(profile), "ProfileNotifications.txt"), IsPlain: true);

    /// <summary>
    /// Reminders without an Id are skipped. The ids are stored as text, and LoadSent takes them
    /// back through Ints, which has to accept that form.
    /// </summary>
    public static void SaveSent(List<KamunoNotificationData> notifications)
    {
        Debugger.Log("JSON", "Guardando notificaciones enviadas en formato JSON...");
        if (SentFile.Write(SaveNode.List(notifications.Where(sent => sent.Id is not null).Select(sent => (SaveNode)$"{sent.Id}"))))
            Debugger.Log("JSON", "Notificaciones enviadas guardadas correctamente");
    }

    public void LoadSent()
    {
        Debugger.Log("JSON", "Cargando notificaciones envíadas desde el archivo JSON...");
        // Cleared first, so if the callback below is not run, the list is empty rather than stale.
        Sent.Clear();
        SentFile.TryRead(ids => Sent.AddRange(ids.Ints));
    }

    /// <param name="profileId">For the log only: the file is always the selected career's.</param>
    public static void SavePending(int profileId, List<KamunoNotificationData> notifications)
    {
        Debugger.Log("JSON", "Guardando notificaciones del perfil en formato JSON...");
        var pending = SaveNode.List(notifications.Where(IsToCome).Select(notification => new SaveNode
        {
            ["Text"] = notification.Text,
            ["Title"] = notification.Title,
            ["Icon"] = notification.Icon,
            ["Date"] = notification.When,
        }));
        foreach (var entry in pending) Debugger.Log("JSON", $"Notif guardada: {entry}");
        var file = PendingFileOf(DataManager.SelectedProfile);
        if (file.Write(pending)) Debugger.Log("JSON", $"Notificaciones del perfil {profileId} guardadas correctamente en {file.Path}");
    }

    public void LoadOthers(int currentProfile)
    {
        Debugger.Log("JSON", $"Cargando notificaciones de otros perfiles desde los archivos JSON... id actual: {currentProfile}");
        OfOtherCareers.Clear();
        // The current career is taken out, since its reminders do not belong in OfOtherCareers.
        foreach (var file in ProfileManager.Instance.Profiles.Keys.Except([currentProfile]).Select(PendingFileOf))
        {
            Debugger.Log("JSON", $"cargando notificationes desde {file.Path}");
            // The filter is needed again here: a reminder saved on Monday for Tuesday is already
            // past when loaded on Wednesday.
            file.TryRead(entries => OfOtherCareers.AddRange(entries.Select(ReadNotification).Where(IsToCome)));
        }
        Debugger.Log("JSON", "Player notificaciones de otros perfiles cargados correctamente");
    }

    static KamunoNotificationData ReadNotification(SaveNode entry)
    {
        Debugger.Log("JSON", $"Notif cargada: Title:{entry["Title"].Text}, text{entry["Text"].Text}, when:{entry["Date"].Text}");
        return new(entry["Text"].Text, entry["Title"].Text, entry["Icon"].Text, entry["Date"].Date);
    }

    /// <summary>
    /// Strictly later than now: a reminder due at this very moment counts as past.
    /// </summary>
    static bool IsToCome(KamunoNotificationData notification) => notification.When > Clock.Now;
}
