namespace Tests;

public class LookRulesTests
{
    [Theory]
    [InlineData("Camiseta01", "it is his already")]
    [InlineData("Sudadera04", "his level is too low")]
    [InlineData("CamisaFuera03", "he lacks the coins")]
    [InlineData("Crown", "there is no such thing")]
    public void A_refused_look_costs_nothing(string look, string why)
    {
        using var desk = new Desk();
        desk.Give(coins: (look == "CamisaFuera03" ? 250 : 2000) - desk.Coins);
        desk.Call("BuyLook", new { ItemId = "Camiseta01", WithGems = false });
        desk.Restart();
        var coins = desk.Coins;
        Assert.True(desk.Refused("BuyLook", new { ItemId = look, WithGems = false }) != 0, why);
        Assert.Equal(coins, desk.Coins);
        Assert.Single(desk.Call("GetPlayerInventory").GetProperty("InventoryResult").EnumerateArray(),
            item => item.GetProperty("ItemClass").GetString() == "Look");
    }
}
