namespace Tests.Match.Ai;

public class AgentNamesTests
{
    [Fact]
    public void The_names_of_a_nation_come_in_the_tables_order_and_go_round()
    {
        var table = new AgentNames();
        table.Read("7,Ana,Bo,Cy\r\n8,Di\n");
        var names = table.GetNamesByNation(7, 10);
        Assert.Equal(10, names.Count);
        Assert.Contains(string.Concat(names), string.Concat(Enumerable.Repeat("AnaBoCy", 5)));
    }
}
