/*
 * Takes the energy bar through its ways of being filled, setting the pieces before each step and
 * checking pieces, gems and timers after it. The order matters: the free refill is used up first,
 * and the next steps rely on it being gone, even after a restart. BuyADay comes last, since it
 * empties the gems and moves the clock by more than a day.
 */
namespace Tests.Visual;

/// <summary>The energy panel in both modes, its free refill, its video, and the timers under the energy bar.</summary>
sealed class EnergyPanelScene : ShopScene
{
    const string Bar = "Progress_Bar_Energy_Heart_01", Timer = "Panel_MainNav/Container_EnergyRecoveryTimer/Label_Time";

    /// <summary>
    /// Asks for the instance without demanding one, so a closed panel gives false.
    /// </summary>
    static bool IsOpen => EnergyPurchaseGUI.InstanceOrNone is not null;

    protected override void Steps()
    {
        StartAtHome();
        Check("a full bar has no timer", () => !IsShown(Timer));
        TakeTheFreeRefill();
        BuyAFullRefill();
        SeeDisabledTiles();
        WatchVideos();
        BuyADay();
    }

    void TakeTheFreeRefill()
    {
        SetEnergy(2);
        // SetEnergy has already waited a second, so the label holds a running time here. Two
        // seconds later its text must be another.
        var said = Navigation.Find<Label>(Timer).Text;
        Seconds(2);
        Check("the time to the next piece runs", () => IsShown(Timer) && Navigation.Find<Label>(Timer).Text != said);
        // With two pieces left, Play leads to the energy panel.
        TapAndWait("Button_Play");
        Pictures("free refill");
        TapAndWait("ButtonHaveEnergy/Base_Border");
        Career.Settle();
        Check("the bar is full", () => !IsOpen && Player.HasMaxEnergy() && !IsShown(Timer));
    }

    void BuyAFullRefill()
    {
        SetEnergy(2);
        TapAndWait("Button_Play");
        Check("no second refill is free", () => IsOpen && !IsShown("ButtonHaveEnergy/Base_Border"));
        Pictures("refill");
        // Read just before buying, so that the difference is the refill's price of 10 gems and
        // nothing else.
        var gems = Player.getGems;
        TapAndWait("Energy_Full/Item_On/Button_Buy");
        Check("it is paid and full", () => !IsOpen && Player.HasMaxEnergy() && Player.getGems == gems - 10);
        RestartWithSameMoney();
        Check("the bar is still full", Player.HasMaxEnergy);
    }

    void SeeDisabledTiles()
    {
        SetEnergy(2);
        TapAndWait(Bar);
        var panel = EnergyPurchaseGUI.Instance;
        panel.ShowPanel(connected: false);
        var tile = panel.Object.All<ShopEnergyConfigurer>().First();
        // 3725.9 seconds are 1 hour, 2 minutes and 5.9 seconds. The label drops the fraction, and
        // the 0.9 gives it most of a second in which 01:02:05 is to be seen.
        DrinksManager.Instance.NextEnergyPurchase = Clock.Service.AddSeconds(3725.9);
        // The timer is started by hand after the time has been set, so that it counts towards the
        // new one.
        tile.Run(tile.UpdateTimer());
        Expect("01:02:05");
        Picture("disabled");
        Tap("Energy_Full/Item_Off/Button_Buy");
        Expect(Texts.Get("K_Energy_Popup"));
        // The waiting time ends at once, and the running timer has to turn the tile back to its
        // buyable side.
        DrinksManager.Instance.NextEnergyPurchase = Clock.Service;
        Expect("Energy_One/Item_On/Button_Buy");
        Seconds(3);
        TapAndWait("Button_Cancel");
    }

    void WatchVideos()
    {
        SetEnergy(2);
        Check("nor is one free after a restart", () => !Player.IsFirstTimeNotSummoned());
        TapAndWait(Bar);
        Tap("Item_On/Button_Video");
        // The video is closed after a second, before its end, so the pieces must stay at 2.
        Seconds(1);
        TapAndWait("SponsorSpot/Button_Close");
        Check("half a video gives nothing", () => IsOpen && Player.getEnergyPieces() == 2);
        TapAndWait("Button_Cancel");
        for (var video = 0; video < ZVValues.MAX_VIDEO_ENERGY; video++)
        {
            TapAndWait(Bar);
            Tap("Item_On/Button_Video");
            Until("the video has ended", () => !IsOpen);
            Career.Settle();
            Seconds(1);
        }
        // It starts from 2 pieces, and each video adds 2, so 6 is right while MAX_VIDEO_ENERGY is
        // 2. Another limit needs another number here.
        Check("each video gave two pieces", () => Player.getEnergyPieces() == 6);
        TapAndWait(Bar);
        Tap("Item_Off/Button_Video");
        Expect(Texts.Get("K_MaxVideoPlay"));
        Seconds(4);
        TapAndWait("Button_Cancel");
    }

    void BuyADay()
    {
        SetEnergy(PlayerMNG.MaxEnergyPieces);
        // Without gems the first tap on the day ends in a message to confirm. After the gift of 40
        // gems the same tile, still open, sells it.
        Career.Give(gems: -Player.getGems);
        TapAndWait(Bar);
        Check("a full bar is offered only the day", () => !IsShown("Energy_Full"));
        Pictures("full");
        TapAndWait("Energy_24/Item_On/Button_Buy");
        TapAndWait(Texts.Get("K_Ok"));
        Career.Give(gems: 40);
        TapAndWait("Energy_24/Item_On/Button_Buy");
        RestartWithSameMoney();
        // Seconds have passed since the purchase, so a timer that began at a full day has fallen
        // to 23:59, and the seconds are left out of the comparison.
        Check("the day counts down", () => Navigation.Find<Label>("Panel_MainNav/Container_Energy24/Label_Time") is { IsShown: true } time
            && time.Text.StartsWith("23:59"));
        Picture("endless");
        Hours(25);
        Until("its timer is gone", () => !IsShown("Container_Energy24"));
    }
}
