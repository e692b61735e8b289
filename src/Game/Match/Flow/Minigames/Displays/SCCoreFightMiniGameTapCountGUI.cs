namespace Game.Match.Flow;

/// <summary>The bare balance of a race of taps, for test scenes. Add its layout to the fight's object.</summary>
public sealed class SCCoreFightMiniGameTapCountGUI : Component
{
    [Child("TapCounter")] readonly Label m_text = null!;

    MinigameFightTapCount m_minigame = null!;

    public void Init()
    {
        m_minigame = Object.AboveOrNone<MinigameFightTapCount>() ?? throw new InvalidOperationException($"{this} has no fight above it");
        m_minigame.OnCurrentValueChanged += OnValueChanged;
        m_minigame.OnGameStarted += OnGameStarted;
        m_minigame.OnGameFinished += OnGameFinished;
    }

    void OnValueChanged(float secondsLeft) => m_text.Text = $"{m_minigame.NumTaps}";
    void OnGameStarted() => m_text.Active = true;

    void OnGameFinished()
    {
        m_text.Text = "TAP!";
        m_text.Active = false;
    }
}
