namespace Game.App.Saves;

/// <summary>The files of the season that is being played: its teams, its competitions, and the season itself.</summary>
sealed class SeasonFiles(CareerFiles files)
{
    const string ProgressKey = "CompetitionsProgress";

    public void Save(OrderedDictionary<int, EquipoBase> teams) =>
        files.Put(CareerFile.Teams, SaveNode.List(teams.Values.Select(JsonSerializer.SerializeEquipo)));

    public void Save(OrderedDictionary<int, CompeticionBase> competitions) =>
        files.Put(CareerFile.Competitions, SaveNode.List(competitions.Values.Select(JsonSerializer.SerializeCompeticion)));

    /// <summary>It notes how far its competitions have got, so that it is never taken together with those of another day.</summary>
    public void Save(Temporada season)
    {
        var content = JsonSerializer.SerializeTemporada(season);
        content[ProgressKey] = SeasonFaults.ProgressOf(season);
        files.Put(CareerFile.Season, content);
    }

    /// <summary>Null when there are no teams, or their file is damaged.</summary>
    public OrderedDictionary<int, EquipoBase>? LoadTeams() => LoadOrNone(CareerFile.Teams, "los", content =>
    {
        var teams = new OrderedDictionary<int, EquipoBase>();
        foreach (var team in content.Select(JsonSerializer.DeserializeEquipo)) teams.Add(team.ID, team);
        Debugger.Log("JSON", $"Carga completa. Se han cargado {teams.Count} equipos.");
        return teams.Count > 0 ? teams : null;
    });

    public OrderedDictionary<int, CompeticionBase>? LoadCompetitions() => LoadOrNone(CareerFile.Competitions, "las", content =>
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

    public Temporada? LoadSeason() => LoadOrNone(CareerFile.Season, "la", content =>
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
            Debugger.LogError("JSON", $"Error al cargar {article} {file.Title} desde el archivo JSON. {file.Describe(error)}");
            return null;
        }
    }
}
