namespace Tests.Visual;

/// <summary>The tiles of the offers on a Saturday, one of them bought.</summary>
sealed class OffersScene : MenuScene
{
    protected override void Steps()
    {
        StartAtHome();
        Career.Restart(hours: 24 * (7 + DayOfWeek.Saturday - Clock.Service.DayOfWeek));
        Career.Give(gems: 100);
        OffersManager.Instance.InstantiateOffers(Hub.Find("UI Root").Add("OfferShelf").Find("Offers"));
        Seconds(2);
        Picture("offers");
        Tap("60");
        Expect(Texts.Get("K_Offer_Ended"));
        Resize(1280, 720);
        Seconds(3);
        Picture("one is gone");
    }
}
