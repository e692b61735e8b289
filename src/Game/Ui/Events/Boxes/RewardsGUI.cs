using static Game.Ui.Events.TimedBoxView;

namespace Game.Ui.Events;

/// <summary>The free box and the goals box on the home page.</summary>
public sealed class RewardsGUI : Component, ISingle
{
    const float BeforeCountSeconds = 1, CountSeconds = 0.5f;
    const int CoinsPerIcon = 3, MostCoinIcons = 50;

    [Child("Button_FreeBox")] readonly TimedBoxView freeBox = null!;
    [Child("Button_GoalsBox")] readonly TimedBoxView goalsBox = null!;

    /// <summary>The running claim. There is one at a time, so that two quick taps give one box.</summary>
    Routine? attempt;
    Routine? countUp;
    /// <summary>What the goals box says, so that its text is not made anew every second.</summary>
    (int Scored, int Needed, bool IsDue)? goalsShown;

    static RewardsMNG Rewards => RewardsMNG.Instance;

    protected override void Started()
    {
        freeBox.Button.Tapped += OnRedBoxClick;
        goalsBox.Button.Tapped += OnGoldBoxClick;
        Rewards.OnRewardsLoadedCallback += Refresh;
        CallEvery(1, UpdateLabels);
    }

    protected override void Enabled() => Refresh();

    public void UpdateLabels()
    {
        if (Rewards.CheckingInternet || ZVGameManager.Instance.CurrentCenteredNavContainer == MainNavContainer.HOME) Refresh();
    }

    void Refresh()
    {
        var rewards = Rewards;
        var knowsTime = !rewards.CheckingInternet;
        freeBox.Show(knowsTime && rewards.QuickReward ? Phase.Ready : Phase.Waiting, rewards.TimeToQuick);
        goalsBox.Show(!knowsTime || !rewards.SlowReward ? Phase.Waiting : rewards.IsGoalsBoxDue ? Phase.Ready : Phase.Collecting,
            rewards.TimeToSlow);
        UpdateTextLabels();
    }

    /// <summary>The goals of the last match are counted up once the player can see it.</summary>
    public void UpdateTextLabels()
    {
        if (!Object.ActiveInHierarchy || countUp is { IsRunning: true }) return;
        var before = Math.Max(0, Rewards.GoalCounter - Rewards.lastMatchGoals);
        Rewards.lastMatchGoals = 0;
        var goals = (Scored: before, Needed: Rewards.GoalsToOpen, IsDue: Rewards.IsGoalsBoxDue);
        if (goalsShown != goals) goalsBox.Progress.label.Text = goals.IsDue ? "" : $"{goals.Scored}/{goals.Needed}";
        goalsShown = goals;
        if (before < Rewards.GoalCounter && !Rewards.IsGoalsBoxDue) countUp = Run(CountUp(before));
    }

    IEnumerator<Wait> CountUp(int from)
    {
        yield return Wait.GameSeconds(BeforeCountSeconds);
        if (!goalsBox.Progress.Object.ActiveInHierarchy) yield break;
        goalsBox.Progress.Play(from, Rewards.GoalCounter, CountSeconds, "0", "", $"/{Rewards.GoalsToOpen}");
        yield return Wait.GameSeconds(CountSeconds);
    }

    public void OnRedBoxClick()
    {
        if (attempt is { IsRunning: true }) return;
        if (Rewards.QuickReward || Rewards.testRegalos) attempt = Run(TryOpen(Rewards.GetQuick(OpenFreeBox)));
        else Explain("K_Rewards_InfoMistery");
    }

    public void OnGoldBoxClick()
    {
        if (attempt is { IsRunning: true }) return;
        if (Rewards.IsGoalsBoxDue || Rewards.testRegalos) attempt = Run(TryOpen(Rewards.GetSlow(OpenGoalsBox)));
        else Explain(Rewards.SlowReward ? "K_Rewards_InfoGoldSet" : "K_Rewards_InfoGold");
    }

    /// <param name="claim">Asks for the box only when it has really started the timer again.</param>
    IEnumerator<Wait> TryOpen(IEnumerator<Wait> claim)
    {
        yield return Run(Rewards.FetchTimeOrGiveUp());
        if (Rewards.CheckingInternet) yield break;
        yield return Rewards.Run(claim);
        Refresh();
    }

    public void OpenFreeBox() => RewardsPanel.StartOpenFreeBox();
    public void OpenGoalsBox() => RewardsPanel.StartOpenGoalsBox();

    /// <summary>Asks without any check here. The account still refuses a box that is not due.</summary>
    public void OpenGoalsBoxInstant()
    {
        Rewards.InstantReward = true;
        Rewards.Run(Rewards.GetSlow(OpenGoalsBox));
    }

    /// <summary>Meant to be called again and again: asks for the time until it has come, and then ends those calls.</summary>
    public void CheckInternetRecover()
    {
        if (Rewards.CheckingInternet) Rewards.Run(Rewards.getInternetTime());
        else CancelCalls(CheckInternetRecover);
    }

    public void OnPopUpButton(PopUpButtons bt)
    {
        if (bt is PopUpButtons.BT_OK or PopUpButtons.BT_CLOSE) ZVPopUpMNG.Instance.DismissPopUp();
    }

    /// <summary>Shows a toast in place of all earlier popups, so that they do not pile up.</summary>
    static void Explain(string key)
    {
        ZVPopUpMNG.Instance.DismissAndClear();
        ZVPopUpMNG.Instance.ShowFadeInFadeOutPopUp(Texts.Get(key), true);
    }

    public void CoinsAndGemsFX(bool isRedBox, int coinsAmount, int gemsAmount)
    {
        var start = (isRedBox ? freeBox : goalsBox).Find("Container_Icon").Position;
        FX.Coins(start, FX.CornerCoinPosition(), Math.Min(MostCoinIcons, (int)MathF.Round((float)coinsAmount / CoinsPerIcon)));
        FX.Gems(start, FX.CornerGemsPosition(), gemsAmount);
    }
}
