/*
 * Reads a CSV table of the economy and hands out its rows, whose cells are found by column name
 * and turned into numbers or enum members. The first row gives the column names, and each later
 * one must have as many cells. Rows know their file and line, so that a bad cell can be reported
 * by its place.
 */
namespace Forge.Economy;

/// <summary>A table of content/economy, by the names of its columns.</summary>
static class EconomyTable
{
    /// <summary>
    /// Rows are read as the caller goes through them, so a bad row throws only when it is reached.
    /// </summary>
    public static IEnumerable<Row> Read(string name)
    {
        var file = Content.PathOf($"economy/{name}.csv");
        string[] columns = [];
        foreach (var (line, cells) in Table.ReadFile(file))
            if (columns.Length == 0) columns = cells;
            else if (cells.Length != columns.Length)
                throw new ContentException($"{file}:{line}: {cells.Length} cells instead of {columns.Length}");
            else yield return new(file, line, columns, cells);
    }

    public sealed record Row(string File, int Line, string[] Columns, string[] Cells)
    {
        public string this[string column] => Cells[Array.IndexOf(Columns, column)];

        public int Whole(string column) =>
            int.TryParse(this[column], CultureInfo.InvariantCulture, out var number) ? number : throw Fault(column);

        /// <summary>
        /// TryParse alone would also take a number that no member has, hence IsDefined.
        /// </summary>
        public T Member<T>(string column) where T : struct, Enum =>
            Enum.TryParse<T>(this[column], out var value) && Enum.IsDefined(value) ? value : throw Fault(column);

        /// <summary>"4-12": the number for players of the first level, and for those of the last.</summary>
        public float At(string column, float part)
        {
            var ends = this[column].Split('-')
                .Select(text => float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : throw Fault(column)).ToList();
            // "4-12" halfway gives 4 + 8 * 0.5 = 8. A single number is both first and last, so it
            // holds for all levels. As the dash separates, a negative number is a fault.
            return ends[0] + (ends[^1] - ends[0]) * part;
        }

        public ContentException Fault(string column) => new($"{File}:{Line}: '{this[column]}' cannot be the {column}");
    }
}
