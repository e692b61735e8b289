namespace Game.Online;

/// <summary>
/// The board over an online play: the creator on the left, the score, and a line while the other player is on turn. Whoever waits too long
/// with his shot sees there how many seconds he still has, and so does his opponent.
/// </summary>
public sealed class OnlineMatchGUI : Component
{
    const string Header = "Panel_MatchOnline/ScoreBoard_Big/Container_Header/", Message = "Panel_MatchOnline/Container_OnlineMessage";
    /// <summary>So many of a turn's last seconds are counted down.</summary>
    const float SecondsCounted = 20;

    static readonly Motion newScore = new(Time: 0.6f, Scale: 1.8f, Ease: "spring");

    [Child("Panel_MatchOnline")] readonly Widget m_panelMatchOnline = null!;
    [Child(Message)] readonly Widget m_onlineMessage = null!;
    [Child(Message + "/Label_Turn")] readonly Label turn = null!;
    [Child(Message + "/Label_Seconds")] readonly Label seconds = null!;
    [Child(Header + "Label_Result")] readonly Label m_labelResult = null!;
    [Child(Header + "Sprite_Tshirt_Left")] readonly Picture m_tshirtLeft = null!;
    [Child(Header + "Sprite_Tshirt_Right")] readonly Picture m_tshirtRight = null!;
    [Child(Header + "Label_Team_Left")] readonly Label m_localTeam = null!;
    [Child(Header + "Label_Team_Right")] readonly Label m_visitorTeam = null!;

    readonly Subscriptions subscriptions = new();
    bool isMyTurn;
    /// <summary>In real seconds.</summary>
    float turnEnds;

    /// <summary>The manager's signals let go of this board when it is destroyed.</summary>
    protected override void Started()
    {
        if (!OnlineMatchINFO.OnlineMatchStarted || OnlineMatchMNG.InstanceOrNone is not { } manager) return;
        manager.OnResultChangedCallback += SetResult;
        manager.OnTurnChangedCallback += SetMyTurn;
        manager.OnEnemyNameReceivedCallback += SetPlayersNames;
        subscriptions.Add(SCEventTypes.MatchEnd, Hide);
    }

    protected override void Destroyed() => subscriptions.Clear();

    public void SetPlayersNames(string left, string right)
    {
        (m_localTeam.Text, m_visitorTeam.Text) = (left, right);
        SetTeamTshirts();
    }

    public void SetResult(int a, int b)
    {
        var before = m_labelResult.Text;
        m_labelResult.Text = $"{a} - {b}";
        if (m_labelResult.IsShown && m_labelResult.Text != before) m_labelResult.Play(newScore);
    }

    public void SetMyTurn(bool isMyTurn)
    {
        (this.isMyTurn, turnEnds) = (isMyTurn, Clock.Real + OnlineReferee.PlaySeconds);
        m_panelMatchOnline.Active = true;
        turn.Text = Texts.Get(isMyTurn ? "K_OnlineYourTurn" : "K_OnlineRivalsTurn");
        Frame();
    }

    protected override void Frame()
    {
        var left = turnEnds - Clock.Real;
        seconds.Active = left is > 0 and < SecondsCounted && !TimeScaleHelper.Instance.IsTimeOn;
        if (seconds.Active) seconds.Text = $"{MathF.Ceiling(left)}";
        m_onlineMessage.Active = seconds.Active || !isMyTurn;
    }

    public void SetTeamTshirts() =>
        ScoreBoard.ShowShirts(m_tshirtLeft, m_tshirtRight, OnlineMatchINFO.IdCreatorTeam, OnlineMatchINFO.IdRivalTeam);

    void Hide() => m_panelMatchOnline.Active = false;
}
