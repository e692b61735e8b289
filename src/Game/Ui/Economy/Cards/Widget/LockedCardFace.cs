namespace Game.Ui.Economy;

/// <summary>The grey front of a card that the player does not have, or cannot buy.</summary>
sealed class LockedCardFace
{
    const string Overlay = "Button_Item/Container_Locked";
    const float BoardAlpha = 0.3f;

    [Child("Button_Item/Frame")] readonly Picture frame = null!;
    [Child("Button_Item/Item")] readonly Picture art = null!;
    [Child("Button_Item/Label_Item")] readonly Label title = null!;
    [Child("Container_Locked")] readonly Widget padlock = null!;
    [Child(Overlay)] readonly Widget overlay = null!;
    [Child(Overlay + "/Label_K_UnlockAt")] readonly Label unlockAt = null!;
    [Child(Overlay + "/Container_Level")] readonly Widget levelLine = null!;
    [Child(Overlay + "/Container_Level/Label_Level")] readonly Label level = null!;
    [Child(Overlay + "/Label_K_NotFound")] readonly Label notFound = null!;

    public LockedCardFace(SceneObject widget, CardBase card)
    {
        widget.Bind(this);
        frame.Source = $"Frame_{card.CardRarity}";
        // A tactic's board is painted by code, which does not understand the word "grey".
        if (card.IsTactic) (art.Source, art.Saturation, art.Alpha) = (card.Art, 0, BoardAlpha);
        else art.Source = $"{card.Art} grey";
        title.Key = card.TitleKey;
    }

    public void ShowNotFound(CardBase card)
    {
        var isTooEarly = PlayerMNG.Instance.getLevel() < card.UnlockLevel;
        (overlay.Active, title.Active) = (true, false);
        padlock.Active = unlockAt.Active = levelLine.Active = isTooEarly;
        notFound.Active = !isTooEarly;
        level.Text = card.IsAtMaxLevel() ? Texts.Get("K_MaxLevel") : CardWords.LevelText(card.UnlockLevel);
    }

    public void ShowUnavailable() => (padlock.Active, overlay.Active, title.Active) = (false, false, true);
}
