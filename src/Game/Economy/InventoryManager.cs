/*
 * Keeps the player's cards by their ids and one equipped card for each type, and computes skills
 * and tactic strength from those slots. SetPlayerInventory must run before SetPlayerDeck, because
 * EquipCard ignores an id that is not in PlayerCards. The slots are set in EquipCard alone, whose
 * flags choose whether the change is saved, sent to the account or announced. Totals are worked
 * out anew at each call, and an empty slot counts as 0.
 */
using Game.App.Saves;

namespace Game.Economy;

/// <summary>The player's cards, and the five of them that he uses.</summary>
public sealed class InventoryManager : Component, ISingle
{
    public Signal OnEquipmentChangedCallback = new();

    public Dictionary<string, CardBase> PlayerCards { get; } = [];
    public CardBase? EquippedBoots { get; private set; }
    public CardBase? EquippedTrainer { get; private set; }
    public CardBase? EquippedAgent { get; private set; }
    public CardBase? EquippedAttackTactic { get; private set; }
    public CardBase? EquippedDefenseTactic { get; private set; }

    /// <summary>Empty when the slot is.</summary>
    public string EquippedBootsID => EquippedBoots?.ID ?? "";
    public string EquippedTrainerID => EquippedTrainer?.ID ?? "";
    public string EquippedAgentID => EquippedAgent?.ID ?? "";
    public string EquippedAttackTacticID => EquippedAttackTactic?.ID ?? "";
    public string EquippedDefenseTacticID => EquippedDefenseTactic?.ID ?? "";

    /// <summary>What boots, trainer and agent add to a skill.</summary>
    public int GetTotalEquipmentSkill(CardSkills skill) =>
        (EquippedBoots?.GetSkillValue(skill) ?? 0) + (EquippedTrainer?.GetSkillValue(skill) ?? 0)
            + (EquippedAgent?.GetSkillValue(skill) ?? 0);

    public int GetAttackTacticTotalPower() => GetTacticPower(EquippedAttackTactic, CardSkills.Power);
    /// <summary>A defence card keeps its strength in the place of the free kicks.</summary>
    public int GetDefenseTacticTotalPower() => GetTacticPower(EquippedDefenseTactic, CardSkills.FreeKicks);

    /// <summary>
    /// Boots and trainer each add their level when their TacticBonus contains the tactic's name
    /// without "Tactic_"; the agent is not asked. A tactic of strength 40 with helping boots of
    /// level 3 and a trainer who does not help gives 43.
    /// </summary>
    int GetTacticPower(CardBase? tactic, CardSkills strength)
    {
        if (tactic is null) return 0;
        var name = tactic.ID.Replace("Tactic_", "", StringComparison.Ordinal);
        var helping = new[] { EquippedBoots, EquippedTrainer }.OfType<CardBase>().Where(card => card.TacticBonus.Contains(name));
        return tactic.GetSkillValue(strength) + helping.Sum(card => card.CurrentLevel);
    }

    public void EquipCard(string cardID, bool notify, bool save, bool syncWithPlayfab, Action? onSuccess)
    {
        // For a card that he does not have, nothing is saved, sent or raised, and onSuccess is not
        // run.
        if (!PlayerCards.TryGetValue(cardID, out var card)) return;
        switch (card.CardType)
        {
            case CardTypes.Boots: EquippedBoots = card; break;
            case CardTypes.Trainer: EquippedTrainer = card; break;
            case CardTypes.Agent: EquippedAgent = card; break;
            case CardTypes.AttackTactic: EquippedAttackTactic = card; break;
            case CardTypes.DefenseTactic: EquippedDefenseTactic = card; break;
        }
        // The slot is already set here, so the save and the listeners below meet the new card.
        if (save) SaveData();
        if (syncWithPlayfab) PlayfabManager.Instance.EquipItem(cardID, card.CardType, onSuccess);
        if (notify) OnEquipmentChangedCallback.Raise();
    }

    public void SaveData() => SaveFile.OfProfile("PlayerInventory.txt").Write(JsonSerializer.SerializePlayerInventory());

    /// <summary>Copies that were bought, or came out of a box.</summary>
    public void ObtainCard(CardBase card, int amount, Action? onSuccess = null)
    {
        // A card that he already has stays in place, and the copies are counted on that one, not
        // on the object passed in.
        PlayerCards.TryAdd(card.ID, card);
        PlayerCards[card.ID].IncreaseCardCount(amount);
    }

    /// <summary>Takes over the cards of the account. Those that the game does not know are left out.</summary>
    public void SetPlayerInventory(List<ZVInventoryResultItem> items, bool updateGui)
    {
        // The equipped slots are not touched here; SetPlayerDeck sets them afterwards.
        PlayerCards.Clear();
        foreach (var item in items)
        {
            if (CardsManager.Instance.GetCardByID(item.ItemId) is not { } card || item.CustomData is not { } data) continue;
            (card.Seen, card.CurrentPurchases) = (data.Seen, data.PurchaseCounter);
            card.SetProgress(data.Level, data.Amount);
            // Comes after CurrentPurchases is set, since a limited item's price rises with the
            // purchases made.
            card.UpdateIncreasingPrice();
            PlayerCards[card.ID] = card;
        }
        if (updateGui) OnEquipmentChangedCallback.Raise();
    }

    /// <summary>
    /// The deck comes from outside, so it is neither saved nor sent back. Each card that is found
    /// raises the signal once, and an unknown id leaves its slot as it was.
    /// </summary>
    public void SetPlayerDeck(ZVCurrentDeck deck)
    {
        foreach (var id in new[] { deck.EquipedBoots, deck.EquipedTrainer, deck.EquipedAgent, deck.EquipedAttackTactic,
            deck.EquipedDefenseTactic })
            EquipCard(id, notify: true, save: false, syncWithPlayfab: false, onSuccess: null);
    }
}
