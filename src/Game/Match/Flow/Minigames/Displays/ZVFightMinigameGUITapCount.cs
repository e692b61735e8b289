namespace Game.Match.Flow;

/// <summary>Shows each race of taps as a tug of war: both shirts with their counts, and the ball drawn to whoever leads.</summary>
public sealed class ZVFightMinigameGUITapCount : Component
{
    /// <summary>The lead at which the ball is at the bar's end.</summary>
    const int MAX_TAP_COUNT = 20;
    const float MINIGAME_SLIDER_INITIAL_VALUE = 0.5f;
    /// <summary>The share of the way to the balance that the ball makes in a second.</summary>
    const float Rate = 8;
    /// <summary>Game time for which the result is still seen.</summary>
    const float SecondsAfterFinish = 0.33f;
    const string UI = "Panel/Container_UI/UI";

    [Child("Panel")] readonly Widget m_panel = null!;
    [Child(UI)] readonly TweenPlayer finish = null!;
    [Child(UI + "/Possession_Bar")] readonly Widget m_slider = null!;
    [Child(UI + "/Possession_Bar/Team_Possession_Color")] readonly Bar m_progressBarColor = null!;
    [Child(UI + "/Possession_Arrow")] readonly Widget m_tapEffectRoot = null!;
    [Child(UI + "/Sprite_Tshirt_Left")] readonly Picture m_tshirtLeft = null!;
    [Child(UI + "/Sprite_Tshirt_Right")] readonly Picture m_tshirtRight = null!;
    [Child(UI + "/Label_Total_Taps_Left")] readonly Label m_leftTapCountLabel = null!;
    [Child(UI + "/Label_Total_Taps_Right")] readonly Label m_rightTapCountLabel = null!;

    readonly Subscriptions subscriptions = new();
    MinigameFightTapCount m_minigame = null!;
    SceneObject? m_minigameIcon;
    int m_attackerNumTaps, m_defenderNumTaps;
    float m_value;

    public Template LeftTap { get; set; } = null!;
    public Template RightTap { get; set; } = null!;
    /// <summary>Where the ball is drawn: 0 at the attacker's end, 1 at the defender's.</summary>
    public float Shown { get; private set; }

    public static Tone ColorOf(bool friend) =>
        (SKColor)(friend ? MaterialConfigurer.Instance.FriendMainColor : MaterialConfigurer.Instance.EnemyMainColor);

    protected override void Created()
    {
        m_progressBarColor.Value = 1;
        subscriptions.Add(SCEventTypes.FightMinigameStarted, OnFightStarted);
        subscriptions.Add(SCEventTypes.FightMinigameTutorialStart, ResetCounters);
    }

    protected override void Destroyed() => subscriptions.Clear();

    void OnFightStarted()
    {
        m_minigame = MinigameFightTapCount.Instance;
        m_minigame.FirstTimeExecuted = MinigameConfig.FightMinigameNeedsTutorial;
        m_minigame.OnCurrentValueChanged += OnValueChanged;
        m_minigame.OnGameStarted += OnGameStarted;
        m_minigame.OnGameFinished += OnGameFinished;
        m_minigame.OnAttackerTap += OnAttackerTap;
        m_minigame.OnDefenderTap += OnDefenderTap;
        Shown = m_value = MINIGAME_SLIDER_INITIAL_VALUE;
        m_progressBarColor.Tint = ColorOf(friend: true);
        ResetCounters();
        DressShirts();
        CancelCalls(HidePanel);
        finish.Reset();
        m_panel.Active = true;
    }

    /// <summary>As the play has dressed the footballers, so that the icons match at home, away, and outside a match.</summary>
    void DressShirts()
    {
        var play = VuruduCore.CurrentSequenceConfig;
        Dress(m_tshirtLeft, play.friendClothesType, play.friendShirtColor1, play.friendShirtColor2);
        Dress(m_tshirtRight, play.enemyClothesType, play.enemyShirtColor1, play.enemyShirtColor2);
    }

    static void Dress(Picture shirt, SCTypes.TipoEquipacion pattern, SKColorF first, SKColorF second)
    {
        shirt.Source = ShirtPatterns.SpriteOf(pattern);
        shirt.Material ??= new("plain");
        shirt.Material.SetColors(first, second);
    }

    void ResetCounters()
    {
        m_attackerNumTaps = m_defenderNumTaps = 0;
        m_leftTapCountLabel.Text = m_rightTapCountLabel.Text = "0";
    }

    void OnGameStarted()
    {
        if (MinigameConfig.FightMinigameNeedsTutorial) return;
        DestroyMinigameIcon();
        m_minigameIcon = MinigamesGUI.Instance.AddTapHint();
    }

    void OnValueChanged(float secondsLeft)
    {
        m_progressBarColor.Tint = ColorOf(friend: m_minigame.IsAttackerWinning);
        m_value = KMath.RemapClamped(m_minigame.NumTaps, -MAX_TAP_COUNT, MAX_TAP_COUNT, 0, 1);
    }

    void OnAttackerTap()
    {
        m_minigame.OnFirstTap();
        DestroyMinigameIcon();
        m_tapEffectRoot.Add(LeftTap).Get<TapEffectGUI>().Play(friend: true);
        ShowCount(m_leftTapCountLabel, ++m_attackerNumTaps);
    }

    void OnDefenderTap()
    {
        m_tapEffectRoot.Add(RightTap).Get<TapEffectGUI>().Play(friend: false);
        ShowCount(m_rightTapCountLabel, ++m_defenderNumTaps);
    }

    static void ShowCount(Label counter, int taps)
    {
        counter.Text = $"{taps}";
        counter.Get<Tween>().Restart();
    }

    /// <summary>The ball flies to the winner's end.</summary>
    void OnGameFinished()
    {
        m_value = m_minigame.IsAttackerWinning ? 0 : 1;
        finish.Play();
        DestroyMinigameIcon();
        CallAfter(SecondsAfterFinish, HidePanel);
    }

    protected override void LateFrame()
    {
        if (!m_panel.Active) return;
        Shown = float.Lerp(Shown, m_value, Math.Min(Clock.Frame * Rate, 1));
        var way = m_slider.Width - m_tapEffectRoot.Width;
        m_tapEffectRoot.LocalPosition = new((Shown - MINIGAME_SLIDER_INITIAL_VALUE) * way, 0, 0);
    }

    public void HidePanel() => m_panel.Active = false;

    public void DestroyMinigameIcon() => m_minigameIcon.OrNone()?.Destroy();
}
