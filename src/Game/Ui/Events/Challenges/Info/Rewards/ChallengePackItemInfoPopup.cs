using static Game.Economy.ChallengeData;

namespace Game.Ui.Events;

/// <summary>How one reward of an event is shown: in the closer look at a pack, and as the prize on a row.</summary>
abstract class ChallengePackItemInfoPopup
{
    public abstract (string Picture, string Text) Look { get; }

    public static ChallengePackItemInfoPopup For(RewardType type, string code) => type switch
    {
        RewardType.ENERGY => new ChallengePackEnergy24InfoPopup(code),
        RewardType.GEMS => new ChallengePackGemsInfoPopup(code),
        RewardType.LUXURY => new ChallengePackLuxuryInfoPopup(code),
        RewardType.TATTOO => new ChallengePackClothesInfoPopup(code),
        _ => new ChallengePackCardInfoPopup(code),
    };

    /// <summary>Fills one cell of the pack's table.</summary>
    public virtual void SettingReferences(Widget cell)
    {
        cell.Find("Container_Card").Active = false;
        (cell.Find<Picture>("Container_Thing/Item").Source, cell.Find<Label>("Container_Thing/Label_Item").Text) = Look;
    }
}
