namespace Tests.Visual;

/// <summary>Prizes of every kind are given by the account and shown one by one.</summary>
sealed class GiftsScene : BoxScene
{
    protected override void Steps()
    {
        StartAtHome();
        var (coins, gems) = (Player.getCoins, Player.Gems);
        string[] gifts = ["Coins,1500", "Gems,20", "Item,Trainer_Legendary_01", "Luxury,SportsCar", "Energy24,90"];
        var finished = 0;
        RewardsPanel.OnBoxPanelFinishedCallback += () => finished++;
        PlayfabManager.Instance.GrantGifts(gifts, () => RewardsInstanceGUI.Instance.StartOpenGiftCode([.. gifts, "Item,Nobody", "Hat"]));
        foreach (var gift in gifts)
        {
            Expect(Continue);
            Seconds(0.5f);
            Picture(gift.Split(',')[0]);
            Tap(Continue);
        }
        Check("the panel has finished", () => Panel is null && finished == 1);
        Career.Settle();
        Career.Restart();
        Check("all of it is the player's", () => (Player.getCoins, Player.Gems) == (coins + 1500, gems + 20)
            && Inventory.EquippedTrainerID == "Trainer_Legendary_01" && Inventory.GetTotalAmountOfCard("Trainer_Legendary_01") == 1
            && LujoMNG.Instance.GetOwnedLuxury().Count == 1 && DrinksManager.Instance.EnergyBuffActive);
    }
}
