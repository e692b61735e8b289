/*
 * Follows one car through the luxury tab: it is bought, broken by a direct call, shown as broken
 * and repaired. Each payment is compared with coins read just before the tap, and the two restarts
 * show that first the damage and then the repair is kept by the account. After a restart the shop
 * starts closed, so the tab and the car are chosen anew.
 */
namespace Tests.Visual;

/// <summary>A car is bought, breaks and is repaired.</summary>
sealed class LuxuryScene : ShopScene
{
    const string Key = "Container_Info/Button_Buy", Car = "SportsCar";

    /// <summary>
    /// Looked up at each use, so that after a restart it is the newly loaded car and not the old
    /// one.
    /// </summary>
    static ComprableItemLuxury SportsCar => Stock.GetLuxury()[Car];
    /// <summary>What it gives is grey while it gives nothing.</summary>
    static bool GivesNothing => new[] { "01", "02" }.All(number =>
        OnPage<Widget>($"Luxury_Panel/Container_Info/Table/Container/Container_Bonus_{number}").Saturation == 0);
    static bool IsSelected(string item) => IsShown($"{item}/Selected");

    protected override void Steps()
    {
        StartAtHome();
        Career.Give(coins: 50000);
        OpenShop("Tab_Luxury");
        Check("the gym's first item is selected", () => IsSelected("Gym_Weight"));
        Pictures("gym");
        TapAndWait("Button_Properties");
        Check("the first home is selected", () => IsSelected("Bungalow") && IsShown("Beach bungalow") && IsShown("-1 min"));
        Picture("homes");

        ChooseTheCar();
        var coins = Player.getCoins;
        TapAndWait(Key);
        Check("it is his", () => Player.getCoins == coins - SportsCar.Price && IsSelected(Car) && IsShown(Texts.Get("K_Property")));
        Career.Settle();

        // The name speaks of removing, but the car stays his: afterwards it gives nothing and is
        // offered for repair.
        LujoMNG.Instance.EliminarVehiculo(Car);
        RestartWithSameMoney();
        OpenShop("Tab_Luxury");
        ChooseTheCar();
        Pictures("broken");
        Check("it says that it is broken", () => GivesNothing && IsShown(Texts.Get("K_RepairLuxury")));
        // Read from the key before paying, since the repair changes what the key shows. It ties
        // the shown price to both the car's repair cost and the coins that are taken.
        var price = (int)OnPage<Label>($"Luxury_Panel/{Key}/Label_Coins").Number;
        Check("the key shows the repair", () => price == SportsCar.ReparationCost && IsShown("Icon_Repair") && IsShown($"{Car}/Repair"));
        coins = Player.getCoins;
        TapAndWait(Key);
        Check("the price shown is taken", () => Player.getCoins == coins - price && !IsShown("Progress_Bar_Repair") && !GivesNothing);
        RestartWithSameMoney();
        Check("it stays repaired", () => SportsCar.DurRest == SportsCar.DurMax);
    }

    void ChooseTheCar()
    {
        TapAndWait("Button_Vehicles");
        TapAndWait(Car);
    }
}
