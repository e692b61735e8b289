using static Game.Economy.CardSkills;

namespace Game.Ui.Events;

/// <summary>The card that an event pays, with its name, its rarity and its values.</summary>
public sealed class ChallengeCardsInfoPopup : Component
{
    /// <summary>A tactic keeps its attack and its defence in these.</summary>
    static readonly CardSkills[] ofTactic = [Power, FreeKicks];

    public void Show(string code)
    {
        var card = ChallengeLook.CardOf(code);
        Find<Label>("Label_Item").Key = $"K_{code}_Name";
        Find<Label>("Card_Data/Label_Rarity").Key = $"K_{card.CardRarity}";
        ChallengeLook.ShowCard(Find("Container_Card"), code);
        Find<ListView>("Card_Data/Table_Skills").Fill(card.IsTactic ? ofTactic : card.ShortSkills, (line, skill) =>
        {
            line.Find<Label>("Label_Name").Key = card.IsTactic ? CardWords.KindKey(isDefence: skill == FreeKicks) : skill.NameKey;
            line.Find<Label>("Label_Num").Number = card.GetSkillValue(skill);
        });
    }
}
