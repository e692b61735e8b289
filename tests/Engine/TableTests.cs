namespace Tests;

public class TableTests
{
    [Theory]
    [InlineData("a,b\nc,d", "1:a|b 2:c|d")]
    [InlineData("\uFEFFa,b\r\nc,d\r\n", "1:a|b 2:c|d")]
    [InlineData("a,\"b, \"\"c\"\"\nd\"\n\ne,", "1:a|b, \"c\"\nd 4:e|")]
    [InlineData("a,\"never closed", "1:a|never closed")]
    [InlineData("", "")]
    public void Records_keep_their_cells_and_lines(string text, string read) =>
        Assert.Equal(read, string.Join(" ", Table.Read(text).Select(row => $"{row.Line}:{string.Join("|", row.Cells)}")));
}
