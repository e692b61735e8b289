namespace Game.Economy;

static class EconomyStandIns
{
    extension(ContainerHomeGUI home)
    {
        [StandIn] public void OnEnergyDataUpdated() { }
        [StandIn] public void OnGemsButtonClicked() { }
    }

    extension(Menu_Production_LS menu) { [StandIn] public void DeactivateMainNavPanel() { } }
}
