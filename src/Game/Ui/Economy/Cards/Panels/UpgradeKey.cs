namespace Game.Ui.Economy;

/// <summary>The key that raises a card: lit when there are enough copies, and without a price at the highest level.</summary>
static class UpgradeKey
{
    public static void Show(Button key, CardBase card)
    {
        var (on, off) = (key.Find("Button_On"), key.Find("Button_Off"));
        (on.Active, off.Active) = (card.ReadyForNextLevel, !card.ReadyForNextLevel);
        var look = card.ReadyForNextLevel ? on : off;
        look.Find("Icon_Coin").Active = !card.IsAtMaxLevel();
        var price = look.Find<Label>("Label_Price");
        if (card.IsAtMaxLevel()) price.Key = "K_MaxLevel";
        else price.Number = card.CoinsNeededForNextLevel;
    }
}
