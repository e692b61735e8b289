namespace Game.Ui.Events;

/// <summary>The things that come out of a box, one at a time and each over the whole window.</summary>
public sealed class RewardItems : Component
{
    const string Front = "Container_Base/Base_Front", Amount = Front + "/Container_Num_Open/Label_Num_Open",
        Unit = Front + "/Container_Num_Open/Label_Unit", Data = Front + "/Container_Data";

    [Child("Item_Coins")] public readonly Widget Coins = null!;
    [Child("Item_Gems")] public readonly Widget Gems = null!;
    [Child("Item_Card")] readonly Widget card = null!;
    [Child("Item_Card/" + Front + "/Container_Card")] readonly Widget cardHost = null!;
    [Child("Item_Card/" + Data + "/Label_Name")] readonly Label cardName = null!;
    [Child("Item_Luxury")] readonly Widget luxury = null!;
    [Child("Item_Luxury/" + Front + "/Card_Luxury/Item_Luxury/Item")] readonly Picture luxuryPicture = null!;
    [Child("Item_Luxury/" + Data + "/Label_Name")] readonly Label luxuryName = null!;
    [Child("Item_Energy_24")] readonly Widget energy = null!;
    [Child("Item_Energy_24/" + Data + "/Label_Time")] readonly Label energyTime = null!;

    /// <summary>Hides them all.</summary>
    public void DesactivarObjetos() => Coins.Active = Gems.Active = card.Active = luxury.Active = energy.Active = false;

    /// <param name="item"><see cref="Coins"/> or <see cref="Gems"/>.</param>
    public void ShowMoney(Widget item, int amount)
    {
        item.Find<Label>(Amount).Text = $"+{amount}";
        if (item == Gems) item.Find<Label>(Unit).Key = amount == 1 ? "K_Gem" : "K_Gems";
        Show(item);
    }

    /// <param name="before">The card as the player had it before the box.</param>
    public void ShowCard(CardBase before, int copies)
    {
        cardHost.Clear();
        var face = InventoryCardConfigurer.Make(cardHost, before);
        card.Find<Label>(Amount).Text = $"x{copies}";
        cardName.Key = before.TitleKey;
        foreach (var rarity in Enum.GetValues<CardRarity>())
            card.Find($"{Data}/Label_{rarity}").Active = card.Find($"Container_Base/Base_{rarity}").Active = rarity == before.CardRarity;
        card.Find($"{Front}/Confetti").Active = before.CardRarity >= CardRarity.Epic;
        Show(card);
        face.SetDetailsConfig(before, true);
        if (!InventoryManager.Instance.IsUnlocked(before)) face.ShowUnlocked();
    }

    public void ShowLuxury(ComprableItemLuxury item) =>
        ShowThing(item.SpriteName ?? "", NameToSpritesAndLocatizationDB.getItemLocalization(item.Name) ?? "");

    public void ShowLook(AppearanceShopItem item) => ShowThing(item.SpriteName, Texts.Get(item.Localization));

    void ShowThing(string picture, string name)
    {
        (luxuryPicture.Source, luxuryName.Text) = (picture, name);
        Show(luxury);
    }

    public void ShowEnergy(int minutes)
    {
        energyTime.Text = TimeSpan.FromMinutes(minutes).ToClockFormat();
        Show(energy);
    }

    /// <summary>Hidden first, so that it leaps out again when it was the last one shown too.</summary>
    void Show(Widget item)
    {
        DesactivarObjetos();
        item.Active = true;
    }
}
