namespace Game.Ui.Economy;

/// <summary>One skill of two cards.</summary>
public sealed class CompareSkillRow : Component
{
    const float LowerValueAlpha = 0.5f;

    [Child("Icon")] readonly Picture icon = null!;
    [Child("Label_Skill_Name")] readonly Label labelSkillName = null!;
    [Child("EquippedValue")] readonly Widget equipped = null!;
    [Child("ComparedValue")] readonly Widget compared = null!;

    public void Init(CardSkills skill, CardBase comparedCard, CardBase equippedCard)
    {
        (icon.Source, labelSkillName.Key) = (skill.IconName, skill.NameKey);
        Show(equipped, equippedCard, comparedCard);
        Show(compared, comparedCard, equippedCard);

        void Show(Widget side, CardBase card, CardBase other)
        {
            var (label, value) = (side.Find<Label>("Label_Value"), card.GetSkillValue(skill));
            label.Text = $"{value}";
            label.Alpha = value == 0 || value < other.GetSkillValue(skill) ? LowerValueAlpha : 1;
            CardWords.ShowGain(side, card.ReadyForNextLevel ? card.GainOf(skill) : 0);
        }
    }
}
