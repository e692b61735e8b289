namespace Game.Ui.Economy;

/// <summary>One thing that an offer holds.</summary>
public abstract class ItemOfferGUI : Component
{
    public ItemOfferData ItemData { get; protected set; } = null!;

    public abstract void Init(ItemOfferData itemData);
}
