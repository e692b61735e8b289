/*
 * Reads the plays of both database tables into one list, those from Sequences first; automatic
 * plays have no difficulty of their own and get 0, which SoakReport takes as their band.
 */
namespace Forge.Soaking;

/// <summary>A play as the match finds it in the database.</summary>
sealed record StoredPlay(string Table, string Name, string Type, int Difficulty, string Description)
{
    public bool IsAutomatic => Table == SequenceDB.AUTOPLAY_TABLE_NAME;
    public string Kind => IsAutomatic ? $"auto {Type}" : Type;

    public static List<StoredPlay> ReadAll()
    {
        // The list is filled before the return disposes the database, so callers may keep it.
        using var database = Database.OpenToRead(Content.PathOfMade(SequenceDB.DATABASE_FILE));
        return
        [
            .. database.Rows("select * from Sequences order by Type, Difficulty, Name").Select(row => new StoredPlay("Sequences", row["Name"], row["Type"], int.Parse(row["Difficulty"]), row["Data"])),
            .. database.Rows("select * from Autoplay order by Type, Name").Select(row => new StoredPlay("Autoplay", row["Name"], row["Type"], 0, row["Data"])),
        ];
    }
}
