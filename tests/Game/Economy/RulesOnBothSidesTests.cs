using BackEnd;
using Game.Testing;
using static System.Linq.Enumerable;

namespace Tests.Economy;

/// <summary>
/// The game shows what the account takes and gives, so these rules stand on both sides. Their numbers are in content/account/title.json
/// where that is possible: here both count with them, for every case that a player can meet.
/// </summary>
public class RulesOnBothSidesTests : EconomyTest
{
    sealed record Rule(string Name, IEnumerable<int> Cases, Func<int, object> Game, Func<int, object> Account);

    static readonly BoxTypes[] boxTypes = [BoxTypes.Silver, BoxTypes.Gold, BoxTypes.Big, BoxTypes.Magic, BoxTypes.Super, BoxTypes.Tutorial];

    static IEnumerable<Rule> Rules
    {
        get
        {
            var (cards, luxury) = (CardsManager.Instance.CardsDictionary.Values.ToList(), Shop.GetLuxury().Values.ToList());
            var boxes = CardDatabase.Boxes.Values.Where(box => box.Level == Player.getLevel()).ToList();
            yield return new("gems for missing coins", Range(1, 12_000),
                coins => GemTopUp.GemsFor(coins), coins => TitleData.GemsFor(coins));
            yield return new("gems for a look", Range(1, 12_000),
                coins => GemTopUp.GemsFor(coins, MathF.Ceiling), coins => TitleData.GemsFor(coins, MathF.Ceiling));
            yield return new("copies of a card", Range(0, cards.Count), i => PricesOf(cards[i]), i =>
            {
                var card = CardDatabase.Card(cards[i].ID);
                return (card.PriceOf(1, 0), card.PriceOf(1, 2), card.PriceOf(5, 2), card.PurchaseLimit);
            });
            yield return new("copies to the cards' highest level", Range(1, 10),
                level => cards.Sum(card => UsefulCopies(card, level)),
                level => cards.Sum(card => CardDatabase.Card(card.ID).CopiesFrom(level)));
            yield return new("luxury and its dearest repair", Range(0, luxury.Count), i => (luxury[i].Price, luxury[i].ReparationCost),
                i => (Catalog.Luxury[luxury[i].Name].FullPrice, Catalog.Luxury[luxury[i].Name].DearestRepair));
            yield return new("coins for a training", Range(Training.First, Training.Highest - Training.First),
                skill => TrainingPrices.Coins(skill), skill => SkillFunctions.CoinsFor(skill));
            // The account forgives a second, because the game's countdown is ahead.
            yield return new("gems for the rest of a training", Range(0, TrainingPrices.Seconds(Training.Highest - 1) + 1),
                seconds => TrainingPrices.GemsToSkip(seconds), seconds => SkillFunctions.GemsFor(TimeSpan.FromSeconds(seconds + 1)));
            yield return new("a trainer's limit", Range(1, 10),
                level => TrainingPrices.HighestSkill(level), level => SkillFunctions.HighestFor(level));
            yield return new("the highest level", [0], _ => PlayerMNG.HighestLevel, _ => BackEnd.Career.HighestLevel);
            yield return new("a locked box", Range(0, boxTypes.Length),
                i => (Slots.GetBoxUnlockTimeInSeconds(boxTypes[i]), PriceOfBox(BoxSlotsMNG.SlotState.LOCKED, boxTypes[i])),
                i => ((int)BoxFunctions.UnlockTime($"{boxTypes[i]}").TotalSeconds, BoxFunctions.GemsFor($"{boxTypes[i]}", null)));
            yield return new("the rest of a box", Range(0, 10_000),
                seconds => PriceOfBox(BoxSlotsMNG.SlotState.UNLOCKED, BoxTypes.Super, seconds),
                seconds => BoxFunctions.GemsFor("Super", TimeSpan.FromSeconds(seconds)));
            yield return new("coins in a box", Range(0, boxes.Count), i => CoinsIn(boxes[i].Id), i => BoxContents.CoinsRange(boxes[i]));
            yield return new("a shared newspaper", Range(0, 2000), salary => NewsPaperGUI.RewardFor(salary),
                salary => CareerFunctions.RewardForNewspaper(salary));
        }
    }

    static (int, int, int, int) PricesOf(CardBase card)
    {
        card.CurrentPurchases = 0;
        card.UpdateIncreasingPrice();
        var first = card.Price;
        card.CurrentPurchases = 2;
        card.UpdateIncreasingPrice();
        return (first, card.Price, card.GetPackPurchasePrice(5), card.MaxPurchases);
    }

    static int UsefulCopies(CardBase card, int level)
    {
        card.SetProgress(level, 0);
        return card.CopiesOfUse;
    }

    static int PriceOfBox(BoxSlotsMNG.SlotState state, BoxTypes type, int seconds = 0)
    {
        (Slots.SlotStates[0], Slots.Boxes[0], Slots.RemainingSeconds[0]) = (state, BoxManager.Instance.BuildBoxByType(type), seconds);
        return Slots.OpenNowPrice(0);
    }

    static (int, int) CoinsIn(string box) =>
        BoxManager.Instance.BoxesDictionary[box] is { } shown ? (shown.MinCoins, shown.MaxCoins) : default;

    [Fact]
    public void The_game_shows_what_the_account_takes_and_gives()
    {
        foreach (var rule in Rules)
            foreach (var value in rule.Cases)
                Assert.Equal((rule.Name, value, rule.Account(value)), (rule.Name, value, rule.Game(value)));
    }

    /// <summary>A price that depends on the level must be right when the level rises, and when it is there from the start.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_account_takes_the_price_at_which_the_shop_offers_a_thing(bool isRestarted)
    {
        Career.RaiseToLevel(Shop.Looks.All.Max(look => look.UnlockLevel));
        Career.Settle();
        if (isRestarted) Career.Restart();
        Career.Give(coins: 10_000_000, gems: 100_000);
        foreach (var item in Shop.GetAllComprables().Values.Where(item => item is ComprableEnergy or ComprableCoin or BoxBase or CardBase))
            Buy("BuyItem", new { itemId = item.Name, withGems = false }, item.Price, item.NeedGems);
        foreach (var look in Shop.Looks.All.Where(look => look.Price > 0 && !Shop.Looks.Bought.Contains(look.ItemName)))
            Buy("BuyLook", new { ItemId = look.ItemName, WithGems = false }, look.Price, look.NeedGems);

        void Buy(string function, object item, int price, bool needGems)
        {
            var before = Money(needGems);
            Career.Call(function, item);
            ReadAccount();
            Assert.Equal((item, price), (item, before - Money(needGems)));
        }

        static int Money(bool needGems) => needGems ? Player.Gems : Player.getCoins;
    }

    [Fact]
    public void Each_retry_costs_what_the_account_takes()
    {
        var retries = new PlayRetries();
        for (var earlier = 0; earlier < 5; earlier++, retries.OnRetryOk(new PaperPitch()))
        {
            retries.AllowFree = false;
            Assert.Equal(MatchFunctions.GemsForRetry(earlier), retries.RetryCost());
        }
    }
}
