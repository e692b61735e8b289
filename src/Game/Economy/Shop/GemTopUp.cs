namespace Game.Economy;

/// <summary>The questions to a player who lacks money: gems for the missing coins, and the shop for missing gems.</summary>
public static class GemTopUp
{
    static PlayerMNG Player => PlayerMNG.Instance;
    static ZVPopUpMNG PopUps => ZVPopUpMNG.Instance;

    /// <summary>At least one. Single precision, as the account counts.</summary>
    /// <param name="roundsUp">As for looks. All else takes the nearest number.</param>
    public static int GemsFor(int missingCoins, bool roundsUp = false)
    {
        var gems = ZVValues.GetGemRatio(missingCoins) * missingCoins;
        return Math.Max(1, (int)(roundsUp ? MathF.Ceiling(gems) : MathF.Round(gems)));
    }

    /// <summary>Offers to fill the coins up to a price. Whoever then buys tells the account "with gems".</summary>
    /// <param name="filledUp">Gets the gems that were taken. The player now has exactly the price.</param>
    /// <param name="toShop">He lacks the gems too, and wants to get some.</param>
    /// <param name="answered">The first popup was answered, whichever way.</param>
    public static void OfferMissingCoins(int price, Action<int> filledUp, Action toShop, Action? answered = null, bool roundsUp = false)
    {
        var gems = GemsFor(price - Player.getCoins, roundsUp);
        PopUps.ShowPopUpBuyWithGems(Texts.Get("K_BuyMissingCoins"), Texts.Get("K_NotEnoughCoins"), gems, button =>
        {
            PopUps.DismissPopUp();
            answered?.Invoke();
            if (button != PopUpButtons.BT_OK) return;
            if (Player.getGems < gems) OfferGems(toShop);
            else
            {
                Player.UpdateCoins(price - Player.getCoins, false);
                Player.UpdateGems(-gems);
                filledUp(gems);
            }
        });
    }

    public static void OfferGems(Action toShop, Action? answered = null) =>
        PopUps.ShowPopUpImageOkAndCancel(Texts.Get("K_NotEnoughGemsGet"), "", Texts.Get("K_Yes"), Texts.Get("K_No"), "Gem", button =>
        {
            PopUps.DismissPopUp();
            answered?.Invoke();
            if (button == PopUpButtons.BT_OK) toShop();
        });
}
