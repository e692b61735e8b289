using Game.App.Saves;

namespace Game.App;

/// <summary>The one store of the football world and of the career's history.
/// Reads the world's tables, and writes and reads the career's files.</summary>
public sealed partial class DataManager : Component, ISingle
{
    OrderedDictionary<int, EquipoBase> m_equipos = [];

    /// <summary>The career that files and settings belong to now.</summary>
    internal static int SelectedProfile => ZVGameManager.InstanceOrNone?.SelectedProfile ?? 0;

    /// <summary>Clubs and national teams by id. The clubs of special events are added to whatever is set.</summary>
    public OrderedDictionary<int, EquipoBase> Equipos
    {
        get => m_equipos;
        set
        {
            m_equipos = value;
            foreach (var (id, club) in m_teamsChallenge)
                // Save files do not mark the clubs of events, but they can be told by playing in no competition.
                if (!m_equipos.TryAdd(id, club) && m_equipos[id] is Equipo { CompeticionesID: [] } known) known.IsChallengeTeam = true;
        }
    }

    public OrderedDictionary<int, CompeticionBase> Competiciones { get; set; } = [];
    public OrderedDictionary<int, Continente> Continentes { get; } = [];

    /// <summary>By season: how the player's competitions ended.</summary>
    public OrderedDictionary<int, List<CompetitionHistory>> SeasonsHistory { get; } = [];
    /// <summary>By season and the team's name.</summary>
    public OrderedDictionary<(int Year, string Team), Statistics> TeamsHistoryStats { get; } = [];
    public Statistics CurrentSeasonStats { get; set; } = new();
    public Statistics ClubCareerStats { get; internal set; } = new();
    public Statistics NationCareerStats { get; internal set; } = new();
    public OrderedDictionary<int, List<PlayerAward>> PlayerAwards { get; } = [];

    /// <summary>A team has changed since the last save.</summary>
    public bool IsEquiposDirty { get; set; }

    protected override void Created()
    {
        // A default for two settings whose readers disagree on what a missing value means.
        foreach (var key in new[] { PlayerPrefKeys.SETTINGS_NOTIFICATIONS, PlayerPrefKeys.SETTINGS_MEASUREMENT_UNIT })
            if (!Settings.Has(key)) Settings.Set(key, "True");
        Window.Closing += WriteAllSaves;
    }

    public void SavePlayerPrefs() => SettingsExport.Save();
    public void LoadPlayerPrefs() => SettingsExport.Load();

    /// <summary>Forgets all teams and competitions.</summary>
    public void Clear()
    {
        Equipos.Clear();
        Competiciones.Clear();
    }

    public List<Equipo> FindTeamsByNation(int nationID) => [.. Equipos.Values.OfType<Equipo>().Where(club => club.NacionID == nationID)];
}
