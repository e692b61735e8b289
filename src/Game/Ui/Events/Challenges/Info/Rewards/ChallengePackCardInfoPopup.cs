namespace Game.Ui.Events;

/// <summary>A card as a reward. In a pack the whole card is shown, on a row only its picture and name.</summary>
sealed class ChallengePackCardInfoPopup(string code) : ChallengePackItemInfoPopup
{
    public override (string Picture, string Text) Look => (ChallengeLook.CardOf(code).SpriteName!, Texts.Get($"K_{code}_Name"));

    public override void SettingReferences(Widget cell)
    {
        cell.Find("Container_Thing").Active = false;
        ChallengeLook.ShowCard(cell.Find("Container_Card"), code);
    }
}
