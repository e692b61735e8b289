using Game.App.Saves;

namespace Game.Economy;

/// <summary>A trainer hired for some matches. In the shop of today trainers are cards.</summary>
public sealed class ComprableItemPersonalTrainer : ComprableItem
{
    public int Power { get; set; }
    public int Technique { get; set; }
    public int Freekicks { get; set; }
    public int EnergyRecovery { get; set; }
    public int TrainingEnergyDiscount { get; set; }
    public int ExtraTrainings { get; }

    public ComprableItemPersonalTrainer(string name, int price, int durRest, int durMax, int energyRecovery, int energyDiscount,
        int extraTrainings, bool needGems) : base(name, price, durMax, durRest, needGems) =>
        (ItemType, EnergyRecovery, TrainingEnergyDiscount, ExtraTrainings) = (TRAINER, energyRecovery, energyDiscount, extraTrainings);

    public override SaveNode GetSerialization() => With(base.GetSerialization(),
        ("Power", Power), ("Technique", Technique), ("Freekicks", Freekicks), ("Energy", EnergyRecovery));
}
