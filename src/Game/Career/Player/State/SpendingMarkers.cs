namespace Game.Career.Player;

/// <summary>Notes in the settings how many coins have gone through the player's hands.</summary>
static class SpendingMarkers
{
    const int HighCoins = 2000, BigCoins = 1000, MediumCoins = 500;

    public static void Count(int coins)
    {
        if (!Settings.Has(PlayerPrefKeys.FIRST_PURCHASE)) Settings.Set(PlayerPrefKeys.FIRST_PURCHASE, "");
        if (coins < 1) return;
        // The first amount only creates the setting, and is not counted.
        var total = Settings.Has(PlayerPrefKeys.COINS_SPENT) ? Settings.Get(PlayerPrefKeys.COINS_SPENT, 0) + coins : 0;
        Settings.Set(PlayerPrefKeys.COINS_SPENT, total);
        (int From, string Key)[] markers =
        [
            (HighCoins, PlayerPrefKeys.HIGH_SPENDER), (BigCoins, PlayerPrefKeys.BIG_SPENDER), (MediumCoins, PlayerPrefKeys.MEDIUM_SPENDER),
        ];
        if (Array.Find(markers, marker => total >= marker.From && !Settings.Has(marker.Key)).Key is { } key) Settings.Set(key, total);
    }
}
