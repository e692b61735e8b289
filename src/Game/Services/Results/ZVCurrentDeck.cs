namespace Game.Services;

/// <summary>The equipped cards by their identifiers. An empty text is an empty slot.</summary>
public sealed class ZVCurrentDeck
{
    public string EquipedBoots { get; set; } = "";
    public string EquipedTrainer { get; set; } = "";
    public string EquipedAgent { get; set; } = "";
    public string EquipedAttackTactic { get; set; } = "";
    public string EquipedDefenseTactic { get; set; } = "";

    public string Of(CardTypes slot) => slot switch
    {
        CardTypes.Boots => EquipedBoots,
        CardTypes.Trainer => EquipedTrainer,
        CardTypes.Agent => EquipedAgent,
        CardTypes.AttackTactic => EquipedAttackTactic,
        CardTypes.DefenseTactic => EquipedDefenseTactic,
    };
}
