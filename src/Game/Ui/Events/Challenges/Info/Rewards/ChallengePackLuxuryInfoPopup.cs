/*
 * Looks up picture and text by the item's code; the inherited SettingReferences writes them into a
 * cell.
 */
namespace Game.Ui.Events;

/// <summary>A luxury item as a reward.</summary>
sealed class ChallengePackLuxuryInfoPopup(string code) : ChallengePackItemInfoPopup
{
    public override (string Picture, string Text) Look =>
        (NameToSpritesAndLocatizationDB.getSpriteName(code)!, NameToSpritesAndLocatizationDB.getItemLocalization(code)!);
}
