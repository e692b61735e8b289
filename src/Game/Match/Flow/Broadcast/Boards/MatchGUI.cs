namespace Game.Match.Flow;

/// <summary>What stands over a play: the big board when the rival attacks, the small one when the player does,
/// and the duel of the cards.</summary>
public sealed class MatchGUI : Component
{
    [Child("Panel_Match/ScoreBoard_Big")] readonly ScoreBoard m_scoreBoardBig = null!;
    [Child("Panel_Match/ScoreBoard_Small")] readonly ScoreBoard m_scoreBoardSmall = null!;

    readonly Subscriptions subscriptions = new();
    MatchTacticCardGUI? m_matchTacticCardGUI;
    bool m_firstTimeBig = true, m_firstTimeSmall = true;

    public Template MatchTacticCardGUI_Template { get; set; } = null!;

    /// <summary>The match calls this. The boards cannot subscribe by themselves, because plays are also shown without a match.</summary>
    public void SubscribeEvents(MatchMNG match)
    {
        match.OnGoalScoredCallback += OnUpdateScore;
        match.OnScoreUpdateCallback += OnUpdateScore;
        // In every break the cut scene's board has the score.
        subscriptions.Add(SCEventTypes.MatchHalfTime, HideBoards);
        subscriptions.Add(SCEventTypes.MatchExtraTimeStart, HideBoards);
        subscriptions.Add(SCEventTypes.MatchExtraTimeHalfTime, HideBoards);
        subscriptions.Add(SCEventTypes.MatchPenaltyShootout, HideBoards);
        subscriptions.Add(SCEventTypes.MatchEnd, OnMatchEnd);
        subscriptions.Add(SCEventTypes.SequenceEnd, OnSequenceEnd);
    }

    protected override void Destroyed() => UnsubcribeEvents();

    void UnsubcribeEvents() => subscriptions.Clear();

    public void ShowScoreBoardBig(bool value) => Show(m_scoreBoardBig, value, ref m_firstTimeBig);
    public void ShowScoreBoardSmall(bool value) => Show(m_scoreBoardSmall, value, ref m_firstTimeSmall);

    static void Show(ScoreBoard board, bool isShown, ref bool firstTime)
    {
        board.Object.Active = isShown;
        if (!isShown) return;
        board.FillData();
        SetAnimParams(board, firstTime);
        firstTime = false;
    }

    static void SetAnimParams(ScoreBoard scoreBoard, bool firstTime) =>
        scoreBoard.Enter(firstTime ? ScoreBoard.Entry.First : ScoreBoard.Entry.Again);

    void HideBoards()
    {
        ShowScoreBoardBig(false);
        ShowScoreBoardSmall(false);
    }

    void OnMatchEnd()
    {
        HideBoards();
        UnsubcribeEvents();
    }

    void OnUpdateScore()
    {
        if (m_scoreBoardSmall.Object.ActiveInHierarchy) m_scoreBoardSmall.Refresh();
        else if (m_scoreBoardBig.Object.ActiveInHierarchy) m_scoreBoardBig.Refresh();
    }

    public void ShowTacticsPopUp(bool playerAttacks)
    {
        m_matchTacticCardGUI = Object.Parent!.Add(MatchTacticCardGUI_Template).Get<MatchTacticCardGUI>();
        m_matchTacticCardGUI.Configure(playerAttacks);
        m_matchTacticCardGUI.Show();
    }

    void OnSequenceEnd() => m_matchTacticCardGUI.OrNone()?.Hide();
}
