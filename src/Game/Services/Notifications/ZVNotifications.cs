namespace Game.Services;

/// <summary>Decides what a player who leaves is reminded of, and when.</summary>
public sealed class ZVNotifications : NotificationMNG, ISingle
{
    const string Title = "Touchline";
    const double ReminderMinutes = 1, DaysUntilFansAsk = 2;

    readonly List<KamunoNotificationData> m_notificationsToSchedule = [];

    static DateTime Soon => Clock.Now.AddMinutes(ReminderMinutes);
    static DateTime After(double seconds) => Clock.Now.AddSeconds(seconds);

    public override void Init()
    {
        notificationsActivated = Settings.Get(PlayerPrefKeys.SETTINGS_NOTIFICATIONS, "") == bool.TrueString;
        Init(GameServices.Notifications);
        DataManager.Instance.LoadSentNotifications();
        foreach (var id in DataManager.Instance.GetSentNotifications()) m_notificationProvider?.CancelLocalNotification(id);
    }

    public void SetNotificationsEnabled(bool enable)
    {
        notificationsActivated = enable;
        Settings.Set(PlayerPrefKeys.SETTINGS_NOTIFICATIONS, $"{enable}");
    }

    public override void ScheduleNotifications()
    {
        m_notificationsToSchedule.Clear();
        if (BoxSlotsMNG.InstanceOrNone is { } slots) RemindOfSlots(slots);
        if (RewardsMNG.InstanceOrNone is { } rewards) RemindOfBoxes(rewards);
        RemindOfEnergy(PlayerMNG.Instance);
        if (SkillsMNG.InstanceOrNone is { } skills) RemindOfTrainings(skills);
        // Before the shop has been read its next cards have no time.
        if (ShopMNG.Instance.SecondsToNewCards is > 0 and var seconds)
            ScheduleGenericNotification("K_Notification_NewCards", After(seconds));
        ScheduleGenericNotification("K_Notification_FansWaiting", Clock.Now.AddDays(DaysUntilFansAsk));

        foreach (var entry in m_notificationsToSchedule) ScheduleNotification(entry.Text, entry.Title, entry.Icon, entry.When);
        base.ScheduleNotifications();
        DataManager.Instance.SaveSentNotifications(m_notifications);
    }

    void RemindOfSlots(BoxSlotsMNG slots)
    {
        if (slots.ThereIsUnlockedBox()) ScheduleGenericNotification("K_Notification_Boxslot", After(slots.GetUnlockingBoxTimeInSeconds()));
        else if (slots.SlotStates.Contains(BoxSlotsMNG.SlotState.READY))
            ScheduleGenericNotification("K_Notification_BoxSlotReminder", Soon);
    }

    void RemindOfBoxes(RewardsMNG rewards)
    {
        if (rewards.DateQuick > rewards.Now) ScheduleGenericNotification("K_Notification_FreeBox", OnDevice(rewards.DateQuick));
        else if (rewards.QuickReward) ScheduleGenericNotification("K_Notification_FreeBoxReminder", Soon);
        if (rewards.DateSlow > rewards.Now) ScheduleGenericNotification("K_Notification_ScorerBox", OnDevice(rewards.DateSlow));
        else if (rewards.IsGoalsBoxDue) ScheduleGenericNotification("K_Notification_ScorerBoxReminder", Soon);

        DateTime OnDevice(DateTime date) => Clock.Now + (date - rewards.Now);
    }

    void RemindOfEnergy(PlayerMNG player)
    {
        var missing = player.getMaxEnergyPieces() - player.getEnergyPieces();
        if (missing < 1) return;
        var recovery = EnergyOverTimeMNG.Instance;
        var seconds = missing / PlayerMNG.PiecesInHeart * recovery.TimeToRecoverFullOneEnergyPiece + recovery.RemainingSeconds;
        ScheduleGenericNotification("K_Notification_FullEnergy", After(seconds));
    }

    void RemindOfTrainings(SkillsMNG skills)
    {
        foreach (var training in skills.Trainings.Values.Where(training => training.State == TrainingState.InProcess))
            ScheduleGenericNotification("K_Notification_Training", After(training.RemainingSeconds));
        if (!skills.IsTraining() && skills.CanTrain()) ScheduleGenericNotification("K_Notification_TrainingReminder", Soon);
    }

    void ScheduleGenericNotification(string key, DateTime when)
    {
        m_notificationsToSchedule.Add(new(Texts.Get(key).Replace("$playername", PlayerMNG.Instance.getName()), Title, "", when));
        Debugger.Log(LogTag, key);
    }
}
