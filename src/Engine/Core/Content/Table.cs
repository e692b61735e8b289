using System.Text;

namespace Engine;

/// <summary>
/// A table as text: a record in each line, cells between commas. Cells in quotes may hold commas, line breaks and doubled quotes.
/// </summary>
public static class Table
{
    /// <summary>The records with the lines that they begin in. Empty lines are skipped.</summary>
    public static IEnumerable<(int Line, string[] Cells)> Read(string text)
    {
        var cells = new List<string>();
        var cell = new StringBuilder();
        var line = 1;
        var first = line;
        var quoted = false;
        for (var i = text.StartsWith('\uFEFF') ? 1 : 0; i <= text.Length; i++)
        {
            var letter = i < text.Length ? text[i] : '\n';
            if (letter == '\n' && i < text.Length) line++;
            if (quoted && i < text.Length)
            {
                if (letter != '"') cell.Append(letter);
                else if (i + 1 < text.Length && text[i + 1] == '"') cell.Append(text[++i]);
                else quoted = false;
            }
            else if (letter == '"' && cell.Length == 0) quoted = true;
            else if (letter is ',' or '\n')
            {
                cells.Add(cell.ToString().TrimEnd('\r'));
                cell.Clear();
                if (letter == ',') continue;
                if (cells is not [""]) yield return (first, [.. cells]);
                cells.Clear();
                first = line;
            }
            else cell.Append(letter);
        }
    }

    public static IEnumerable<(int Line, string[] Cells)> ReadFile(string file) => Read(File.ReadAllText(file));
}
