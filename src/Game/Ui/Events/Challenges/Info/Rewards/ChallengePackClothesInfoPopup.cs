namespace Game.Ui.Events;

/// <summary>A tattoo or another look as a reward.</summary>
sealed class ChallengePackClothesInfoPopup(string code) : ChallengePackItemInfoPopup
{
    public override (string Picture, string Text) Look =>
        ChallengeRewards.GetComprableApperanceRewardAppearance(code) is { } item
            ? (item.SpriteName, Texts.Get(item.Localization))
            : ("", "");
}
