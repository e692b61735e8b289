namespace Tests.Career;

public class SettingsTests
{
    [Fact]
    public void Title_data_replaces_values_by_name_and_one_bad_text_stops_none_of_the_others()
    {
        using var game = new TestGame();
        game.Load("Global_Persistant");
        var raised = 0;
        ZVValues.OnConfigLoadedCallback += () => raised++;
        ZVValues.SetGameConfig(new() { ["BIG_TIME"] = "five", ["EXP_PER_LEVEL"] = "[10, 20", ["GOLD_TIME"] = "5",
            ["TRAINING_GEMS_PRICE"] = "[0.5, 0.25]", ["RATE_MESSAGE_ENABLED"] = "FALSE", ["MOON"] = "blue" });
        Assert.Equal((720, 25, 5, 1), (ZVValues.BIG_TIME, ZVValues.EXP_PER_LEVEL[0], ZVValues.GOLD_TIME, raised));
        Assert.Equal([0.5f, 0.25f], ZVValues.TRAINING_GEMS_PRICE);
        Assert.False(ZVValues.RATE_MESSAGE_ENABLED);

        Scenes.LoadAlone("Global_Persistant");
        game.Frames();
        Assert.Equal(480, ZVValues.GOLD_TIME);
    }

    [Fact]
    public void An_empty_table_is_refused_and_cards_take_the_price_of_the_title_data()
    {
        using var game = new TestGame();
        game.Load("Global_Persistant");
        ZVValues.SetGameConfig(new() { ["EXP_PER_LEVEL"] = "[]", ["TRAINING_GEMS_PRICE"] = "null", ["COMMON_CARD_PRICE"] = "17" });
        Assert.Equal((25, 0.1f), (ZVValues.EXP_PER_LEVEL[0], ZVValues.TRAINING_GEMS_PRICE[0]));
        Assert.Equal(17, CardsManager.Instance.GetRandomCard(CardRarity.Common)!.Price);
    }

    [Theory]
    [InlineData(999, 0.06f)]
    [InlineData(1000, 0.05f)]
    [InlineData(10_000, 0.05f)]
    [InlineData(10_001, 0.045f)]
    public void Gems_for_a_coin(int coins, float ratio) => Assert.Equal(ratio, ZVValues.GetGemRatio(coins));

    [Fact]
    public void Settings_that_come_late_or_end_early_leave_the_level_its_requirement()
    {
        using var game = new TestGame();
        game.Load("Global_Persistant");
        var player = PlayerMNG.Instance;
        for (var level = 1; level < 4; level++) player.UpdateExperience(player.getMaxExperience(), "", test: true);
        ZVValues.SetGameConfig(new() { ["EXP_PER_LEVEL"] = "[10, 20, 30, 40, 50]" });
        Assert.Equal((4, 40), (player.getLevel(), player.getMaxExperience()));
        // The table ends with the fifth level, and the player does not.
        for (var level = 4; level < 30; level++) player.UpdateExperience(100, "", test: true);
        Assert.Equal((20, 50, 0), (player.getLevel(), player.getMaxExperience(), player.getExperience()));
    }
}
