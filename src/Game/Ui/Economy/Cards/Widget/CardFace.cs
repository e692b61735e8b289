namespace Game.Ui.Economy;

/// <summary>The front of a card. It can be filled while it is hidden.</summary>
sealed class CardFace
{
    [Child("Ground")] readonly Picture ground = null!;
    [Child("Frame")] readonly Picture frame = null!;
    [Child("Item")] readonly Picture art = null!;
    [Child("Label_Item")] readonly Label title = null!;
    [Child("Container_Level")] readonly Widget badge = null!;
    [Child("Container_Level/Label_Level")] readonly Label level = null!;
    [Child("Container_Level/Label_Level_Upgrade")] readonly Label nextLevel = null!;
    [Child("Container_Type/Icon_Type")] readonly Icon kind = null!;
    [Child("Container_Type/Label_Defense")] readonly Label overall = null!;
    [Child("Container_Unlocked")] readonly Widget isNew = null!;

    public CardFace(Button item) => item.Bind(this);

    public void FillBaseInfo(CardBase card)
    {
        ground.Source = $"Burst_{card.CardRarity} cover";
        frame.Source = $"Frame_{card.CardRarity}";
        art.Source = card.Art;
        title.Key = card.TitleKey;
        kind.Shape = card.CardType switch
        {
            CardTypes.Boots => "boots",
            CardTypes.Trainer => "trainer",
            CardTypes.Agent => "agent",
            CardTypes.AttackTactic => "attack",
            CardTypes.DefenseTactic => "defense",
        };
        overall.Active = false;
    }

    /// <summary>Only a card of the player's has a level.</summary>
    public void FillLevelInfo(CardBase card)
    {
        ShowLevel(card, card.CurrentLevel);
        if (!card.IsAtMaxLevel()) nextLevel.Text = card.LevelTextAt(card.CurrentLevel + 1);
        badge.Active = InventoryManager.Instance.IsUnlocked(card);
    }

    public void FillOverallInfo(CardBase card)
    {
        if (card.IsTactic) ShowOverall(InventoryManager.Instance.GetTacticPower(card));
    }

    public void ShowLevel(CardBase card, int shown) => (badge.Active, level.Text) = (true, card.LevelTextAt(shown));
    public void ShowNextLevel() => (level.Active, nextLevel.Active) = (false, true);
    public void ShowOverall(int value) => (overall.Active, overall.Text) = (true, $"{value}");
    public void ShowUnlocked() => (badge.Active, isNew.Active) = (false, true);
}
