namespace Game.Services;

/// <summary>Decides when an advert would be shown. This game shows none.</summary>
[StandIn]
public sealed class ZVAds : Component, ISingle
{
    public bool DoHalftimeAd() => false;
    public bool ChacheInterstial() => false;
}
