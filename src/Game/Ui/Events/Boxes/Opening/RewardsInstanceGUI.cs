namespace Game.Ui.Events;

/// <summary>Makes a <see cref="RewardsPanel"/> for each opening. One plays at a time; what arrives meanwhile waits for it.</summary>
public sealed class RewardsInstanceGUI : Component, ISingle
{
    readonly Queue<Action<RewardsPanel>> waiting = [];
    RewardsPanel? m_currentRewardPanel;

    public string RewardsGUITemplate { get; set; } = nameof(RewardsPanel);

    protected override void Created()
    {
        PlayfabManager.Instance.OnOpeningBox += ShowRewardPanel;
        BoxManager.Instance.OnStartOpenCardBoxCallback += StartOpenCardBox;
        BoxManager.Instance.OnOpeningFailed += GiveUp;
    }

    /// <summary>It covers the menu while the account is asked.</summary>
    public void ShowRewardPanel() => InstantiateRewardGUI();

    public RewardsPanel InstantiateRewardGUI() => m_currentRewardPanel ??= Object.Add<RewardsPanel>(RewardsGUITemplate);

    public void StartOpenCardBox(BoxBase box) => Play(panel => panel.StartOpenCardBox(box, DestroyRewardGUI));

    /// <summary>Shows prizes that the account has given: see <see cref="PlayfabManager.GrantGifts"/>.</summary>
    public void StartOpenGiftCode(string[] items) => Play(panel => panel.StartGiftCodeBox(items, DestroyRewardGUI));

    void Play(Action<RewardsPanel> start)
    {
        if (m_currentRewardPanel is { IsPlaying: true }) waiting.Enqueue(start);
        else start(InstantiateRewardGUI());
    }

    void GiveUp()
    {
        if (m_currentRewardPanel is { IsPlaying: false }) DestroyRewardGUI();
    }

    public void DestroyRewardGUI()
    {
        m_currentRewardPanel?.Object.Destroy();
        m_currentRewardPanel = null;
        if (waiting.TryDequeue(out var start)) Play(start);
    }
}
