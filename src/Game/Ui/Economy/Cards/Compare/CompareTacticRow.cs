namespace Game.Ui.Economy;

/// <summary>One tactic bonus of each of two cards. Only the first row is headed.</summary>
public sealed class CompareTacticRow : Component
{
    [Child("Label_Skill_Name")] readonly Label labelTacticName = null!;
    [Child("BaseTactic")] readonly Widget ground = null!;
    [Child("Grid_Equipped/Equipped_Value")] readonly Widget equipped = null!;
    [Child("Grid_Compare/Compared_Value")] readonly Widget compared = null!;

    public void Init(int id, CardBase comparedCard, CardBase equippedCard)
    {
        labelTacticName.Active = ground.Active = id == 0;
        Show(equipped, equippedCard);
        Show(compared, comparedCard);

        void Show(Widget side, CardBase card)
        {
            var entry = card.BoostedTactics.ElementAtOrDefault(id);
            side.Active = entry is not null;
            if (entry is null) return;
            side.Find<Picture>("Icon_Tactic").Source = CardWords.BonusIcon(entry);
            side.Find<Label>("Label_Tactic").Key = CardWords.BonusNameKey(entry);
            side.Find<Label>("Label_Value").Text = $"{card.CurrentLevel}";
            CardWords.ShowGain(side, card.ReadyForNextLevel ? 1 : 0);
        }
    }
}
