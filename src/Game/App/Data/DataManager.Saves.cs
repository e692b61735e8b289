using Game.App.Saves;

namespace Game.App;

/// <summary>The career's files: what is saved together reaches the disk together, at the latest with the end of the frame.</summary>
public sealed partial class DataManager
{
    readonly CareerFiles files = GameLaunch.InstanceOrNone?.Files ?? new();
    readonly NotificationFiles reminders = new();

    SeasonFiles Season => field ??= new(files);
    HistoryFiles History => field ??= new(this, files);

    public List<KamunoNotificationData> SavedProfilesNotifications => reminders.OfOtherCareers;

    protected override void LateFrame() => files.Write();

    /// <summary>Writes what has been saved so far, beside the running game.</summary>
    internal Task WriteSaves() => files.Write();

    /// <summary>Writes it now, and tries again what the disk has refused.</summary>
    internal void WriteAllSaves() => files.WriteAll();

    public bool HasSavedData() => CareerFile.OfSeason.All(files.Exists);

    public static bool ExistingBackUps() => CareerFiles.HaveCopies;

    internal void RestoreBackUps() => files.RestoreCopies();

    public void SaveEquiposJson(OrderedDictionary<int, EquipoBase> equipos) => Season.Save(equipos);
    public void SaveCompeticionesJson(OrderedDictionary<int, CompeticionBase> competiciones) => Season.Save(competiciones);
    public void SaveTemporadaJson(Temporada temporada) => Season.Save(temporada);
    public OrderedDictionary<int, EquipoBase>? LoadEquiposJson() => Season.LoadTeams();
    public OrderedDictionary<int, CompeticionBase>? LoadCompeticionesJson() => Season.LoadCompetitions();
    public Temporada? LoadTemporadaJson() => Season.LoadSeason();

    public void SaveSeasonHistoryJson() => History.SaveHistory();
    public void SavePlayerCareerStats() => History.SaveFigures();
    public void SavePlayerAwards() => History.SaveAwards();
    public void LoadSeasonHistoryJson() => History.LoadHistory();
    public void LoadPlayerCareerStats() => History.LoadFigures();
    public void LoadPlayerAwards() => History.LoadAwards();
    /// <summary>Loads what can be read of the player's history, figures and awards. False when that is not everything.</summary>
    internal bool TryLoadRecords() => History.TryLoad();
    internal void SaveRecords() => History.Save();

    public List<int> GetSentNotifications() => reminders.Sent;
    public void LoadSentNotifications() => reminders.LoadSent();
    public void LoadSavedNotifications(int currentProfile) => reminders.LoadOthers(currentProfile);
    public void SaveSentNotifications(List<KamunoNotificationData> notifications) => NotificationFiles.SaveSent(notifications);
    public void SaveProfileNotifications(int profileId, List<KamunoNotificationData> notifications) =>
        NotificationFiles.SavePending(profileId, notifications);
}
