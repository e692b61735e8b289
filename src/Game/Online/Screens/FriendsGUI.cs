using Game.Online.Records;
using static Game.Online.RankingGUI;

namespace Game.Online;

/// <summary>The ranking's second tab: the player's own code, and his friends under their leagues, the highest first.</summary>
public sealed class FriendsGUI : Component
{
    const string Page = "Panel_Ranking/Data_Friends/";

    [Child(Page + "ScrollView")] readonly Scroll scroll = null!;
    [Child(Page + "ScrollView/Table")] readonly Widget table = null!;
    [Child(Page + "ScrollView/Container_Empty_Friends")] readonly Widget empty = null!;
    [Child(Page + "Label_FriendCode")] readonly Label ownCode = null!;
    [Child(Page + "Button_AddFriend")] readonly Button addFriend = null!;

    string? code;
    int friends;
    /// <summary>The server has accepted a code, also if it was that of a friend. Only a longer list means a new one.</summary>
    bool isCodeAccepted;

    public Template LeagueHeader { get; set; } = null!;
    public Template PlayerContainer { get; set; } = null!;

    RankingGUI m_rankingGUI => Get<RankingGUI>();
    static ZVBaseAPIClientMNG Client => ZVBaseAPIClientMNG.Instance;

    protected override void Created() => addFriend.Tapped += ShowAddFriendPopUp;

    public void Show()
    {
        m_rankingGUI.SetRankingStatus(RankingStatus.Loading);
        CleanData();
        scroll.Active = false;
        Client.GetCurrentProfile(
            m_rankingGUI.Hearing<ProfileAPIDataMessage>(m_rankingGUI.BeginRequest(), OnCurrentProfileReceived, OnCurrentProfileError));
    }

    public void OnCurrentProfileReceived(ProfileAPIDataMessage message)
    {
        var own = message.Profile.FirstOrDefault();
        code = own?.FriendCode;
        ownCode.Text = Label.Verbatim(code);
        scroll.Active = true;
        var list = own?.Friends ?? [];
        FillData(list);
        m_rankingGUI.SetRankingStatus(RankingStatus.None);
        if (isCodeAccepted)
            ZVPopUpMNG.Instance.ShowFadeInFadeOutPopUp(list.Count > friends ? "K_AddFriend_Success" : "K_AddFriend_Known", plock: true);
        (friends, isCodeAccepted) = (list.Count, false);
    }

    public void OnCurrentProfileError(long code)
    {
        Debugger.LogError(KamunoAPI.LogTag, $"Error cargando lista de amigos: {code}");
        m_rankingGUI.ShowFailure(code);
    }

    /// <summary>Friends in a league that is not known come last, under no header.</summary>
    void FillData(List<Friend> friends)
    {
        empty.Active = friends.Count == 0;
        var leagues = RankingLeaguesMNG.Instance.OnlineLeagues ?? [];
        var groups = friends.GroupBy(friend => leagues.GetValueOrDefault(friend.RankNode.LeagueId));
        foreach (var group in groups.OrderByDescending(group => group.Key?.Index))
        {
            if (group.Key is { } league)
            {
                var header = table.Add(LeagueHeader);
                header.Find<Label>("Label_LeagueInfo").Text = Foreign.Text(league.Name);
                header.Find<Picture>("Container_League/Icon_League").Source = Foreign.Picture(league.IconName);
            }
            foreach (var friend in group) table.Add(PlayerContainer).Get<FriendRankingData>().Init(friend.RankNode);
        }
        scroll.Reset();
    }

    public void Close()
    {
        m_rankingGUI.CurrentTab = RankingTabs.None;
        m_rankingGUI.SetRankingStatus(RankingStatus.None);
    }

    public void CleanData()
    {
        empty.Active = false;
        table.ClearNow();
    }

    public void ShowAddFriendPopUp() =>
        ZVPopUpMNG.Instance.ShowInputPopUpOkAndCancel("K_AddFriendPopUp", "", "K_Ok", "K_Cancel", OnAddFriendPopUp);

    void OnAddFriendPopUp(PopUpButtons button, string typedText)
    {
        ZVPopUpMNG.Instance.DismissPopUp();
        if (button != PopUpButtons.BT_OK) return;
        if (typedText.Trim().Equals(code, StringComparison.OrdinalIgnoreCase))
        {
            ZVPopUpMNG.Instance.ShowFadeInFadeOutPopUp("K_AddFriend_Own", plock: true);
            return;
        }
        m_rankingGUI.SetRankingStatus(RankingStatus.Loading);
        var asked = m_rankingGUI.BeginRequest();
        Client.AddFriend(typedText.Trim(), KamunoAPIResponseHelper.CreateResponseHelper(
            () => { if (m_rankingGUI.IsAwaited(asked)) OnAddFriendSucess(); },
            (code, _) => { if (m_rankingGUI.IsAwaited(asked)) OnAddFriendFailure(code); }));
    }

    void OnAddFriendSucess()
    {
        isCodeAccepted = true;
        ResetGUI();
        Show();
    }

    void ResetGUI() => m_rankingGUI.SwitchTab(RankingTabs.Friends);

    void OnAddFriendFailure(long code)
    {
        var notice = code == (long)HttpErrorCodes.NO_ANSWER ? OnlineAccount.Excuse(code) : "K_AddFriend_Failure";
        ZVPopUpMNG.Instance.ShowFadeInFadeOutPopUp(notice, plock: true);
        m_rankingGUI.SetRankingStatus(RankingStatus.None);
    }
}
