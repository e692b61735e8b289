namespace Game.Economy;

/// <summary>What a player hears who lacks money: gems can stand in for missing coins, but nothing sells gems.</summary>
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
    /// <param name="answered">The first popup was answered, whichever way.</param>
    public static void OfferMissingCoins(int price, Action<int> filledUp, Action? answered = null, bool roundsUp = false)
    {
        var gems = GemsFor(price - Player.getCoins, roundsUp);
        PopUps.ShowPopUpBuyWithGems(Texts.Get("K_BuyMissingCoins"), Texts.Get("K_NotEnoughCoins"), gems, button =>
        {
            PopUps.DismissPopUp();
            answered?.Invoke();
            if (button != PopUpButtons.BT_OK) return;
            if (Player.getGems < gems) TellOfMissingGems();
            else
            {
                Player.UpdateCoins(price - Player.getCoins, false);
                Player.UpdateGems(-gems);
                filledUp(gems);
            }
        });
    }

    /// <summary>Says where gems are won.</summary>
    public static void TellOfMissingGems(Action? answered = null) =>
        PopUps.ShowPopUpImageOk(Texts.Get("K_NotEnoughGemsGet"), "", Texts.Get("K_Ok"), "Gem", _ =>
        {
            PopUps.DismissPopUp();
            answered?.Invoke();
        });
}
