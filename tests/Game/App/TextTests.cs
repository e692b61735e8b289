using System.Text.RegularExpressions;

namespace Tests.App;

public partial class TextTests
{
    [Fact]
    public void Every_text_is_there_in_all_languages_with_the_placeholders_and_colours_of_the_English_one()
    {
        var faults =
            from file in Directory.GetFiles(Content.PathOf("texts"), "*.csv")
            let table = Table.ReadFile(file).Select(row => row.Cells).ToList()
            from cells in table.Skip(1)
            from column in Enumerable.Range(1, cells.Length - 2)
            where cells[column].Trim() == "" || !MarksOf(cells[column]).SetEquals(MarksOf(cells[1]))
            select $"{cells[0]} in {table[0][column]}";

        Assert.Empty(faults);
    }

    static HashSet<string> MarksOf(string text) => [.. Mark().Matches(text).Select(mark => mark.Value)];

    [GeneratedRegex(@"\$[A-Za-z]+\d?|\[([0-9A-F]{6}|-)\]")]
    private static partial Regex Mark();
}
