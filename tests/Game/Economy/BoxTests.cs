using System.Globalization;

namespace Tests.Economy;

public class BoxTests
{
    static BoxBase Box(int coins = 0, Dictionary<CardRarity, int>? guaranteed = null, Dictionary<CardRarity, float>? chances = null) =>
        new("SilverBox1", 1, BoxTypes.Silver, 0, 5, coins, guaranteed ?? [], chances ?? []);

    [Theory]
    [InlineData(10, 8, 12)]
    [InlineData(15, 13, 17)]
    [InlineData(30, 26, 34)]
    [InlineData(50, 42, 58)]
    [InlineData(100, 85, 115)]
    public void The_coins_lie_around_the_promise_and_are_drawn_once(int promised, int least, int most)
    {
        var box = Box(promised);
        Assert.Equal((least, most), (box.MinCoins, box.MaxCoins));
        Assert.InRange(box.RewardedCoins, least, most);
        Assert.Equal(box.RewardedCoins, box.RewardedCoins);
        box.RewardedCoins = 3;
        Assert.Equal(3, box.RewardedCoins);
    }

    [Fact]
    public void A_guaranteed_rarity_comes_unless_a_rarer_one_does()
    {
        Assert.Equal(CardRarity.Rare, Box(guaranteed: new() { [CardRarity.Rare] = 2 }).GetNextRarity());
        Assert.Equal(CardRarity.Epic,
            Box(guaranteed: new() { [CardRarity.Rare] = 2 }, chances: new() { [CardRarity.Epic] = 101 }).GetNextRarity());
        Assert.Equal(CardRarity.Common, Box().GetNextRarity());
    }

    [Fact]
    public void There_is_one_box_of_each_type_for_each_level_and_each_knows_its_chances()
    {
        using var game = new TestGame();
        game.Load("Global_Persistant");
        foreach (var type in Enum.GetValues<BoxTypes>().Where(type => type != BoxTypes.Tutorial))
            for (var level = 1; level <= 20; level++)
            {
                var row = Assert.Single(DBConnection.Instance.GetBoxes(
                    new() { ["level"] = level.ToString(CultureInfo.InvariantCulture), ["type"] = type.ToString() })!);
                Assert.Equal(4, row[DBConnection.BOX_GUARANTEED].Split('#').Length);
                Assert.Contains("Rare*", row[DBConnection.BOX_PERCENTAGE]);
            }
        Assert.Null(DBConnection.Instance.GetBoxes(new() { ["level"] = "21" }));
    }
}
