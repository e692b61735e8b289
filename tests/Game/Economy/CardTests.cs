using System.Text.RegularExpressions;

namespace Tests.Economy;

public class CardTests
{
    static CardBase Card(CardUpgradeTypes type, int value, float growth, int[]? copies = null) =>
        new("Test", "", CardTypes.Boots, CardRarity.Common, 10, copies ?? [2, 4, 8, 8, 8, 8, 8, 8, 8], [10, 20, 30, 30, 30, 30, 30, 30, 30],
        new() { [CardSkills.Power] = value }, new() { [CardSkills.Power] = type }, new() { [CardSkills.Power] = growth }, 1);

    [Theory]
    // A half is rounded to the even number.
    [InlineData(CardUpgradeTypes.Multiplicative, 10, 0.25f, 12, 15)]
    [InlineData(CardUpgradeTypes.Additive, 10, 2.7f, 12, 14)]
    // What a card does not have never grows.
    [InlineData(CardUpgradeTypes.Additive, 0, 3, 0, 0)]
    public void A_skill_grows_with_each_level(CardUpgradeTypes type, int value, float growth, int second, int third)
    {
        var card = Card(type, value, growth);
        card.SetProgress(2, 0);
        Assert.Equal(second, card.GetSkillValue(CardSkills.Power));
        Assert.Equal(third, card.GetNextLevelSkills()[CardSkills.Power]);
        card.SetProgress(3, 0);
        Assert.Equal(third, card.GetSkillValue(CardSkills.Power));
        // The account has refused the last upgrades.
        card.SetProgress(1, 0);
        Assert.Equal(value, card.GetSkillValue(CardSkills.Power));
    }

    [Fact]
    public void A_level_takes_its_copies_and_leaves_the_rest()
    {
        var card = Card(CardUpgradeTypes.Additive, 5, 1);
        var changes = 0;
        card.OnCardUpdatedCallback += () => changes++;
        card.LevelUp();
        Assert.Equal((1, 1), (card.CurrentLevel, changes));
        card.IncreaseCardCount(7);
        card.LevelUp();
        card.LevelUp();
        Assert.Equal((3, 1, 7), (card.CurrentLevel, card.CurrentCards, card.GetAggregatedCardAmount()));
        card.SetProgress(10, 3);
        Assert.Equal((100, false), (card.CardsNeededForNextLevel, card.ReadyForNextLevel));
        Assert.Equal(card.CurrentSkills, card.GetNextLevelSkills());
    }

    [Fact]
    public void Several_copies_at_once_cost_what_they_would_one_by_one()
    {
        var card = Card(CardUpgradeTypes.Additive, 5, 1);
        card.Price = 50;
        card.OriginalPrice = 50;
        Assert.Equal((50, 300), (card.GetPackPurchasePrice(1), card.GetPackPurchasePrice(3)));
    }

    [Fact]
    public void Every_screen_lists_the_skills_in_the_order_of_the_cards()
    {
        var order = Card(CardUpgradeTypes.Additive, 1, 1).ListedSkills.Select(skill => $"{skill}").ToList();
        foreach (var layout in Directory.EnumerateFiles(Content.PathOf("layouts"), "*.xml", SearchOption.AllDirectories))
        {
            var listed = Regex.Matches(File.ReadAllText(layout), $"\"(?:K_Skill_|K_)?({string.Join('|', order)})\"")
                .Select(match => match.Groups[1].Value).Distinct().ToList();
            Assert.True(listed.SequenceEqual(order.Where(listed.Contains)), $"{layout}: {string.Join(", ", listed)}");
        }
    }

    [Fact]
    public void The_catalogue_holds_all_cards_and_sorts_them()
    {
        using var game = new TestGame();
        game.Load("Global_Persistant");
        var cards = CardsManager.Instance;
        Assert.True(cards.TotalCards >= 36);
        Assert.Equal("Spr_Attack_Epic_02", cards.GetCardByID("Tactic_Attack_Posesion")!.SpriteName);
        Assert.Null(cards.GetCardByID("Boots_Imaginary_01"));
        Assert.NotSame(cards.GetCardByID("Boots_Common_01"), cards.GetCardByID("Boots_Common_01", clone: true));

        var all = cards.CardsDictionary.Values.ToList();
        Assert.All(all, card => Template.Find(cards.GetCardPrefab(card, disabled: false)));
        cards.GetCardByID("Agent_Epic_01")!.SetProgress(4, 0);
        cards.OrderCardsByRarity(all);
        Assert.Equal(all.OrderBy(card => card.CardRarity).ThenBy(card => card.CurrentLevel)
            .Select(card => (card.CardRarity, card.CurrentLevel)), all.Select(card => (card.CardRarity, card.CurrentLevel)));

        foreach (var rarity in new[] { CardRarity.Common, CardRarity.Rare, CardRarity.Epic })
            Assert.Equal(1, cards.GetRandomCard(rarity)!.UnlockLevel);

        // In the tutorial an upgrade always completes the level.
        PlayerMNG.Instance.UpdateExperience(3, "", test: true);
        TutorialManager.Instance.PlayingTutorial = true;
        TutorialManager.Instance.CurrentStep = TutorialSteps.SecondMatch;
        Assert.Equal(22, cards.GetExpUpgradeReward(CardRarity.Common, 0));
    }
}
