using static Game.Match.Core.SCTypes;

namespace Game.Ui.Economy;

/// <summary>The bubble that says what a skill is made of: the training and the cards. The next touch hides it.</summary>
public sealed class TrainingSkillInfo : Component
{
    const float DeafSeconds = 0.1f;

    [Child("Panel_Bubble")] readonly Widget bubble = null!;
    [Child("Panel_Bubble/Bubble_Skill_Info/Table_Bonus")] readonly Widget TableBonus = null!;

    float startTime;
    /// <summary>The touch that has hidden it may end on its key, and must not show it again.</summary>
    bool wasHiddenByThisTouch;

    public TrainingType Training { get; set; }

    public void Setup()
    {
        foreach (var row in TableBonus.Children) row.Active = false;
        BonusRows.Show(TableBonus.Find("Info_Training_Bonus"), SkillsMNG.Instance.GetLevel(Training));
        foreach (var kind in Enum.GetValues<CardTypes>())
            if (InventoryManager.Instance.Equipped(kind) is { CardRarity: not CardRarity.Legendary } card
                && card.ListedSkills.Contains(Training.Skill))
                BonusRows.Show(TableBonus.Find($"Info_{card.CardRarity}_{card.CardType}_Bonus"), card.GetSkillValue(Training.Skill));
    }

    /// <summary>Hides it when it is shown.</summary>
    public void Show()
    {
        (bubble.Active, startTime) = (!bubble.Active && !wasHiddenByThisTouch, Clock.Game);
        EscapeKey.Claim(bubble, Hide);
    }

    public void Hide() => bubble.Active = false;

    protected override void Frame()
    {
        if (Touches.First is null || Touches.Began) wasHiddenByThisTouch = false;
        if (!bubble.Active || Touches.First is null || Clock.Game - startTime <= DeafSeconds) return;
        Hide();
        wasHiddenByThisTouch = true;
    }
}
