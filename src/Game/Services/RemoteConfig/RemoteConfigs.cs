namespace Game.Services;

/// <summary>Values that can be changed for all players without a new version. They may change during a run: read them each time.</summary>
public static class RemoteConfigs
{
    static RemoteConfigParams Params => RemoteConfigParams.Instance;

    public static bool show_ads => Params.BoolValue(nameof(show_ads));
    /// <summary>A career's first matches have no adverts.</summary>
    public static long show_ads_matches => Params.IntValue(nameof(show_ads_matches));
    /// <summary>The chance of an advert at half time and after the match, from 0 to 1.</summary>
    public static double ads_halftime => Params.FloatValue(nameof(ads_halftime));
    public static double ads_postmatch => Params.FloatValue(nameof(ads_postmatch));
    /// <summary>How likely a retry costs nothing.</summary>
    public static double free_retry => Params.FloatValue(nameof(free_retry));
    public static double max_frustation_mul => Params.FloatValue(nameof(max_frustation_mul));
    public static double initial_bonus_mul => Params.FloatValue(nameof(initial_bonus_mul));
}
