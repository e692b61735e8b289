/*
 * Pairs the game's loaded data with the text rows it came from, so that checks can name the file
 * and line of a club, a competition or a promotion rule. Read builds it once: the constructor
 * loads the game data, collects the loader's complaints in faults, and then reads the tables again
 * as plain rows, without the faulty ones. Competitions are then looked up by the game's IDs.
 */
namespace Forge.World;

/// <summary>The football world with the file and line of everything, and with what its tables tell authors only.</summary>
sealed class AuthoredWorld
{
    const int TeamsColumn = 10, LastWeekColumn = 11;

    static AuthoredWorld? read;

    readonly List<string> faults = [];
    readonly Dictionary<int, Row> competitions;
    readonly Dictionary<(int Origin, int Position, int Destination), string> promotions;

    AuthoredWorld()
    {
        Managers.Load();
        // Must come before the first RowsOf, which leaves out the rows that faults names.
        Data.LoadAllCSVData(faults.Add);
        Clubs = RowsOf(Data.ClubsCSV);
        Specials = RowsOf(Data.ClubsChallengesCVS);
        Nations = RowsOf(Data.NationsCSV);
        // ToDictionary throws on a repeated key, so only the first row of an ID is kept.
        competitions = RowsOf(Data.CompetitionsCSV).DistinctBy(row => row.Cells[0]).ToDictionary(row => int.Parse(row.Cells[0]));
        promotions = RowsOf(Data.PromotionPlacesCSV).DistinctBy(KeyOf).ToDictionary(KeyOf, row => row.Place);
    }

    /// <summary>Read once for all checks.</summary>
    public static AuthoredWorld Read() => read ??= new();

    /// <summary>
    /// The game's live instance, not a copy: HiddenCareer loads into it again and clears its
    /// SeasonsHistory.
    /// </summary>
    public static DataManager Data => DataManager.Instance;

    /// <summary>Rows that cannot be read at all.</summary>
    public IReadOnlyList<string> Faults => faults;
    public List<Row> Clubs { get; }
    /// <summary>The clubs of special events.</summary>
    public List<Row> Specials { get; }
    public List<Row> Nations { get; }

    public string PlaceOf(CompeticionBase competition) => competitions[competition.ID].Place;
    /// <summary>
    /// A rule without a row of its own gets the table's name, without a line.
    /// </summary>
    public string PlaceOf(Promocion rule) =>
        promotions.GetValueOrDefault((rule.OrigenID, rule.Posicion, rule.DestinoID)) ?? Data.PromotionPlacesCSV;

    public string NameOf(CompeticionBase competition) => competitions[competition.ID].Cells[3];
    public int TeamsOf(CompeticionBase competition) => int.Parse(competitions[competition.ID].Cells[TeamsColumn]);
    public int LastWeekOf(CompeticionBase competition) => int.Parse(competitions[competition.ID].Cells[LastWeekColumn]);

    static (int, int, int) KeyOf(Row row) => (int.Parse(row.Cells[0]), int.Parse(row.Cells[1]), int.Parse(row.Cells[2]));

    /// <summary>Those that the game can read.</summary>
    List<Row> RowsOf(string table)
    {
        var file = Content.PathOf(table);
        var rows = Table.ReadFile(file).Where(row => row.Cells[0] is not ("id" or "parentid"))
            .Select(row => new Row($"{file}:{row.Line}", row.Cells));
        return [.. rows.Where(row => !faults.Exists(fault => fault.StartsWith($"{row.Place}:", StringComparison.Ordinal)))];
    }

    public sealed record Row(string Place, string[] Cells);
}
