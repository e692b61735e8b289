namespace Game.App;

/// <summary>The football world as it is before any season.</summary>
public sealed partial class DataManager
{
    readonly OrderedDictionary<int, EquipoBase> m_teamsChallenge = [];

    // The tables, in the folder of content.
    public string ClubsCSV { get; set; } = "world/clubs.csv";
    public string ClubsChallengesCVS { get; set; } = "world/challenge_clubs.csv";
    public string NationsCSV { get; set; } = "world/nations.csv";
    public string ContinentsCSV { get; set; } = "world/continents.csv";
    public string CompetitionsCSV { get; set; } = "world/competitions.csv";
    public string PromotionPlacesCSV { get; set; } = "world/promotions.csv";

    /// <summary>
    /// The clubs of all countries, from the table. A career holds only those that it plays among, but its online rivals come from
    /// anywhere.
    /// </summary>
    internal OrderedDictionary<int, EquipoBase> AllClubs { get; private set; } = [];
    /// <summary>A team of the career's world, or a club from elsewhere.</summary>
    public EquipoBase? FindTeam(int id) => Equipos.GetValueOrDefault(id) ?? AllClubs.GetValueOrDefault(id);

    /// <summary>The names of all clubs of the world.</summary>
    public OrderedDictionary<int, string> AllEquiposNames { get; set; } = [];

    /// <summary>Builds the world anew. Continents do not change and are read once.</summary>
    public void LoadAllCSVData() => LoadAllCSVData(fault => Debugger.LogError("DATA", fault));

    /// <summary>What is wrong in a table is reported as "file:line: what".</summary>
    public void LoadAllCSVData(Action<string> report)
    {
        var tables = new WorldTables(report);
        // The clubs of events stay out until a season sets its own teams.
        m_teamsChallenge.Clear();
        m_equipos = [];
        LoadEquiposCSV(tables);
        AllClubs = new(m_equipos);

        Debugger.Log("DATA", "Cargando naciones.");
        var clubs = m_equipos.Count;
        tables.ReadNations(NationsCSV, m_equipos);
        Debugger.Log("DATA", $"Finalizado cargar naciones. Cargadas un total de {m_equipos.Count - clubs} naciones.");

        if (Continentes.Count == 0)
        {
            Debugger.Log("DATA", "Cargando continentes.");
            tables.ReadContinents(ContinentsCSV, Continentes);
            Debugger.Log("DATA", $"Finalizado cargar continentes. Cargados un total de {Continentes.Count} continentes.");
        }

        LoadCompeticionesCSV(tables);
        LoadPromotionPlacesCSV(tables);
        DropClubsWithoutCountry(report);
        DistributeTeams();
        LoadClubsChallengesCVS(tables);
    }

    void LoadEquiposCSV(WorldTables tables) => ReadClubs(tables, ClubsCSV, isChallengeTeam: false, m_equipos);
    void LoadClubsChallengesCVS(WorldTables tables) => ReadClubs(tables, ClubsChallengesCVS, isChallengeTeam: true, m_teamsChallenge);

    void ReadClubs(WorldTables tables, string table, bool isChallengeTeam, OrderedDictionary<int, EquipoBase> clubs)
    {
        Debugger.Log("DATA", "Cargando equipos.");
        tables.ReadClubs(table, isChallengeTeam, clubs);
        Debugger.Log("DATA", $"Finalizado cargar equipos. Cargados un total de {m_equipos.Count} equipos.");
    }

    void LoadCompeticionesCSV(WorldTables tables)
    {
        Debugger.Log("DATA", "Cargando competiciones.");
        Competiciones = [];
        tables.ReadCompetitions(CompetitionsCSV, Competiciones);
        Debugger.Log("DATA", $"Finalizado cargar competiciones. Se han cargado un total de {Competiciones.Count} competiciones.");
    }

    void LoadPromotionPlacesCSV(WorldTables tables)
    {
        Debugger.Log("DATA", "Cargando promociones.");
        tables.ReadPromotions(PromotionPlacesCSV, Competiciones);
        Debugger.Log("DATA", "Finalizado cargar promociones.");
    }

    /// <summary>Drops the clubs whose country's row could not be read: without it their continent is unknown.</summary>
    void DropClubsWithoutCountry(Action<string> report)
    {
        foreach (var club in m_equipos.Values.OfType<Equipo>().ToList())
        {
            if (m_equipos.GetValueOrDefault(club.NacionID) is Nacion) continue;
            report($"{Content.PathOf(NationsCSV)}:1: there is no country {club.NacionID}, which {club.Nombre} belongs to");
            m_equipos.Remove(club.ID);
        }
    }

    /// <summary>Puts every team into its competitions. Those without one leave the world.</summary>
    void DistributeTeams()
    {
        Debugger.Log("DATA", "Repartiendo equipos en competiciones.");
        var idle = new List<int>();
        foreach (var team in m_equipos.Values)
        {
            var entries = team.CompeticionesID.Where(Competiciones.ContainsKey).ToList();
            foreach (var entry in entries) Competiciones[entry].AddEquipo(team.ID);
            if (entries.Count == 0) idle.Add(team.ID);
        }
        foreach (var team in idle) m_equipos.Remove(team);
        Debugger.Log("DATA", $"Se han eliminado un total de {idle.Count} equipos sin competición.");
    }

    public void LoadAllTeamsNames()
    {
        Debugger.Log("DATA", "Cargando equipos.");
        if (AllClubs.Count == 0)
            new WorldTables(fault => Debugger.LogError("DATA", fault)).ReadClubs(ClubsCSV, isChallengeTeam: false, AllClubs);
        AllEquiposNames = new(AllClubs.Values.Select(club => KeyValuePair.Create(club.ID, club.Nombre)));
    }

    /// <summary>The pattern behind a number of the tables.</summary>
    public static SCTypes.TipoEquipacion GetTipoEquipacionFromId(int id) => id switch
    {
        1 or 8 => SCTypes.TipoEquipacion.LineasHorizontales,
        2 => SCTypes.TipoEquipacion.RayasVerticales,
        3 or 4 => SCTypes.TipoEquipacion.LineaDiagonal,
        5 => SCTypes.TipoEquipacion.LineaCentralVertical,
        6 or 9 => SCTypes.TipoEquipacion.LineaCentralHorizontal,
        10 => SCTypes.TipoEquipacion.LisaMangasDistintas,
        13 => SCTypes.TipoEquipacion.Cuadros,
        _ => SCTypes.TipoEquipacion.Lisa,
    };
}
