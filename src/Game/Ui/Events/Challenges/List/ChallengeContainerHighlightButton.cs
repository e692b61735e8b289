/*
 * Builds the large row as it stood before the last match and then moves it to the present state.
 * The constructor binds the children and chooses the values in before, SettingReferences writes
 * them, and UpdateTweensForUpdateProgress starts the win or the loss animation if one is pending.
 * Both animations end in OnProgressShown, where a subclass can go on. They run on ChallengeMNG and
 * not on the row, so they check after each wait that the row still exists.
 */
namespace Game.Ui.Events;

/// <summary>The large row of the event that he is in: his side, wins, defeats and prizes, and how the last match changed them.</summary>
abstract class ChallengeContainerHighlightButton
{
    const string Info = "Table_Prizes_Info/Container_Info_Events/", Prizes = "Table_Prizes_Info/Container_Prizes";
    const float ProgressSeconds = 2, Percent = 100, MarkSeconds = 0.5f;

    protected readonly Widget row;
    [Child("Button_PlayEvent_Centre")] protected readonly Button m_btPlayGame = null!;
    [Child(Prizes + "/Container_NextPrize/Label_Item")] protected readonly Label m_lbNextReward = null!;
    [Child(Prizes + "/Container_YourPrize/Label_Item")] protected readonly Label m_lbYourCurrentReward = null!;
    [Child(Info + "Container_Wins/Label_Wins")] protected readonly Label m_lbNumVictories = null!;
    [Child(Info + "Container_Wins/Label_Caption")] readonly Label winsCaption = null!;
    [Child(Info + "Container_Losses")] protected readonly ListView m_containerLosses = null!;
    [Child(Info + "Particles_Win_01")] protected readonly Sparks particlesWin = null!;
    [Child("Container_Bar/Progress_Bar")] protected readonly Bar m_progressBar = null!;
    [Child("Container_Bar/Progress_Bar/Grid")] protected readonly ListView m_grid = null!;

    /// <summary>
    /// Read when the object is created, so a row of this kind may be built only while he is in an
    /// event.
    /// </summary>
    protected readonly ChallengeData data = State.CurrentChallenge!;
    protected readonly ChallengePlayerData progress = State.CurrentChallengePlayerData!;
    /// <summary>What the row shows at first.</summary>
    protected readonly ChallengeInfoState.TweeneableInfoChallenge before;
    readonly Button m_btInfoTime;

    protected ChallengeContainerHighlightButton(SceneObject entry)
    {
        row = entry.Find<Widget>("Container_Button_Active");
        row.Active = true;
        // Fills the fields marked with Child, so nothing may use them before this.
        row.Bind(this);
        m_btInfoTime = ChallengeLook.ShowHead(row, data).Find<Button>("Button_Info");
        // Takes the stored snapshot only if its animation is still due. Otherwise the present
        // values are used with the flag off, so the row is right from the start and nothing moves.
        before = State.BackupOldInfoPreMatch is { IsPendingToTween: true } snapshot
            ? snapshot
            : new(false, progress.GetCurrentReward(), progress.GetNextReward(), progress.NumVictoriesPlayer,
                progress.GetCurrentProgresss());
    }

    static ChallengeInfoState State => ChallengeMNG.Instance.ChallengeInfoState;
    /// <summary>How a new number comes in.</summary>
    Motion? Slam => m_lbNumVictories.Look.Appear;
    /// <summary>
    /// Meaningful only while a result is pending: wins going from 2 to 3 mean a win, and an
    /// unchanged count is then taken as a defeat.
    /// </summary>
    bool IsNewWin => progress.NumVictoriesPlayer > before.NumVictoriesPlayer;
    /// <summary>Plays the next match, or collects.</summary>
    protected abstract Button MainButton { get; }

    public virtual void SettingReferences()
    {
        ShowSide(row.Find(Info + "Container_Icon_Event"));
        row.Find(Prizes).Active = !data.IsPaidWithSoftCoins;
        ChallengeLook.ShowFinalReward(row.Find("Table_Prizes_Info/Container_FinalReward"), data);
        m_lbNextReward.Text = $"+{before.NextCoinReward}";
        m_lbYourCurrentReward.Text = $"{before.CurrentCoinReward}";
        ShowWins(before.NumVictoriesPlayer);
        // The progress already contains the last match. For a pending defeat one mark is held
        // back, so 2 defeats first show as 1 and ShowNewLoss adds the other. After a win, or with
        // nothing pending, the count is used as it is.
        SettingLosesAndLaunchTweens(progress.NumLosesPlayer - (before.IsPendingToTween && !IsNewWin ? 1 : 0));
        m_progressBar.Find<Label>("Label_Num").Text = $"{progress.NumVictoriesPlayer}/{data.TotalStages}";
        ChallengeMNG.SetProgressBar(m_progressBar, m_grid, data.TotalStages, before.Progress, onlySetGrid: false);
    }

    void ShowSide(SceneObject icon)
    {
        // A world match shows the flag, named by the team's ID, and any other match shows the
        // shirt. The placeholder keeps the row usable when the team cannot be found.
        var isNation = progress.IsInAWorldMatch();
        var team = Fallbacks.TeamOrPlaceholder(progress.IdTeamPlayer);
        (icon.Find("Container_Flag").Active, icon.Find("Base_Tshirt").Active) = (isNation, !isNation);
        if (isNation) icon.Find<Picture>("Container_Flag/Flag").Source = $"{team.ID}";
        else icon.Find<Picture>("Base_Tshirt").ShowShirtOf(team);
        icon.Find<Label>("Label_Team").Text = team.ShownName;
        ChallengeLook.ShowIcon(icon, data);
    }

    void ShowWins(int wins)
    {
        m_lbNumVictories.Number = wins;
        // Only exactly 1 takes the singular; 0 and 2 both take the plural.
        winsCaption.Text = Texts.Get(wins == 1 ? "K_Challenge_Win" : "K_Challenge_Wins");
    }

    /// <summary>Shows a place for each defeat that the event allows, and marks so many of them. A new mark slams in by itself.</summary>
    void SettingLosesAndLaunchTweens(int losses) =>
        m_containerLosses.Fill(Enumerable.Range(0, data.MaxNumLose), (place, number) => place.Find("Icon_Error").Active = number < losses);

    public void AddEvents(Action<ChallengeData> onClickEvent, Action<ChallengeData> onClickEventToShowInfo)
    {
        MainButton.Tapped += () => onClickEvent(data);
        m_btInfoTime.Tapped += () => onClickEventToShowInfo(data);
    }

    public virtual void StopAllParticles() => particlesWin.Stop(clear: true);

    /// <summary>
    /// Call it after SettingReferences, since the animations start from the values written there.
    /// Without a pending result it does nothing.
    /// </summary>
    public void UpdateTweensForUpdateProgress()
    {
        if (before.IsPendingToTween) ChallengeMNG.Instance.Run(IsNewWin ? ShowNewWin() : ShowNewLoss());
    }

    /// <summary>The row shows how things stand now.</summary>
    protected virtual void OnProgressShown() { }

    IEnumerator<Wait> ShowNewWin()
    {
        var seconds = ChallengeMNG.GetDurationProgressLerper(ProgressSeconds, data.TotalStages);
        // The lerper counts in percent while the progress is a fraction, so 0.25 becomes 25.
        m_progressBar.Get<ProgressBarLerper>().Play(before.Progress * Percent, progress.GetCurrentProgresss() * Percent, seconds);
        if (!data.IsPaidWithSoftCoins)
        {
            m_lbYourCurrentReward.Get<LabelLerper>().Play(before.CurrentCoinReward, progress.GetCurrentReward(), seconds);
            // The next prize runs down to 0 while the current one climbs over the same time, so
            // the coins seem to move across.
            m_lbNextReward.Get<LabelLerper>().Play(before.NextCoinReward, 0, seconds);
            // The coins fly only if the row can be seen; the numbers change either way.
            if (row.IsShown) FX.Coins(m_lbNextReward.Position, m_lbYourCurrentReward.Position, before.NextCoinReward);
        }
        yield return Wait.GameSeconds(seconds);
        // The list may have been rebuilt or closed during the wait, and the labels below would be
        // gone with it.
        if (!row.Exists()) yield break;
        m_progressBar.Show(progress.GetCurrentProgresss());
        ShowWins(progress.NumVictoriesPlayer);
        m_lbNumVictories.Play(Slam);
        particlesWin.Play();
        yield return Wait.GameSeconds(MarkSeconds);
        if (!row.Exists()) yield break;
        // Halted first, so that a lerper still at work cannot write over the new text.
        m_lbNextReward.Get<LabelLerper>().Halt();
        (m_lbNextReward.Text, m_lbYourCurrentReward.Text) = ($"+{progress.GetNextReward()}", $"{progress.GetCurrentReward()}");
        m_lbNextReward.Play(Slam);
        OnProgressShown();
    }

    IEnumerator<Wait> ShowNewLoss()
    {
        // Draws the marks again with the full count, which reveals the one that SettingReferences
        // held back.
        SettingLosesAndLaunchTweens(progress.NumLosesPlayer);
        yield return Wait.GameSeconds(MarkSeconds);
        if (row.Exists()) OnProgressShown();
    }
}
