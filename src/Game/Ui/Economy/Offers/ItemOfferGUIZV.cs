/*
 * Fills one tile of an offer from its data: OfferGUI.FillItems adds the tile and calls Init, which
 * binds the child widgets and then picks picture, name and amount by the item's ID.
 */
namespace Game.Ui.Economy;

/// <summary>Coins, gems or a card in an offer's tile: picture, name and amount.</summary>
public sealed class ItemOfferGUIZV : ItemOfferGUI
{
    [Child("Ground")] readonly Picture ground = null!;
    [Child("Item")] readonly Picture picture = null!;
    [Child("ItemLabel")] readonly Label ItemLabel = null!;
    [Child("ItemValue")] readonly Label ItemValue = null!;

    public override void Init(ItemOfferData itemData)
    {
        Object.Bind(this);
        ItemData = itemData;
        // Null when the ID is not a card's. The tile then gets the "Mint" ground and a plain
        // number, while a card with an amount of 5 reads "x5".
        var card = CardsManager.Instance.CardsDictionary.GetValueOrDefault(itemData.ID);
        (picture.Source, ItemLabel.Key) = itemData.ID switch
        {
            OffersManager.SOFT_COIN_IDENTIFIER => ("Item_Coin_03", "K_Coins"),
            OffersManager.HARD_COIN_IDENTIFIER => ("Item_Gem_02", "K_Gems"),
            var id => ($"Spr_{id}", $"K_{id}_Name"),
        };
        ground.Source = $"Burst_{(card is null ? "Mint" : card.CardRarity)} cover";
        if (card is null) ItemValue.Number = itemData.Amount;
        else ItemValue.Text = $"x{itemData.Amount:0}";
    }
}
