/*
 * Plays one sponsor's spot: Play fills the widgets, Frame adds up the time, and Show reveals
 * brand, slogan and countdown from it. The button, the escape key and the end of the time all lead
 * to Close, and Destroyed then reports the result.
 */
namespace Game.Services;

/// <summary>Five seconds for a sponsor, over everything else. It can be closed at any time, and ends by itself.</summary>
public sealed class SponsorSpot : Component
{
    const float SecondsLong = 5, SecondsToBrand = 0.5f, SecondsToSlogan = 1.3f;

    [Child("Ground")] readonly Picture ground = null!;
    [Child("Rays")] readonly Picture rays = null!;
    [Child("Product")] readonly Picture product = null!;
    [Child("Label_Brand")] readonly Label brand = null!;
    [Child("Slogan")] readonly Widget sloganPlate = null!;
    [Child("Slogan/Label_Slogan")] readonly Label slogan = null!;
    [Child("Countdown")] readonly Ring countdown = null!;
    [Child("Countdown/Label_Seconds")] readonly Label seconds = null!;
    [Child("Reward")] readonly Widget reward = null!;
    [Child("Button_Close")] readonly Button close = null!;

    Action<bool>? whenClosed;
    float watched;
    int secondsShown;

    internal void Play(SponsorAdvert advert, bool isRewarded, Action<bool>? closed)
    {
        whenClosed = closed;
        ground.Source = $"spot {advert.Ground} {advert.Light}";
        rays.Source = $"rays {advert.Light}";
        product.Source = advert.Picture;
        brand.Text = advert.Brand;
        slogan.Text = Texts.Get(advert.Slogan);
        reward.Active = isRewarded;
        close.Tapped.Set(Close);
        EscapeKey.Claim(Object, Close);
        SoundMNG.InstanceOrNone?.SoundSfxNewSponsor();
        // Drawn at once, so brand and slogan are hidden before the first frame is counted.
        Show();
    }

    /// <summary>Frames are counted, not the clock: a minimised window watches nothing.</summary>
    protected override void Frame()
    {
        watched += Clock.RealFrame;
        if (watched >= SecondsLong) Close();
        else Show();
    }

    void Show()
    {
        brand.Active = watched >= SecondsToBrand;
        sloganPlate.Active = watched >= SecondsToSlogan;
        countdown.Value = 1 - watched / SecondsLong;
        // Rounded up, so 0.2 seconds in, 4.8 are left and the label says 5; it says 1 through the
        // last second. The text is rebuilt only when that number changes.
        var left = (int)MathF.Ceiling(SecondsLong - watched);
        if (left != secondsShown) seconds.Text = $"{secondsShown = left}";
    }

    void Close() => Object.Destroy();

    /// <summary>
    /// Reporting here covers every way of ending, with one answer. Closed after 3 seconds it says
    /// false, after the full 5 true.
    /// </summary>
    protected override void Destroyed() => whenClosed?.Invoke(watched >= SecondsLong);
}
