namespace Game.Services;

/// <summary>Decides when an advert that nobody asked for is prepared, and when it is due. Whoever asks shows it.</summary>
public sealed class ZVAds : Component, ISingle
{
    static AdsManager Ads => AdsManager.Instance;
    static bool HasPlayedEnough => CompetitionManager.InstanceOrNone?.TemporadaOrNone?.PartidosAcumulados > RemoteConfigs.show_ads_matches;

    /// <summary>True when it has begun to load one.</summary>
    public bool ChacheInterstial()
    {
        if (Ads.InterstitialCached || !HasPlayedEnough) return false;
        Ads.RequestInterstitialAd();
        return true;
    }

    public bool DoHalftimeAd() => IsDue(RemoteConfigs.ads_halftime);
    public bool DoPostMatchAd() => IsDue(RemoteConfigs.ads_postmatch);

    static bool IsDue(double chance) =>
        RemoteConfigs.show_ads && (Ads.InterstitialCached || Ads.Testing) && Dice.Fraction() < chance && HasPlayedEnough;
}
