namespace Game.Qa;

/// <summary>Gives every card, and writes the cards into the log.</summary>
[Category("Cartas")]
public sealed class QA_Inventory : SROptionsBase
{
    static InventoryManager Inventory => InventoryManager.Instance;
    static List<Dictionary<string, string>> Rows => DBConnection.Instance.GetCards() ?? [];

    [DisplayName("Cantidad"), NumberRange(1, 10_000)] public int Amount { get; set => Store(ref field, value); } = 1;

    /// <summary>The shop sells only the cards of the day, so the account gives them outright.</summary>
    [DisplayName("Añadir")]
    public void TodasLasCartas()
    {
        var copies = Amount;
        foreach (var card in Rows.Select(row => CardsManager.Instance.GetCardByID(row["itemId"])).OfType<CardBase>())
            PlayfabManager.Instance.GiveTesterCard(card.ID, copies, () => Inventory.ObtainCard(card, copies));
    }

    [DisplayName("Log equipadas")]
    public void PrintDeck() => Print(
        $"Agente: {Inventory.EquippedAgentID} | Botas: {Inventory.EquippedBootsID}  | Entrenador: {Inventory.EquippedTrainerID}"
        + $"  | Ataque: {Inventory.EquippedAttackTacticID}  | Defensa: {Inventory.EquippedDefenseTacticID}");

    [DisplayName("Log cartas del jugador")]
    public void PlayerCards() => Print($" Player has {Inventory.PlayerCards.Count} cards: \n\n" + string.Concat(
        Inventory.PlayerCards.Values.Select(card =>
            $"ID: {card.ID}\nunlocklevel: {card.UnlockLevel}\ntotalcards: {card.CurrentCards}\n"
            + $"equiped: {Inventory.IsEquipped(card)}\n\n\n")));

    [DisplayName("Log cartas de la BBDD")]
    public void PrintCartasDB()
    {
        var (rows, cards) = (Rows, CardsManager.Instance.CardsDictionary.Values);
        Print($"La base de datos tiene estas {rows.Count} cartas:\n\n"
            + string.Concat(rows.Select(row => $"{row["itemId"]} - {row["typeKey"]}\n")));
        Print($"El diccionario de cartas tiene estas {cards.Count} cartas:\n\n"
            + string.Concat(cards.Select(card => $"{card.ID} - {card.CardType}\n")));
    }
}
