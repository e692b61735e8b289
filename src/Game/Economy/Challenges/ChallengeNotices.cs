using static Game.App.PlayerPrefKeys;

namespace Game.Economy;

/// <summary>Words for notifications about events. Nothing sends them yet, and they are in English only.</summary>
public static class ChallengeNotices
{
    const int LastHours = 12;

    public static bool IsThereSomeUserNotification() => ChallengeGUI.ThereAreNewEvents();

    public static List<string> CreateUserNotifications()
    {
        List<string> texts = IsThereSomeUserNotification() ? ["There are new events available! Play now!"] : [];
        return [.. texts, .. ChallengeMNG.Instance.ChallengeInfoState.ListChallengesData.SelectMany(GetUserNotificationsEvent)];
    }

    /// <summary>The notice that an event is about to end. It is given once for each event; the caller decides when.</summary>
    public static List<string> GetUserNotificationsEvent(ChallengeData data)
    {
        var told = GetChallengeNotificationHoursLeft(data.IdChallenge, LastHours);
        if (Settings.Has(told)) return [];
        Settings.Delete(GetChallengeNotificationDaysLeft(data.IdChallenge, days: 3));
        Settings.Delete(GetChallengeNotificationDaysLeft(data.IdChallenge, days: 1));
        Settings.Set(told, told);
        return [$"The event {data.Name} ends in less than {LastHours} hours!"];
    }
}
