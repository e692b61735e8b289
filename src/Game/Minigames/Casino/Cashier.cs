namespace Game.Minigames;

/// <summary>The casino's coins change here at once. The account is told, and no game waits for its answer.</summary>
static class Cashier
{
    public static bool Covers(int bet) => PlayerMNG.Instance.getCoins >= bet;

    /// <param name="isNoticed">It counts towards what the newspaper may call too much gambling.</param>
    public static void Take(int bet, bool isNoticed = true)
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
