using Game.App.Saves;

namespace Game.App;

/// <summary>The career's files: what is saved together reaches the disk together, at the latest with the end of the frame.</summary>
public sealed partial class DataManager
{
    const string ProgressKey = "CompetitionsProgress";

    readonly CareerFiles files = new();
    readonly NotificationFiles reminders = new();

    public List<KamunoNotificationData> SavedProfilesNotifications => reminders.OfOtherCareers;

    protected override void LateFrame() => files.Write();

    /// <summary>Writes what has been saved so far, beside the running game.</summary>
    internal Task WriteSaves() => files.Write();

    public bool HasSavedData() => CareerFile.OfSeason.All(files.Exists);

    public static bool ExistingBackUps() => CareerFiles.HaveCopies;

    internal void RestoreBackUps() => files.RestoreCopies();

    public List<int> GetSentNotifications() => reminders.Sent;
    public void LoadSentNotifications() => reminders.LoadSent();
    public void LoadSavedNotifications(int currentProfile) => reminders.LoadOthers(currentProfile);
    public void SaveSentNotifications(List<KamunoNotificationData> notifications) => NotificationFiles.SaveSent(notifications);
    public void SaveProfileNotifications(int profileId, List<KamunoNotificationData> notifications) =>
        NotificationFiles.SavePending(profileId, notifications);

    public void SaveEquiposJson(OrderedDictionary<int, EquipoBase> equipos) =>
        files.Put(CareerFile.Teams, SaveNode.List(equipos.Values.Select(JsonSerializer.SerializeEquipo)));

    public void SaveCompeticionesJson(OrderedDictionary<int, CompeticionBase> competiciones) =>
        files.Put(CareerFile.Competitions, SaveNode.List(competiciones.Values.Select(JsonSerializer.SerializeCompeticion)));

    /// <summary>It notes how far its competitions have got, so that it is never taken together with those of another day.</summary>
    public void SaveTemporadaJson(Temporada temporada)
    {
        var content = JsonSerializer.SerializeTemporada(temporada);
        content[ProgressKey] = SeasonFaults.ProgressOf(temporada);
        files.Put(CareerFile.Season, content);
    }

    public void SaveSeasonHistoryJson() => files.Put(CareerFile.History, SaveNode.List(SeasonsHistory.Select(season => new SaveNode
    {
        ["Year"] = season.Key,
        ["History"] = SaveNode.List(season.Value.Select(JsonSerializer.SerializeCompetitionHistory)),
    })));

    public void SavePlayerCareerStats() => files.Put(CareerFile.Figures, new()
    {
        ["CurrentSeason"] = JsonSerializer.SerializeStatistics(CurrentSeasonStats),
        ["ClubCareer"] = JsonSerializer.SerializeStatistics(ClubCareerStats),
        ["NationCareer"] = JsonSerializer.SerializeStatistics(NationCareerStats),
        ["TeamsHistory"] = SaveNode.List(TeamsHistoryStats.Select(entry => new SaveNode
        {
            ["Year"] = entry.Key.Year,
            ["Team"] = entry.Key.Team,
            ["Statistics"] = JsonSerializer.SerializeStatistics(entry.Value),
        })),
    });

    public void SavePlayerAwards() => files.Put(CareerFile.Awards, SaveNode.List(PlayerAwards.Select(season => new SaveNode
    {
        ["Year"] = season.Key,
        ["Awards"] = SaveNode.List(season.Value.Select(award => (int)award)),
    })));

    /// <summary>Null when there are no teams, or their file is damaged.</summary>
    public OrderedDictionary<int, EquipoBase>? LoadEquiposJson() => LoadOrNone(CareerFile.Teams, "los", content =>
    {
        var teams = new OrderedDictionary<int, EquipoBase>();
        foreach (var team in content.Select(JsonSerializer.DeserializeEquipo)) teams.Add(team.ID, team);
        Debugger.Log("JSON", $"Carga completa. Se han cargado {teams.Count} equipos.");
        return teams.Count > 0 ? teams : null;
    });

    public OrderedDictionary<int, CompeticionBase>? LoadCompeticionesJson() => LoadOrNone(CareerFile.Competitions, "las", content =>
    {
        var competitions = new OrderedDictionary<int, CompeticionBase>();
        foreach (var node in content)
        {
            var competition = JsonSerializer.DeserializeCompeticion(node)
                ?? throw new FormatException($"{node["TipoCompeticion"]} is no kind of competition");
            competitions.Add(competition.ID, competition);
        }
        Debugger.Log("JSON", $"Se han cargado {competitions.Count} competiciones.");
        return competitions.Count > 0 ? competitions : null;
    });

    public Temporada? LoadTemporadaJson() => LoadOrNone(CareerFile.Season, "la", content =>
    {
        var season = JsonSerializer.DeserializeTemporada(content);
        season.SavedProgress = content[ProgressKey].Text;
        Debugger.Log("JSON", "Temporada cargada correctamente.");
        return season.AñoActual > 0 ? season : null;
    });

    T? LoadOrNone<T>(CareerFile file, string article, Func<SaveNode, T?> make) where T : class
    {
        Debugger.Log("JSON", $"Cargando {file.Title} desde el archivo JSON...");
        try { return make(files.ReadOrNone(file) ?? throw new FileNotFoundException("the file is missing")); }
        catch (Exception error) when (SaveFile.IsDamage(error))
        {
            Debugger.LogError("JSON", $"Error al cargar {article} {file.Title} desde el archivo JSON. {Describe(file, error)}");
            return null;
        }
    }

    /// <summary>An error in the form "file:line: what". A save file has only one line.</summary>
    static string Describe(CareerFile file, Exception error) => $"{CareerFiles.PathOf(file.Name)}:1: {error.Message}";

    /// <summary>Loads what can be read of the player's history, figures and awards. False when that is not everything.</summary>
    internal bool TryLoadRecords() =>
        TryLoad(CareerFile.History, LoadSeasonHistoryJson)
        & TryLoad(CareerFile.Figures, LoadPlayerCareerStats)
        & TryLoad(CareerFile.Awards, LoadPlayerAwards);

    static bool TryLoad(CareerFile file, Action load)
    {
        try
        {
            load();
            return true;
        }
        catch (Exception error) when (SaveFile.IsDamage(error))
        {
            Debugger.LogError("JSON", Describe(file, error));
            return false;
        }
    }

    internal void SaveRecords()
    {
        SaveSeasonHistoryJson();
        SavePlayerCareerStats();
        SavePlayerAwards();
    }

    /// <summary>A career without this file has no history yet. A damaged file throws, as those of the figures and awards do.</summary>
    public void LoadSeasonHistoryJson()
    {
        Debugger.Log("JSON", "Cargando season history desde el archivo JSON...");
        SeasonsHistory.Clear();
        foreach (var season in files.ReadRecordOrNone(CareerFile.History) ?? SaveNode.Missing)
            SeasonsHistory.Add(season["Year"].Int, [.. season["History"].Select(JsonSerializer.DeserializeCompetitionHistory)]);
        Debugger.Log("JSON", "Season history cargado correctamente");
    }

    public void LoadPlayerCareerStats()
    {
        Debugger.Log("JSON", "Cargando player career stats desde el archivo JSON...");
        TeamsHistoryStats.Clear();
        if (files.ReadRecordOrNone(CareerFile.Figures) is { } figures)
        {
            CurrentSeasonStats = JsonSerializer.DeserializeStatistics(figures["CurrentSeason"]);
            ClubCareerStats = JsonSerializer.DeserializeStatistics(figures["ClubCareer"]);
            NationCareerStats = JsonSerializer.DeserializeStatistics(figures["NationCareer"]);
            foreach (var entry in figures["TeamsHistory"])
                TeamsHistoryStats.Add((entry["Year"].Int, entry["Team"].Text), JsonSerializer.DeserializeStatistics(entry["Statistics"]));
        }
        Debugger.Log("JSON", "Player career stats cargado correctamente");
    }

    public void LoadPlayerAwards()
    {
        Debugger.Log("JSON", "Cargando player awards desde el archivo JSON...");
        PlayerAwards.Clear();
        foreach (var season in files.ReadRecordOrNone(CareerFile.Awards) ?? SaveNode.Missing)
            PlayerAwards.Add(season["Year"].Int, [.. season["Awards"].Select(award => (PlayerAward)award.Int)]);
        Debugger.Log("JSON", "Player awards cargado correctamente");
    }
}
