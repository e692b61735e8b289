namespace Game.Ui.Economy;

/// <summary>Lays cards into a container. A card that is there already stays and is filled anew.</summary>
static class CardShelf
{
    static readonly (CardTypes Kind, string Name)[] deckSlots =
    [
        (CardTypes.Boots, "Container_Card_Boots"), (CardTypes.Trainer, "Container_Card_Trainer"), (CardTypes.Agent, "Container_Card_Agent"),
        (CardTypes.AttackTactic, "Container_Card_Tactic_Attack"), (CardTypes.DefenseTactic, "Container_Card_Tactic_Defense"),
    ];

    public static void ShowDeck(SceneObject deck, InventoryGUI page)
    {
        foreach (var (kind, name) in deckSlots)
            Show(deck.Find(name), InventoryManager.Instance.Equipped(kind) is { } card ? [card] : [], page);
    }

    /// <param name="page">None for cards that have not been found.</param>
    public static void Show(SceneObject shelf, List<CardBase> cards, InventoryGUI? page)
    {
        var present = shelf.Children.Select(child => child.Get<InventoryCardConfigurer>()).ToDictionary(widget => widget.CardData);
        foreach (var (card, widget) in present)
            if (!cards.Contains(card)) widget.Object.Destroy();
        foreach (var (place, card) in cards.Index())
        {
            var widget = present.GetValueOrDefault(card) ?? InventoryCardConfigurer.Make(shelf, card, locked: page is null);
            if (widget.Object.Index != place) widget.Object.Index = place;
            if (page is null) widget.SetLockedConfig(card);
            else widget.SetConfig(card, page);
        }
    }
}
