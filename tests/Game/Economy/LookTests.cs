using static Game.Economy.AppearanceElement;
using static Game.Ui.Economy.LuxuryPanelGUI;

namespace Tests.Economy;

public class LookTests : EconomyTest
{
    [Fact]
    public void The_shop_sells_all_that_can_be_worn_with_a_picture_and_a_name()
    {
        var sold = ShopMNG.Instance.Looks.All.Where(item => !item.IsNothing && item.Type != NUMBER).ToList();
        var wardrobe = Wardrobe.Instance.All.Select(item => item.Name).Concat(Wardrobe.Tattoos).Except([Wardrobe.FootballBoots]);
        Assert.Equal(wardrobe.Order(), sold.Select(item => item.ItemName).Order());
        Assert.All(sold, item => Assert.True(
            Texts.Has(item.Localization) && File.Exists(Content.PathOf($"pictures/looks/{item.SpriteName}.svg")), item.ItemName));
    }

    [Fact]
    public void Specials_come_before_the_others_and_stay_hidden_while_they_are_locked()
    {
        AppearanceShopItem[] items =
        [
            Item("Late", ItemState.LOCKED, level: 9), Item("Plain", ItemState.UNLOCKED), Item("Payaso", ItemState.UNLOCKED),
            Item("Tattoo_05", ItemState.LOCKED), Item("Gorra01", ItemState.BOUGHT), Item("Liked", ItemState.LOCKEDLIKES),
            Item("Soon", ItemState.LOCKED, level: 2), Item("Pelo01", ItemState.LOCKED), Item(" ", ItemState.BOUGHT),
        ];
        Assert.Equal([" ", "Pelo01", "Gorra01", "Plain", "Payaso", "Liked", "Soon", "Late"],
            AppearanceOrder.Of(items).Select(item => item.ItemName));

        static AppearanceShopItem Item(string name, ItemState state, int level = 0) =>
            new(name, HAIRSTYLE, unlockLevel: level) { State = state };
    }

    [Fact]
    public void Gems_for_missing_coins_are_rounded_up()
    {
        int[] missing = [1, 17, 999, 1000, 10000, 10001];
        Assert.Equal([1, 2, 60, 50, 500, 451], missing.Select(coins => GemTopUp.GemsFor(coins, MathF.Ceiling)));
    }
}
