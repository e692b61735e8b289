namespace Game.Economy;

/// <summary>What a player hears who lacks money: gems can stand in for missing coins, but nothing sells gems.</summary>
public static class GemTopUp
{
    static PlayerMNG Player => PlayerMNG.Instance;
    static ZVPopUpMNG PopUps => ZVPopUpMNG.Instance;

    /// <summary>At least one. Single precision, as the account counts.</summary>
    /// <param name="rounding">To the nearest number, unless what is sold has another rule.</param>
    public static int GemsFor(int missingCoins, Func<float, float>? rounding = null) =>
        Math.Max(1, (int)(rounding ?? MathF.Round)(ZVValues.GetGemRatio(missingCoins) * missingCoins));

    /// <summary>Offers to fill the coins up to a price. Whoever then buys tells the account "with gems".</summary>
    /// <param name="filledUp">Gets the gems that were taken. The player now has exactly the price.</param>
    /// <param name="answered">The first popup was answered, whichever way.</param>
    public static void OfferMissingCoins(
        int price, Action<int> filledUp, Action? answered = null, Func<float, float>? rounding = null)
    {
        var neededGems = GemsFor(price - Player.getCoins, rounding);
        PopUps.ShowPopUpBuyWithGems(Texts.Get("K_BuyMissingCoins"), Texts.Get("K_NotEnoughCoins"), neededGems, OnPayGemsPopUpButton);

        void OnPayGemsPopUpButton(PopUpButtons bt)
        {
            PopUps.DismissPopUp();
            answered?.Invoke();
            if (bt != PopUpButtons.BT_OK) return;
            if (Player.getGems < neededGems)
            {
                TellOfMissingGems();
                return;
            }
            Player.UpdateCoins(price - Player.getCoins, false);
            Player.UpdateGems(-neededGems);
            filledUp(neededGems);
        }
    }

    /// <summary>Says where gems are won.</summary>
    public static void TellOfMissingGems(Action? answered = null) =>
        PopUps.ShowPopUpImageOk(Texts.Get("K_NotEnoughGemsGet"), "", Texts.Get("K_Ok"), "Gem", _ =>
        {
            PopUps.DismissPopUp();
            answered?.Invoke();
        });
}
