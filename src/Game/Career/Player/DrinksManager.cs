namespace Game.Career.Player;

/// <summary>Energy drinks and the time in which energy does not run out.</summary>
[StandIn]
public sealed class DrinksManager : Component, ISingle
{
    public DateTime EnergyBuffEnd { get; set; }
    public DateTime LastTimeChecked { get; set; }
    public DateTime NextEnergyPurchase { get; set; }
    public bool EnergyBuffActive => EnergyBuffEnd > Clock.Now;
    public void ResetVideoEnergyCount() { }
}
