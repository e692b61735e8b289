using static Game.Economy.CardSkills;

namespace Game.Ui.Events;

/// <summary>The card that an event pays, with its name, its rarity and its values.</summary>
public sealed class ChallengeCardsInfoPopup : Component
{
    /// <summary>A tactic keeps its two values in the first two skills.</summary>
    static readonly (string Key, CardSkills Skill)[] ofTactics = [("K_Attack", Power), ("K_Defense", FreeKicks)];

    public void Show(string code)
    {
        var card = ChallengeLook.CardOf(code);
        Find<Label>("Label_Item").Key = card.TitleKey;
        Find<Label>("Card_Data/Label_Rarity").Key = $"K_{card.CardRarity}";
        ChallengeLook.ShowCard(Find("Container_Card"), code);
        IEnumerable<(string Key, CardSkills Skill)> values =
            card.IsTactic ? ofTactics : card.PossibleSkills.Select(skill => (skill.NameKey, skill));
        Find<ListView>("Card_Data/Table_Skills").Fill(values, (line, value) =>
        {
            line.Find<Label>("Label_Name").Key = value.Key;
            line.Find<Label>("Label_Num").Number = card.GetSkillValue(value.Skill);
        });
    }
}
