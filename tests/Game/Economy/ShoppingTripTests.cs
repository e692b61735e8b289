using Game.Testing;

namespace Tests.Economy;

public class ShoppingTripTests
{
    [Fact]
    public void The_tireless_player_buys_a_car_and_has_it_repaired()
    {
        using var life = new Life(seed: 1, isOnPaper: true);
        var car = ShopMNG.Instance.GetLuxury()["SportsCar"];
        LujoMNG.Instance.RegalarItem("Stable");
        life.Game.Give(coins: car.Price + 2000);
        life.LiveMatchday();
        life.LiveMatchday();
        Assert.True(LuxuryPanelGUI.OwnedLuxury(car));

        LujoMNG.Instance.EliminarVehiculo(car.Name);
        // The game counts the gift too, or the audit would take it for a double booking.
        PlayerMNG.Instance.UpdateCoins(car.Price, notifyUpdaters: true);
        life.Game.Give(coins: car.Price);
        // A team-mate may wreck it again on the same day.
        var wasRepaired = false;
        void Look() => wasRepaired |= car.DurRest == car.DurMax;
        TestGame.FrameEnded += Look;
        life.LiveMatchday();
        TestGame.FrameEnded -= Look;
        Assert.True(wasRepaired);
    }
}
