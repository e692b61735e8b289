/*
 * Turns the player's past seasons, statistics and awards into three records of the career and
 * back, working directly on the DataManager it is given. Each Save method builds a node tree from
 * the world's state and hands it to CareerFiles; the matching Load method empties the world's
 * collection and refills it under the same names. The Load methods let damage escape as an
 * exception. TryLoad wraps them one by one and joins the results with a single &, which does not
 * short-circuit, so a bad history does not keep the figures and awards from being loaded.
 */
namespace Game.App.Saves;

/// <summary>The files of the player's history, figures and awards. A young career does not have them yet.</summary>
sealed class HistoryFiles(DataManager world, CareerFiles files)
{
    /// <summary>
    /// A season becomes one list entry and not a key: 2024 with two competitions gives Year 2024
    /// and a History list of two nodes. LoadHistory depends on both names.
    /// </summary>
    public void SaveHistory() => files.Put(CareerFile.History, SaveNode.List(world.SeasonsHistory.Select(season => new SaveNode
    {
        ["Year"] = season.Key,
        ["History"] = SaveNode.List(season.Value.Select(JsonSerializer.SerializeCompetitionHistory)),
    })));

    /// <summary>
    /// The key of TeamsHistoryStats is a pair, so it is split into Year and Team here, and
    /// LoadFigures puts the pair together again.
    /// </summary>
    public void SaveFigures() => files.Put(CareerFile.Figures, new()
    {
        ["CurrentSeason"] = JsonSerializer.SerializeStatistics(world.CurrentSeasonStats),
        ["ClubCareer"] = JsonSerializer.SerializeStatistics(world.ClubCareerStats),
        ["NationCareer"] = JsonSerializer.SerializeStatistics(world.NationCareerStats),
        ["TeamsHistory"] = SaveNode.List(world.TeamsHistoryStats.Select(entry => new SaveNode
        {
            ["Year"] = entry.Key.Year,
            ["Team"] = entry.Key.Team,
            ["Statistics"] = JsonSerializer.SerializeStatistics(entry.Value),
        })),
    });

    /// <summary>
    /// Awards are stored as the numbers of the enum, so renumbering PlayerAward would change what
    /// saved careers have won.
    /// </summary>
    public void SaveAwards() => files.Put(CareerFile.Awards, SaveNode.List(world.PlayerAwards.Select(season => new SaveNode
    {
        ["Year"] = season.Key,
        ["Awards"] = SaveNode.List(season.Value.Select(award => (int)award)),
    })));

    /// <summary>Loads what can be read of the player's history, figures and awards. False when that is not everything.</summary>
    public bool TryLoad() =>
        TryLoad(CareerFile.History, LoadHistory)
        & TryLoad(CareerFile.Figures, LoadFigures)
        & TryLoad(CareerFile.Awards, LoadAwards);

    /// <summary>
    /// Only errors that count as damage become false; others pass through to the caller. Whatever
    /// load had put into the world before it failed stays there.
    /// </summary>
    static bool TryLoad(CareerFile file, Action load)
    {
        try
        {
            load();
            return true;
        }
        catch (Exception error) when (SaveFile.IsDamage(error))
        {
            Debugger.LogError("JSON", file.Describe(error));
            return false;
        }
    }

    public void Save()
    {
        SaveHistory();
        SaveFigures();
        SaveAwards();
    }

    /// <summary>A career without this file has no history yet. A damaged file throws, as those of the figures and awards do.</summary>
    public void LoadHistory()
    {
        Debugger.Log("JSON", "Cargando season history desde el archivo JSON...");
        // Emptied before the read, so that a missing or damaged file cannot leave the seasons of a
        // career loaded earlier.
        world.SeasonsHistory.Clear();
        foreach (var season in files.ReadRecordOrNone(CareerFile.History) ?? SaveNode.Missing)
            world.SeasonsHistory.Add(season["Year"].Int, [.. season["History"].Select(JsonSerializer.DeserializeCompetitionHistory)]);
        Debugger.Log("JSON", "Season history cargado correctamente");
    }

    public void LoadFigures()
    {
        Debugger.Log("JSON", "Cargando player career stats desde el archivo JSON...");
        world.TeamsHistoryStats.Clear();
        // Without a record only the teams' history is emptied; the other three statistics keep the
        // values that the world already holds.
        if (files.ReadRecordOrNone(CareerFile.Figures) is { } figures)
        {
            world.CurrentSeasonStats = JsonSerializer.DeserializeStatistics(figures["CurrentSeason"]);
            world.ClubCareerStats = JsonSerializer.DeserializeStatistics(figures["ClubCareer"]);
            world.NationCareerStats = JsonSerializer.DeserializeStatistics(figures["NationCareer"]);
            foreach (var entry in figures["TeamsHistory"])
                world.TeamsHistoryStats.Add(
                    (entry["Year"].Int, entry["Team"].Text), JsonSerializer.DeserializeStatistics(entry["Statistics"]));
        }
        Debugger.Log("JSON", "Player career stats cargado correctamente");
    }

    public void LoadAwards()
    {
        Debugger.Log("JSON", "Cargando player awards desde el archivo JSON...");
        world.PlayerAwards.Clear();
        foreach (var season in files.ReadRecordOrNone(CareerFile.Awards) ?? SaveNode.Missing)
            world.PlayerAwards.Add(season["Year"].Int, [.. season["Awards"].Select(award => (PlayerAward)award.Int)]);
        Debugger.Log("JSON", "Player awards cargado correctamente");
    }
}
