/*
 * Opens the shop's popup on coins, on drinks and on resources, closing it with its own key each
 * time before the next opening. The first round also buys a pack and counts the calls to the
 * closing callback. The restart at the end checks that the account agrees with the money.
 */
namespace Tests.Visual;

/// <summary>The shop as a popup, opened in each of its three ways.</summary>
sealed class ShopPopUpScene : ShopScene
{
    const string Close = "Container_Shop/Button_Close";

    protected override void Steps()
    {
        StartAtHome();
        var (closed, before) = (0, Money);
        ShopPopUpGUI.OpenOnCoins(() => closed++);
        Seconds(1);
        Pictures("coins");
        Tap("30Coins/Button_Buy");
        // Half a second catches the coins in flight. The money must already be right by then,
        // before they have landed.
        Seconds(0.5f);
        Picture("coins fly");
        Check("it is paid", () => Money == (before.Coins + 600, before.Gems - 30));
        Seconds(3);
        TapAndWait(Close);
        Check("whoever opened it has heard once", () => closed == 1 && !IsShown(Close));

        ShopPopUpGUI.Open().SetDrinksTabEnabled(null);
        Expect("Tab_Drinks/Tab_On_Energy");
        Seconds(0.5f);
        Pictures("drinks");
        TapAndWait("Panel_ShopPopup/Container_Shop/Container_Shop_Tabs/Tab_Coins");
        Expect("30Coins");
        TapAndWait(Close);

        ShopPopUpGUI.Open().SetResourcesTabEnabled(null);
        Seconds(0.5f);
        TapAndWait("Box/Button_Buy");
        TapAndWait("Container_Base/Button_Close");
        // The box panel could be closed by a tap while the popup was open, so the popup did not
        // cover it.
        Check("a tile's panel lay in front of the popup", () => BoxPurchaseGUI.InstanceOrNone is null);
        TapAndWait(Close);
        RestartWithSameMoney();
    }
}
