/*
 * Lets the home container be told of new energy data, which changes nothing there.
 */
namespace Game.Economy;

static class EconomyStandIns
{
    extension(ContainerHomeGUI home) { [StandIn] public void OnEnergyDataUpdated() { } }
}
