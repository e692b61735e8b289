/*
 * Accepts the shop's calls for tabs, centring and camera events without effect; no selected tab is
 * remembered, so UpdateSelectedTab has none to refresh.
 */
namespace Game.Ui.Economy;

[StandIn]
public sealed class ShopGUI : Component
{
    public void SetLuxuryTabSelected() { }
    public void SetResourcesTabSelected() { }
    public void SetCoinsTabSelected() { }
    public void CenterOnCoins() { }
    public void UpdateSelectedTab() { }
    public void UpdateGiftCodeBtn() { }
    public void InterceptCameraUIEvents(bool intercept) { }
}
