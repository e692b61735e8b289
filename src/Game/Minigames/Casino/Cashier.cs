namespace Game.Minigames;

/// <summary>The casino's coins change here at once. The account is told, and no game waits for its answer.</summary>
static class Cashier
{
    /// <inheritdoc cref="CasinoGame.PayStake"/>
    public static void Take(int bet, bool isNoticed)
    {
        PlayerMNG.Instance.UpdateCoins(-bet, notifyUpdaters: true);
        CareerAccount.OrNone?.ConsumeCoinsCasino(bet, onFinished: null);
        if (isNoticed) MessagesMNG.Instance.TotalGambled += bet;
    }

    public static void Pay(int coins)
    {
        PlayerMNG.Instance.UpdateCoins(coins, notifyUpdaters: true);
        CareerAccount.OrNone?.GrantCoinsCasino(coins, onFinished: null);
    }
}
