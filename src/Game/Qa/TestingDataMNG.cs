/*
 * Sums up the coins and gems earned and spent between two snapshots, and makes each snapshot one
 * row of a CSV table. Callers report amounts through CountCoins and CountGems; CaptureDataSnapshot
 * then reads the player, his skills, his relationships and the goals in MatchINFO, adds a row and
 * starts the sums again at zero. SaveCSVFromData writes the rows gathered so far, and does not ask
 * whether capturing is on.
 */
using System.Text;

namespace Game.Qa;

/// <summary>Records for balancing tests how the player's means and career develop from match to match.</summary>
public sealed class TestingDataMNG : Component, ISingle
{
    const string FileName = "datos.csv", LogTag = "QA";

    /// <summary>Its members are the file's columns, in this order.</summary>
    public sealed record TestingDataEntry(
        int MonedasIngresadas, int MonedasGastadas, int MonedasActuales, int GemasIngresadas, int GemasGastadas, int GemasActuales,
        int Nivel, int Potencia, int TirosLibres, int Tecnica, int Velocidad, int Lucha,
        int RelacionNovia, int RelacionPatrocinador, int RelacionEntrenador, int RelacionEquipo, int RelacionFans,
        int RelacionEntrenadorNacional, int RelacionEquipoNacional, int RelacionFansNacional,
        int PartidosGanados, int PartidosPerdidos, int PartidosEmpatados, int ResultadoPartidoJugador, int ResultadoPartidoOponente);

    int m_coinsEarnedSinceLastSnapshot, m_coinsSpentSinceLastSnapshot, m_gemsEarnedSinceLastSnapshot, m_gemsSpentSinceLastSnapshot;

    /// <summary>Without it nothing is recorded.</summary>
    public bool CaptureData { get; set; }
    /// <summary>Writes the file after every snapshot, into the data folder.</summary>
    public bool AutoSaveCSV { get; set; }
    public List<TestingDataEntry> CapturedData { get; } = [];

    /// <summary>
    /// These four add whatever they are given, even while CaptureData is off; only Count checks the
    /// switch.
    /// </summary>
    public void AddEarnedCoins(int amount) => m_coinsEarnedSinceLastSnapshot += amount;
    public void AddSpentCoins(int amount) => m_coinsSpentSinceLastSnapshot += amount;
    public void AddEarnedGems(int amount) => m_gemsEarnedSinceLastSnapshot += amount;
    public void AddSpentGems(int amount) => m_gemsSpentSinceLastSnapshot += amount;

    /// <summary>A negative amount is spent.</summary>
    public void CountCoins(int amount) => Count(amount, AddEarnedCoins, AddSpentCoins);
    public void CountGems(int amount) => Count(amount, AddEarnedGems, AddSpentGems);

    void Count(int amount, Action<int> earn, Action<int> spend)
    {
        // The sign picks the sum and the size goes into it: 20 is earned as 20, -30 is spent as
        // 30. Zero goes to spend and changes nothing.
        if (CaptureData) (amount > 0 ? earn : spend)(Math.Abs(amount));
    }

    public void CaptureDataSnapshot()
    {
        if (!CaptureData) return;
        var (player, skills, people) = (PlayerMNG.Instance, SkillsMNG.Instance, RelacionesMNG.Instance);
        // The row before this one carries the running totals of matches, so it is fetched before
        // the new one is added. It is null for the first snapshot.
        var (own, rival, last) = (MatchINFO.GetPlayerTeamGoals(), MatchINFO.GetRivalTeamGoals(), CapturedData.LastOrDefault());
        // Values are matched to columns by position, and nearly all are ints, so the compiler will
        // not notice two that are swapped. The casts cut off fractions: 72.9 becomes 72.
        CapturedData.Add(new(
            m_coinsEarnedSinceLastSnapshot, m_coinsSpentSinceLastSnapshot, player.getCoins,
            m_gemsEarnedSinceLastSnapshot, m_gemsSpentSinceLastSnapshot, player.getGems, player.getLevel(),
            (int)skills.GetPowerWithoutItems(), (int)skills.GetFreekicksWithoutItems(), (int)skills.GetTechniqueWithoutItems(),
            (int)skills.GetSpeedWithoutItems(), (int)skills.GetFightWithoutItems(),
            (int)people.getGirlfriend, (int)people.getPatrocinadores,
            (int)people.getEntrenadorValue, (int)people.getEquipoValue, (int)people.getFansValue,
            (int)people.getEntrenadorSeleccion, (int)people.getEquipoSeleccion, (int)people.getFansSeleccion,
            Total(last?.PartidosGanados, own > rival), Total(last?.PartidosPerdidos, own < rival),
            Total(last?.PartidosEmpatados, own == rival), own, rival));
        (m_coinsEarnedSinceLastSnapshot, m_coinsSpentSinceLastSnapshot) = (0, 0);
        (m_gemsEarnedSinceLastSnapshot, m_gemsSpentSinceLastSnapshot) = (0, 0);
        // Saving comes after the row is added, so the file includes it.
        if (AutoSaveCSV) SaveCSVFromData();

        // After 4 wins, a 2-1 gives 5 wins and leaves losses and draws as they were. With no
        // earlier row the count starts from 0.
        static int Total(int? before, bool counts) => (before ?? 0) + (counts ? 1 : 0);
    }

    /// <summary>A file that cannot be written is logged, and stops nothing.</summary>
    public void SaveCSVFromData()
    {
        Log.Write(LogTag, "SaveCSVFromData");
        // AutoSaveCSV also chooses the place: the data folder when it is on, the program's own
        // folder when it is off.
        var path = AutoSaveCSV ? Storage.PathOf(FileName) : Path.Combine(AppContext.BaseDirectory, FileName);
        var columns = typeof(TestingDataEntry).GetProperties();
        // Header and cells go through the same array of properties, so they stay aligned when the
        // record gains a column.
        var text = Line(columns.Select(column => column.Name))
            + string.Concat(CapturedData.Select(entry => Line(columns.Select(column => column.GetValue(entry)))));
        Log.Write(LogTag, $"guardando archivo en: {path}");
        try { Storage.WriteSafely(path, Encoding.UTF8.GetBytes(text)); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Write(LogTag, $"{path} cannot be written: {error.Message}", LogLevel.Warning);
        }

        // A comma follows each value, the last one too: 1 and 2 become "1,2," and a line break.
        static string Line(IEnumerable<object?> values) => string.Concat(values.Select(value => $"{value},")) + "\n";
    }
}
