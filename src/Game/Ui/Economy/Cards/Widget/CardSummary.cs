namespace Game.Ui.Economy;

/// <summary>What a card adds, a line for each. It lies over the card while that is held.</summary>
sealed class CardSummary
{
    const int LineHeight = 84, MostLines = 5, LinesOfPlainBoots = 4;

    [Child(".")] readonly Widget container = null!;
    [Child("Press_Resume_Skills")] readonly Widget sheet = null!;
    [Child("Press_Resume_Skills/Adaptative_Base")] readonly Widget ground = null!;
    [Child("Press_Resume_Skills/Table_Skill")] readonly ListView skills = null!;
    [Child("Press_Resume_Skills/Table_Tactic")] readonly ListView tactics = null!;

    public CardSummary(SceneObject widget) => widget.Find("Container_Skills").Bind(this);

    public void Show(CardBase card)
    {
        skills.Fill(card.ShortSkills, (row, skill) => FillRow(row, skill.IconName, $"{card.GetSkillValue(skill)}"));
        tactics.Fill(card.IsTactic ? [$"{card.CardType}"] : card.BoostedTactics,
            (row, entry) => FillRow(row, CardWords.BonusIcon(entry), $"+{(card.IsTactic ? card.Strength : card.CurrentLevel)}"));
        EnableRows(LinesOf(card));
        container.Active = true;
    }

    public void Hide() => container.Active = false;

    static void FillRow(Widget row, string icon, string number) =>
        (row.Find<Picture>("Icon").Source, row.Find<Label>("Label_Num").Text) = (icon, number);

    static int LinesOf(CardBase card) => card.IsTactic ? 1 : (card.CardType, card.CardRarity) switch
    {
        (CardTypes.Boots, CardRarity.Common or CardRarity.Rare) => Math.Max(card.TacticBonus.Length, LinesOfPlainBoots),
        (CardTypes.Boots, CardRarity.Legendary) => 0,
        _ => card.ListedSkills.Count,
    };

    void EnableRows(int lines)
    {
        for (var line = 1; line <= MostLines; line++) sheet.Find($"Line_{line:00}_{line * LineHeight}").Active = line <= lines;
        ground.Height = lines * LineHeight;
    }
}
