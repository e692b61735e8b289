using System.Globalization;

namespace Game.App;

/// <summary>A record of one of the world's tables: cells between commas, without quotes.</summary>
sealed class TableRow(string[] cells)
{
    /// <summary>Hands over each record. What is wrong in one is reported as "file:line: what", and the others go on.</summary>
    public static void ReadAll(string table, Action<TableRow> read, Action<string> report)
    {
        var file = Content.PathOf(table);
        if (!File.Exists(file))
        {
            report($"{file}:1: this table is missing");
            return;
        }
        var line = 0;
        foreach (var text in File.ReadLines(file))
        {
            line++;
            var cells = text.TrimEnd('\r').Split(',');
            if (cells is [""] or ["id" or "parentid", ..]) continue;
            try { read(new(cells)); }
            catch (FormatException error) { report($"{file}:{line}: {error.Message}"); }
        }
    }

    public string Text(int column) => column < cells.Length ? cells[column] : throw new FormatException($"column {column + 1} is missing");

    public int Whole(int column) =>
        int.TryParse(Text(column), NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"'{Text(column)}' in column {column + 1} is not a whole number");

    public double Number(int column) =>
        double.TryParse(Text(column), NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"'{Text(column)}' in column {column + 1} is not a number");

    public SKColorF Color(int column) => Colors.GetColor(Text(column));
}
