namespace BackEnd;

/// <summary>Coins and gems. Neither falls below zero.</summary>
// These names are the save format: careers of old versions are read by them.
sealed class Wallet
{
    const int Most = 1_000_000_000;

    public int Coins { get; set; }
    public int Gems { get; set; }

    /// <param name="restInGems">The player pays the coins that he lacks with gems.</param>
    public void PayCoins(int price, bool restInGems = false, Func<float, float>? rounding = null)
    {
        if (Coins < price)
        {
            if (!restInGems) throw Refusal.NotEnoughCoins(price, Coins);
            PayGems(TitleData.GemsFor(price - Coins, rounding));
            Coins = price;
        }
        Coins -= price;
    }

    public void PayGems(int price)
    {
        if (Gems < price) throw Refusal.NotEnoughGems(price, Gems);
        Gems -= price;
    }

    /// <summary>A negative amount is taken.</summary>
    public void Change(int coins = 0, int gems = 0)
    {
        if ((long)Coins + coins > Most || (long)Gems + gems > Most) throw Refusal.WrongArguments($"no wallet holds more than {Most}");
        if (Coins + coins < 0) throw Refusal.NotEnoughCoins(-coins, Coins);
        if (Gems + gems < 0) throw Refusal.NotEnoughGems(-gems, Gems);
        Coins += coins;
        Gems += gems;
    }
}
