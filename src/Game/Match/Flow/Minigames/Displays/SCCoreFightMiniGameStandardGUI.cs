namespace Game.Match.Flow;

/// <summary>Shows a fight of balance: a ball on a track, which must stay on its green part.</summary>
public sealed class SCCoreFightMiniGameStandardGUI : Component
{
    const float NoValue = -1;
    /// <summary>The share of the way to the value that the ball makes in a second.</summary>
    const float Rate = 4;
    /// <summary>The share of the track that the green part takes, whatever the limits are.</summary>
    const float GreenShare = 0.62f;

    [Child("Slider")] readonly Widget m_slider = null!;
    [Child("Slider/Track")] readonly Widget track = null!;
    [Child("Slider/Knob")] readonly Widget knob = null!;
    [Child("Slider/Mark")] readonly Widget mark = null!;

    MinigameFightStandard? m_minigame;
    SceneObject? hint;
    float m_value = NoValue;

    /// <summary>The value at which the ball is drawn.</summary>
    public float Shown { get; private set; }

    public void Init()
    {
        m_minigame = Object.AboveOrNone<MinigameFightStandard>();
        if (m_minigame is null)
        {
            Debugger.LogError(MinigameController.LogTag, $"{this} has no fight above it");
            return;
        }
        m_minigame.OnCurrentValueChanged += OnValueChanged;
        m_minigame.OnGameStarted += OnGameStarted;
        m_minigame.OnGameFinished += OnGameFinished;
        hint = MinigamesGUI.Instance.AddTapHint();
    }

    void OnValueChanged(float value)
    {
        if (m_value < 0) Shown = value;
        m_value = value;
    }

    void OnGameStarted() => m_slider.Active = true;

    void OnGameFinished()
    {
        m_value = NoValue;
        m_slider.Active = false;
        hint.OrNone()?.Destroy();
    }

    protected override void LateFrame()
    {
        if (m_value < 0) return;
        Shown = float.Lerp(Shown, m_value, Math.Min(Clock.Frame * Rate, 1));
        knob.LocalPosition = PlaceOf(Shown);
        mark.LocalPosition = PlaceOf(m_value);
    }

    Vector3 PlaceOf(float value)
    {
        var onGreen = KMath.Remap(value, m_minigame!.m_minDefenderWinThreshold, m_minigame.m_maxDefenderWinThreshold, -0.5f, 0.5f);
        return Vector3.UnitX * onGreen * GreenShare * track.Width;
    }
}
