namespace Game.Online;

/// <summary>The board over an online play: the creator on the left, the score, and a line while the other player is on turn.</summary>
public sealed class OnlineMatchGUI : Component
{
    const string Header = "Panel_MatchOnline/ScoreBoard_Big/Container_Header/";

    static readonly Motion newScore = new(Time: 0.6f, Scale: 1.8f, Ease: "spring");

    [Child("Panel_MatchOnline")] readonly Widget m_panelMatchOnline = null!;
    [Child("Panel_MatchOnline/Container_OnlineMessage")] readonly Widget m_onlineMessage = null!;
    [Child(Header + "Label_Result")] readonly Label m_labelResult = null!;
    [Child(Header + "Sprite_Tshirt_Left")] readonly Picture m_tshirtLeft = null!;
    [Child(Header + "Sprite_Tshirt_Right")] readonly Picture m_tshirtRight = null!;
    [Child(Header + "Label_Team_Left")] readonly Label m_localTeam = null!;
    [Child(Header + "Label_Team_Right")] readonly Label m_visitorTeam = null!;

    readonly Subscriptions subscriptions = new();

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

    public void SetMyTurn(bool isMyTurn) => (m_panelMatchOnline.Active, m_onlineMessage.Active) = (true, !isMyTurn);

    public void SetTeamTshirts() =>
        ScoreBoard.ShowShirts(m_tshirtLeft, m_tshirtRight, OnlineMatchINFO.IdCreatorTeam, OnlineMatchINFO.IdRivalTeam);

    void Hide() => m_panelMatchOnline.Active = false;
}
