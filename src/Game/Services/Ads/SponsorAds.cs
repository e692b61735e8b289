/*
 * Answers each load without fetching anything, and picks the next sponsor from a turn kept in
 * Settings. Spots and banners share that turn.
 */
using static Game.Services.AdsManager;

namespace Game.Services;

/// <summary>The adverts of the game's own invented sponsors, one after the other. Nothing is fetched for them.</summary>
sealed class SponsorAds(SceneObject holder) : IAdSource
{
    const string TurnKey = "NEXT_SPONSOR_SPOT";

    SponsorBanner? banner;

    /// <summary>
    /// Posted, so the answer comes after Load has returned.
    /// </summary>
    public void Load(string unitId, Action loaded, Action<string> failed) =>
        Loop.Post(unitId == "" ? () => failed("the build names no ad unit") : loaded);

    public void Show(AdsCoreAdType type, Action<bool>? closed = null)
    {
        var turn = Settings.Get(TurnKey, 0);
        Settings.Set(TurnKey, turn + 1);
        // With eight sponsors, turn 9 shows index 1. The cast keeps the index valid for a negative
        // turn: -1 gives 7.
        var advert = SponsorAdvert.All[(int)((uint)turn % SponsorAdvert.All.Length)];
        if (type != AdsCoreAdType.BANNER) holder.Add<SponsorSpot>(nameof(SponsorSpot)).Play(advert, type == AdsCoreAdType.VIDEO, closed);
        else
        {
            // An earlier banner is removed first, so two never overlap.
            HideBanner();
            banner = holder.Add<SponsorBanner>(nameof(SponsorBanner));
            banner.Show(advert);
        }
    }

    public void HideBanner() => banner.OrNone()?.Object.Destroy();
}
