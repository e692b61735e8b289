using static Game.Economy.CardSkills;

namespace Game.Ui.Events;

/// <summary>The card that an event pays, with its name, its rarity and its values.</summary>
public sealed class ChallengeCardsInfoPopup : Component
{
    public void Show(string code)
    {
        var card = ChallengeLook.CardOf(code);
        Find<Label>("Label_Item").Key = $"K_{code}_Name";
        Find<Label>("Card_Data/Label_Rarity").Key = $"K_{card.CardRarity}";
        ChallengeLook.ShowCard(Find("Container_Card"), code);
        Find<ListView>("Card_Data/Table_Skills").Fill(ValuesOf(card.CardType), (line, value) =>
        {
            line.Find<Label>("Label_Name").Key = value.Key;
            line.Find<Label>("Label_Num").Number = card.GetSkillValue(value.Skill);
        });
    }

    static (string Key, CardSkills Skill)[] ValuesOf(CardTypes type) => type switch
    {
        CardTypes.Agent =>
            [("K_Salary", SalaryBonus), ("K_Goal_Bonus", GoalBonus), ("K_Assist_Bonus", AssistBonus), ("K_Sponsor_Bonus", SponsorBonus)],
        CardTypes.Boots => [("K_Power", Power), ("K_FreeKicks", FreeKicks), ("K_Technique", Technique)],
        CardTypes.Trainer => [.. ValuesOf(CardTypes.Boots), ("K_Speed", Speed), ("K_Fight", Fight)],
        // A tactic keeps its two values in the first two skills.
        _ => [("K_Attack", Power), ("K_Defense", FreeKicks)],
    };
}
