/*
 * Joins a fixed picture with the amount, which stays text and is not parsed.
 */
namespace Game.Ui.Events;

/// <summary>Gems as a reward.</summary>
sealed class ChallengePackGemsInfoPopup(string gems) : ChallengePackItemInfoPopup
{
    public override (string Picture, string Text) Look => ("Item_Gem_02", $"{gems} {Texts.Get("K_Gems")}");
}
