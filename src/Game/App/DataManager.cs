namespace Game.App;

/// <summary>The one store of the football world and of the career's history. Reads the world's tables, and writes and reads the career's files.</summary>
public sealed partial class DataManager : Component, ISingle
{
    /// <summary>The career that files and settings belong to now.</summary>
    internal static int SelectedProfile => PlayerMNG.InstanceOrNone?.getprofileID ?? 0;

    /// <summary>Clubs and national teams by id.</summary>
    public OrderedDictionary<int, EquipoBase> Equipos { get; set; } = [];
    /// <summary>The names of all clubs of the world.</summary>
    public OrderedDictionary<int, string> AllEquiposNames { get; set; } = [];
    public OrderedDictionary<int, CompeticionBase> Competiciones { get; set; } = [];
    public OrderedDictionary<int, Continente> Continentes { get; } = [];

    /// <summary>By season: how the player's competitions ended.</summary>
    public OrderedDictionary<int, List<CompetitionHistory>> SeasonsHistory { get; } = [];
    /// <summary>By season and the team's name.</summary>
    public OrderedDictionary<(int Year, string Team), Statistics> TeamsHistoryStats { get; } = [];
    public Statistics CurrentSeasonStats { get; set; } = new();
    public Statistics ClubCareerStats { get; private set; } = new();
    public Statistics NationCareerStats { get; private set; } = new();
    public OrderedDictionary<int, List<PlayerAward>> PlayerAwards { get; } = [];

    /// <summary>A team has changed since the last save.</summary>
    public bool IsEquiposDirty { get; set; }

    public void LoadAllCSVData() { }
    public void LoadAllTeamsNames() { }

    /// <summary>Forgets all teams and competitions.</summary>
    public void Clear()
    {
        Equipos.Clear();
        Competiciones.Clear();
    }

    public List<Equipo> FindTeamsByNation(int nationID) => [.. Equipos.Values.OfType<Equipo>().Where(club => club.NacionID == nationID)];

    public bool HasWonCompetition(int year, TipoCompeticion competitionType) => false;
    public int GetGoalsInSeason(int season) => SeasonsHistory.TryGetValue(season, out var entries) ? entries.Sum(entry => entry.CompetitionStats.Goals) : 0;

    /// <summary>Writes all settings into the data folder, for the support mail.</summary>
    public void SavePlayerPrefs() { }

    public SCTypes.TipoEquipacion GetTipoEquipacionFromId(int id) => SCTypes.TipoEquipacion.Lisa;
}
