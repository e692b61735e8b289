/*
 * Turns the two world tables into a SQLite file and looks single teams up in it. CreateDBFromFiles
 * must have made the file before GetClub or GetNation is called, since these open it for reading.
 * Clubs and nations share the table Teams: a row fills the columns of its own kind, and Find tells
 * the kinds apart by the last one.
 */
using Microsoft.Data.Sqlite;

namespace Game.Career.Competitions;

/// <summary>The world's clubs and countries as a database, for looking single ones up. The game itself reads the tables.</summary>
public sealed class TeamsDB : Component, ISingle
{
    public const string DATABASE_FILE = "teamsDB.db";
    const string CLUBS_CSV_FILE = "world/clubs.csv", NATIONS_CSV_FILE = "world/nations.csv";

    // The database's columns, in the order of the cells of the two tables.
    static readonly string[] sharedColumns =
    [
        "ID", "Nombre", "TLA", "Fuerza", "EstadioLongitud", "EstadioLatitud", "TipoEquipacion",
        "ColorLocal1", "ColorLocal2", "ColorPantalon", "ColorVisitante1", "ColorVisitante2",
    ];
    static readonly string[] clubColumns = [.. sharedColumns, "NacionID"];
    static readonly string[] nationColumns = [.. sharedColumns, "Nacionalidad", "ContinenteID", "IsoCode", "Tier"];

    Database? db;

    public static int successfulInserts { get; private set; }
    public static int unSuccessfulInserts { get; private set; }

    /// <summary>Replaces the file.</summary>
    public static void CreateDBFromFiles()
    {
        Storage.Delete(Content.PathOfMade(DATABASE_FILE));
        using var fresh = Database.OpenToWrite(Content.PathOfMade(DATABASE_FILE));
        var columns = clubColumns.Union(nationColumns).Select(name => $"{name} VARCHAR(100)");
        // One transaction spans all inserts, so the rows are kept only once COMMIT is reached. The
        // primary key refuses a nation that has the id of a club.
        fresh.Execute($"BEGIN; CREATE TABLE Teams ({string.Join(", ", columns)}, PRIMARY KEY (ID))");
        Log.Write("BD", "[BD] Create table \"Teams\": True");
        successfulInserts = unSuccessfulInserts = 0;
        TableRow.ReadAll(CLUBS_CSV_FILE, row => InsertClub(fresh, row), Refuse);
        TableRow.ReadAll(NATIONS_CSV_FILE, row => InsertNation(fresh, row), Refuse);
        fresh.Execute("COMMIT");
    }

    static void InsertClub(Database into, TableRow row) => Insert(into, clubColumns, row);
    static void InsertNation(Database into, TableRow row) => Insert(into, nationColumns, row);

    static void Insert(Database into, string[] columns, TableRow row)
    {
        // Each name serves as column and as parameter, as in (ID, Nombre) VALUES ($ID, $Nombre),
        // so cells are passed as values and not as SQL text.
        var command = $"INSERT INTO Teams ({string.Join(", ", columns)}) VALUES (${string.Join(", $", columns)})";
        // Cell n goes to column n. A repeated id breaks the primary key and leaves here as a
        // FormatException.
        try { successfulInserts += into.Change(command, [.. columns.Select((name, cell) => (name, (object)row.Text(cell)))]); }
        catch (SqliteException error) { throw new FormatException(error.Message); }
    }

    static void Refuse(string fault)
    {
        unSuccessfulInserts++;
        Log.Write("BD", fault, LogLevel.Warning);
    }

    /// <summary>Without its competitions. Null when no club has this id.</summary>
    public Equipo? GetClub(int id) => Find(id, clubColumns) is { } row ? WorldTables.ClubOf(row) : null;

    public Nacion? GetNation(int id) => Find(id, nationColumns) is { } row ? WorldTables.NationOf(row) : null;

    /// <summary>The last column is one that only this kind of team has.</summary>
    TableRow? Find(int id, string[] columns)
    {
        // Opened at the first lookup and kept for later ones until Destroyed.
        db ??= Database.OpenToRead(Content.PathOfMade(DATABASE_FILE));
        var rows = db.Rows("SELECT * FROM Teams WHERE ID = $id", ("id", $"{id}"));
        // Insert sets no Tier for a club, so GetNation gives null for a club's id. The cells
        // return to the order in which Insert took them.
        return rows is [var row] && row[columns[^1]] != "" ? new([.. columns.Select(name => row[name])]) : null;
    }

    protected override void Destroyed() => db?.Dispose();
}
