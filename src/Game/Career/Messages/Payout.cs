namespace Game.Career.Messages;

/// <summary>What a message or an achievement gives or takes: shown at once, booked on the account, and then read back.</summary>
public static class Payout
{
    static PlayerMNG Player => PlayerMNG.Instance;

    public static void Coins(int amount)
    {
        Player.UpdateCoins(amount, notifyUpdaters: true);
        CareerAccount.OrNone?.ProcessMessage(PlayfabManager.MESSAGE_ADD_COINS, amount, Player.FetchCurrencyStatus);
    }

    public static void Gems(int amount)
    {
        Player.UpdateGems(amount);
        CareerAccount.OrNone?.ProcessMessage(PlayfabManager.MESSAGE_ADD_GEMS, amount, Player.FetchCurrencyStatus);
    }

    public static void Energy(int pieces)
    {
        Player.UpdateEnergyPieces(pieces);
        CareerAccount.OrNone?.ProcessMessage(PlayfabManager.MESSAGE_ADD_ENERGY, pieces, Player.FetchEnergyStatus);
    }
}
