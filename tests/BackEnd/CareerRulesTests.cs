using BackEnd;
using System.Text.Json;

namespace Tests;

public class CareerRulesTests
{
    [Fact]
    public void Energy_comes_back_heart_by_heart_and_not_at_all_in_a_day_without_end()
    {
        using var desk = new Desk();
        for (var match = 0; match < 5; match++) desk.WinMatch();
        Assert.Equal(0, desk.Energy);
        Desk.Wait(minutes: 2);
        Assert.Equal(0, desk.Energy);
        // The game counts down by itself and asks a little early.
        Desk.Wait(seconds: 57);
        Assert.Equal(4, desk.Energy);
        Desk.Wait(hours: 300 * 24);
        Assert.Equal(20, desk.Energy);

        var afterMatch = 20 - TitleData.Whole("ENERGY_CONSUMPTION_PER_MATCH");
        desk.WinMatch();
        Assert.Equal(afterMatch, desk.Energy);
        desk.Call("BuyItem", new { itemId = "Energy24", withGems = false });
        for (var match = 0; match < 3; match++) desk.WinMatch();
        Assert.Equal((20, 10), (desk.Energy, desk.Gems));
        Desk.Wait(hours: 24.1);
        desk.WinMatch();
        Assert.Equal(afterMatch, desk.Energy);

        desk.Call("GrantFreeEnergy");
        Assert.Equal(20, desk.Energy);
        Assert.Contains("FreeEnergyGranted", desk.Data.Keys);
        Assert.Equal(454, desk.Refused("GrantFreeEnergy"));
    }

    [Fact]
    public void A_date_that_is_set_back_starts_no_countdown_again()
    {
        using var desk = new Desk();
        Desk.Wait(hours: 365 * 24);
        desk.Call("OpenFreeBox", new { BoxId = "SmallBox1" });
        Desk.Wait(hours: -365 * 24);
        desk.Restart();
        Desk.Wait(hours: 4);
        desk.Call("OpenFreeBox", new { BoxId = "SmallBox1" });
    }

    [Fact]
    public void Trainings_cost_coins_and_energy_and_end_by_themselves_or_for_gems()
    {
        using var desk = new Desk();
        JsonElement Skill(string name) => desk.Call("GetSkills").GetProperty(name);
        desk.Give(coins: 1000);
        desk.Call("StartUnlockSkill", new { Type = 0, WithGems = false });
        Assert.Equal((1075, 19), (desk.Coins, desk.Energy));
        // A new player trains one skill at a time.
        Assert.Equal(454, desk.Refused("StartUnlockSkill", new { Type = 1, WithGems = false }));
        Assert.Equal(60, Skill("Power").GetProperty("RemainingSeconds").GetInt32());

        Desk.Wait(minutes: 1);
        desk.Restart();
        var finished = Skill("Power");
        Assert.Equal((21, true), (finished.GetProperty("Level").GetInt32(), finished.GetProperty("JustUnlocked").GetBoolean()));
        Assert.False(Skill("Power").GetProperty("JustUnlocked").GetBoolean());

        desk.Call("StartUnlockSkill", new { Type = 4, WithGems = false });
        desk.Call("PayUnlockSkill", new { Type = 4 });
        Assert.Equal((21, 49), (Skill("Speed").GetProperty("Level").GetInt32(), desk.Gems));
        Assert.Equal(454, desk.Refused("PayUnlockSkill", new { Type = 4 }));
        Assert.Equal(454, desk.Refused("IncreaseSkillByDrink", new { Type = 4 }));
        desk.Call("BuyItem", new { itemId = "DrinkSkill", withGems = false });
        desk.Call("IncreaseSkillByDrink", new { Type = 4 });
        Assert.Equal(22, Skill("Speed").GetProperty("Level").GetInt32());
    }

    [Fact]
    public void A_match_changes_the_rating_once_and_is_paid()
    {
        using var desk = new Desk();
        desk.WinMatch();
        Assert.Equal("522", desk.Data["ELO"]);
        // The answer was lost, and the game asks again.
        var again = desk.Call("FinishMatch");
        Assert.Equal((22, 522), (again.GetProperty("EloDelta").GetInt32(), again.GetProperty("CurrentElo").GetInt32()));
        Assert.Equal("Silver:LOCKED - - -", desk.Slots);
        desk.Call("CollectMatchCoins", new { Coins = 65 });
        Assert.Equal(165, desk.Coins);

        foreach (var price in new[] { 1, 3, 5 })
        {
            var gems = desk.Gems;
            desk.Call("PayForRetry");
            Assert.Equal(gems - price, desk.Gems);
        }
    }

    [Fact]
    public void Experience_raises_one_level_at_a_time_and_stops_at_the_last()
    {
        using var desk = new Desk();
        string Progress() => $"{desk.Data["Level"]}: {desk.Data["CurrentExp"]} of {desk.Data["MaxExp"]}";
        desk.Call("GrantExperience", new { Amount = 100 });
        Assert.Equal("2: 75 of 50", Progress());
        desk.Call("GrantExperience", new { Amount = 3 });
        Assert.Equal("3: 28 of 90", Progress());
        desk.Call("GrantExperience", new { Amount = -50 });
        Assert.Equal("3: 0 of 90", Progress());
        for (var gain = 0; gain < 30; gain++) desk.Call("GrantExperience", new { Amount = 10_000 });
        Assert.StartsWith("20: 0 of", Progress());
    }

    [Fact]
    public void Relationships_change_alone_or_together_within_their_limits()
    {
        using var desk = new Desk();
        float Value(string name) => JsonElement.Parse(desk.Data["Relations"]).GetProperty(name).GetSingle();
        desk.Call("UpdateRelationship", new { relation = "Fans", amount = 70.5, op = "add" });
        desk.Call("UpdateRelationship", new { relation = "Girlfriend", amount = -100, op = "add" });
        Assert.Equal((100f, 0f), (Value("Fans"), Value("Girlfriend")));
        // A new club may start above what can be earned.
        desk.Call("UpdateRelationship", new { relations = """["Trainer","Team","Fans"]""", amounts = """["110","50","50"]""", op = "set" });
        Assert.Equal((110f, 50f, 50f), (Value("Trainer"), Value("Team"), Value("Fans")));
    }
}
