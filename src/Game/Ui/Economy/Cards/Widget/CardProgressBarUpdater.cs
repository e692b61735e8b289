namespace Game.Ui.Economy;

/// <summary>The bar under a card: the copies that the player holds against those that the next level takes.</summary>
public sealed class CardProgressBarUpdater : Component
{
    const float Percent = 100;

    [Child(".")] readonly ProgressBarLerper progressBarLerper = null!;
    [Child("Label_Cards_Current")] readonly LabelLerper currentLabelLerper = null!;
    [Child("Label_Cards_Required")] readonly Label requiredLabel = null!;
    [Child("Container_BarUpgrade")] readonly Widget ready = null!;
    [Child("Container_BarMaxLevel")] readonly Widget atMaxLevel = null!;

    Label? levelLabel;
    CardBase? m_cardData;
    int currentValue;

    /// <summary>Seconds.</summary>
    public float Duration { get; set; } = 1.5f;

    public void SetCardReference(CardBase cardRef, bool updateListener)
    {
        SetReferences();
        RemoveUpdateListener();
        m_cardData = cardRef;
        SetValue();
        if (updateListener) cardRef.OnCardUpdatedCallback += UpdateValue;
    }

    /// <summary>A card is often filled before it is first shown.</summary>
    public void SetReferences()
    {
        Object.Bind(this);
        levelLabel = FindOrNone<Label>("../Button_Item/Container_Level/Label_Level");
    }

    public void RemoveUpdateListener() => m_cardData?.OnCardUpdatedCallback -= UpdateValue;

    /// <summary>Above 100 when he holds more than are needed.</summary>
    public float GetPercentageValue(int amount) =>
        m_cardData is null ? 0 : m_cardData.IsAtMaxLevel() ? Percent : amount * Percent / m_cardData.CardsNeededForNextLevel;

    public void SetValue()
    {
        if (m_cardData is null) return;
        currentValue = m_cardData.CurrentCards;
        progressBarLerper.Halt();
        currentLabelLerper.Halt();
        progressBarLerper.ForceValue(GetPercentageValue(currentValue));
        currentLabelLerper.ForceValue(currentValue);
        OnValueUpdated();
    }

    public void UpdateValue()
    {
        if (m_cardData is not { CurrentCards: var amount }) return;
        if (!Object.ActiveInHierarchy || amount == currentValue)
        {
            SetValue();
            return;
        }
        if (amount < currentValue) UpdateBarState();
        progressBarLerper.OnLerpFinishedCallback.Set(OnValueUpdated);
        progressBarLerper.Play(GetPercentageValue(currentValue), GetPercentageValue(amount), Duration);
        currentLabelLerper.Play(currentValue, amount, Duration);
        currentValue = amount;
    }

    public void OnValueUpdated()
    {
        if (m_cardData is not { } card) return;
        requiredLabel.Text = $"{card.CardsNeededForNextLevel}";
        levelLabel?.Text = card.LevelTextAt(card.CurrentLevel);
        UpdateBarState();
    }

    public void UpdateBarState() => (atMaxLevel.Active, ready.Active) = (m_cardData!.IsAtMaxLevel(), m_cardData.ReadyForNextLevel);

    /// <summary>Hiding ends the animation, and the bar must be right when it is seen again.</summary>
    protected override void Disabled()
    {
        if (!IsDestroyed) SetValue();
    }

    protected override void Destroyed() => RemoveUpdateListener();
}
