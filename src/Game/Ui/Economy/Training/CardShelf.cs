namespace Game.Ui.Economy;

/// <summary>Lays cards into a container. A card that is there already stays and is filled anew.</summary>
static class CardShelf
{
    public static void ShowDeck(SceneObject deck, InventoryGUI page)
    {
        foreach (var kind in Enum.GetValues<CardTypes>())
            Show(PlaceOf(kind, deck), InventoryManager.Instance.Equipped(kind) is { } card ? [card] : [], page);
    }

    /// <summary>The place of a kind in any deck that is shown.</summary>
    public static SceneObject PlaceOf(CardTypes kind, SceneObject deck) => deck.Find("Container_Card_" + kind switch
    {
        CardTypes.AttackTactic => "Tactic_Attack",
        CardTypes.DefenseTactic => "Tactic_Defense",
        _ => $"{kind}",
    });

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
