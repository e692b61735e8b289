using Game.Online.Records;
using static Game.Online.KamunoAPIResponseHelper;

namespace Game.Online;

/// <summary>The online ranking of one league, and the frame around the friends' tab. It opens when its first table has arrived.</summary>
public sealed class RankingGUI : Component, ISingle
{
    public enum RankingStatus { Loading, Disconnected, Banned, Maintenance, None }

    const string Panel = "Panel_Ranking/", Players = Panel + "Data_Players/";
    const int RowsAskedFor = 50, TopPlaces = 3;
    /// <summary>PatienceSeconds is real time, GuideSeconds is game time.</summary>
    const float PatienceSeconds = 20, GuideSeconds = 25;

    [Child("Panel_Ranking")] readonly Widget panel = null!;
    [Child(Panel + "Button_Close")] readonly Button close = null!;
    [Child(Panel + "Tab_Players")] readonly Button playersTab = null!;
    [Child(Panel + "Tab_Friend")] readonly Button friendsTab = null!;
    [Child(Panel + "Container_Loading_Small")] readonly Widget loading = null!;
    [Child(Panel + "Container_ConnectionLost")] readonly Widget connectionLost = null!;
    [Child(Panel + "Container_Maintenance")] readonly Widget maintenance = null!;
    [Child(Players + "ScrollView")] readonly Scroll scroll = null!;
    [Child(Players + "ScrollView/Table")] readonly Widget table = null!;
    [Child(Players + "ScrollView/Container_Empty_Ranking")] readonly Widget empty = null!;
    [Child(Players + "Container_Ranking_Header_Leagues/Container_CollectPrize")] readonly Widget collectPrize = null!;

    LeagueTabs leagueTabs = null!;
    WonPrizes wonPrizes = null!;
    League? m_selectedLeague;
    RankingAPIDataMessage? m_rankingData;
    bool m_rankGot, m_myRankGot;
    /// <summary>Counts what was asked for, so that the answer to an earlier tap is not shown under a later one.</summary>
    int request;

    public RankingTabs CurrentTab { get; set; }
    public RankingStatus Status { get; private set; } = RankingStatus.None;

    static RankingLeaguesMNG Leagues => RankingLeaguesMNG.Instance;
    List<LeagueReward> Prizes => Leagues.OnlineLeagueRewards?.GetValueOrDefault(m_selectedLeague?.Id ?? "") ?? [];

    protected override void Created()
    {
        leagueTabs = new(this, Find(Panel + "Data_Players"));
        wonPrizes = new(collectPrize);
        close.Tapped += OnClickClose;
        playersTab.Tapped += OnClickTabPlayers;
        friendsTab.Tapped += OnClickTabFriends;
    }

    public void OnClickRanking()
    {
        LoadingScreen.ShowLS();
        var asked = BeginRequest();
        // The table must hold the points of a result that the server lacked.
        OnlineAccount.Connect(leagueId => UnsentResult.Send(() => Leagues.GetLeagues(() => Leagues.GetLeagueRewards(() =>
        {
            if (asked != request) return;
            SwitchTab(RankingTabs.Players);
            leagueTabs.FillLeagueTabs(OnClickLeague);
            OnClickLeague(leagueId);
            wonPrizes.Ask();
        })), OnFailure), OnFailure);

        void OnFailure(long code, string text)
        {
            if (asked == request) ShowFailure(code);
        }
    }

    public void OnClickTabPlayers()
    {
        SwitchTab(RankingTabs.Players);
        OnClickLeague(m_selectedLeague?.Id ?? "");
    }

    public void OnClickTabFriends()
    {
        SwitchTab(RankingTabs.Friends);
        Get<FriendsGUI>().Show();
    }

    public void OnClickLeague(string leagueId)
    {
        SetLeagueSelected(leagueId);
        CleanData();
        SetRankingStatus(RankingStatus.Loading);
        var asked = BeginRequest();
        m_rankGot = m_myRankGot = false;
        var client = ZVBaseAPIClientMNG.Instance;
        client.GetRankingOnline(RowsAskedFor, leagueId, Hearing<RankingAPIDataMessage>(asked, OnRankingSuccess, OnRankingError));
        client.GetMyRankingOnline(Hearing<MyRankingAPIDataMessage>(asked, OnMyRankingSuccess, OnMyRankingError));
        Run(WaitForData(waitForRanking: true, waitForMyRanking: true));
    }

    /// <summary>Numbers a new request, so that answers to earlier ones are ignored. Without an answer in time it counts as lost.</summary>
    public int BeginRequest()
    {
        ForgetRequest();
        Run(GiveUpInTime());
        return request;
    }

    void ForgetRequest()
    {
        request++;
        StopRoutines(nameof(WaitForData));
        StopRoutines(nameof(GiveUpInTime));
    }

    IEnumerator<Wait> GiveUpInTime()
    {
        yield return Wait.RealSeconds(PatienceSeconds);
        ShowFailure((long)HttpErrorCodes.NO_ANSWER);
    }

    public KamunoAPIResponseHelper Hearing<T>(int asked, Action<T> onSuccess, Action<long> onError) where T : KamunoAPIBaseMessage =>
        CreateResponseHelper<T>(
            answer => { if (IsAwaited(asked)) onSuccess(answer); },
            (code, _) => { if (IsAwaited(asked)) onError(code); });

    public bool IsAwaited(int asked) => !IsDestroyed && asked == request;

    public void OnRankingSuccess(RankingAPIDataMessage answer) => (m_rankGot, m_rankingData) = (true, answer);

    public void OnRankingError(long code)
    {
        (m_rankGot, m_rankingData) = (true, null);
        ShowFailure(code);
    }

    /// <summary>The own row is marked in the table; the header shows nothing of it.</summary>
    public void OnMyRankingSuccess(MyRankingAPIDataMessage answer) => m_myRankGot = true;

    public void OnMyRankingError(long code)
    {
        m_myRankGot = true;
        if (StatusOf(code) != RankingStatus.Disconnected) ShowFailure(code);
    }

    static RankingStatus StatusOf(long code) => (HttpErrorCodes)code switch
    {
        HttpErrorCodes.USER_PROFILE_BANNED => RankingStatus.Banned,
        HttpErrorCodes.RANKING_OFFLINE_DISABLED => RankingStatus.Maintenance,
        _ => RankingStatus.Disconnected,
    };

    /// <summary>Shows the overlay that fits the code, or a notice if the panel has not opened yet.</summary>
    public void ShowFailure(long code)
    {
        ForgetRequest();
        SetRankingStatus(StatusOf(code));
        if (panel.Active) return;
        LoadingScreen.HideLS();
        ZVPopUpMNG.Instance.ShowNotice(Status == RankingStatus.Maintenance ? "K_Maintenance" : OnlineAccount.Excuse(code), null);
    }

    public IEnumerator<Wait> WaitForData(bool waitForRanking, bool waitForMyRanking)
    {
        while ((waitForRanking && !m_rankGot) || (waitForMyRanking && !m_myRankGot)) yield return Wait.NextFrame;
        m_rankGot = m_myRankGot = false;
        if (waitForRanking && m_rankingData is not null) FillRankingData(m_rankingData);
    }

    public void SetRankingStatus(RankingStatus status)
    {
        Status = status;
        if (status != RankingStatus.Loading) StopRoutines(nameof(GiveUpInTime));
        loading.Active = status == RankingStatus.Loading;
        maintenance.Active = status == RankingStatus.Maintenance;
        connectionLost.Active = status is RankingStatus.Disconnected or RankingStatus.Banned;
        connectionLost.Find<Label>("Label").Key = status == RankingStatus.Banned ? "K_Banned" : "K_Disconnected";
        // A notice takes the place of the page.
        var shown = maintenance.Active || connectionLost.Active ? RankingTabs.None : CurrentTab;
        Find(Panel + "Data_Players").Active = shown == RankingTabs.Players;
        Find(Panel + "Data_Friends").Active = shown == RankingTabs.Friends;
    }

    public void OnClickClose()
    {
        ForgetRequest();
        CurrentTab = RankingTabs.None;
        SetRankingStatus(RankingStatus.None);
        empty.Active = panel.Active = false;
    }

    public void SwitchTab(RankingTabs tab)
    {
        var isFriends = tab == RankingTabs.Friends;
        CurrentTab = isFriends ? tab : RankingTabs.Players;
        foreach (var name in new[] { "Data_Players", "Tab_Players/Tab_On_Players", "Tab_Friend/Tab_Off_Friends" })
            panel.Find(name).Active = !isFriends;
        foreach (var name in new[] { "Data_Friends", "Tab_Players/Tab_Off_Players", "Tab_Friend/Tab_On_Friends" })
            panel.Find(name).Active = isFriends;
    }

    public void SetLeagueSelected(string leagueId)
    {
        m_selectedLeague = Leagues.OnlineLeagues?.GetValueOrDefault(leagueId);
        empty.Active = false;
        leagueTabs.Select(m_selectedLeague, Prizes);
    }

    public void FillRankingData(RankingAPIDataMessage answer)
    {
        empty.Active = answer.Rank.Count == 0;
        if (!empty.Active) AddRows(answer.Rank);
        SetRankingStatus(RankingStatus.None);
        LoadingScreen.HideLS();
        panel.Active = true;
        scroll.Reset();
        ShowGuideOnce();
    }

    void AddRows(List<RankNode> entries)
    {
        if (Prizes.Count > 0) AddPrizes("RankingHeaderTop3", TopPlaces, Prizes);
        var coming = new Queue<LeagueReward>(Prizes.Skip(TopPlaces));
        foreach (var (index, entry) in entries.Index())
        {
            var position = index + 1;
            if (coming.TryPeek(out var prize) && prize.FromPosition == position) AddPrizes("RankingHeaderReward", 1, [coming.Dequeue()]);
            table.Add(position <= TopPlaces ? $"Ranking{position}" : "Ranking").Get<PlayerRankingData>()
                .Init(entry with { Position = position });
        }
    }

    void AddPrizes(string template, int places, List<LeagueReward> prizes)
    {
        var header = table.Add(template);
        for (var place = 1; place <= places; place++)
        {
            var prize = header.Find($"Container_Rewards_0{place}");
            prize.Active = place <= prizes.Count;
            if (prize.Active) prize.Find<Label>("Label_Prize").Text = $"{prizes[place - 1].Quantity}";
        }
    }

    void ShowGuideOnce()
    {
        if (Settings.Get(PlayerPrefKeys.TUTORIAL_RANKING, 0) == 1) return;
        var tutorial = TutorialManager.Instance;
        tutorial.ShowTutoGirl(TutorialManager.TUTOGIRL_RIGHT, TutorialManager.TUTOTEXT_TOP, Texts.Get("K_Tutorial_Ranking"), 0, dark: true);
        Run(tutorial.HideTutoGirlOnTap(null, false, 0, GuideSeconds));
        Settings.Set(PlayerPrefKeys.TUTORIAL_RANKING, 1);
        Settings.Save();
    }

    public void CleanData() => table.ClearNow();

    public static void ShowRanking() => Debugger.Log("TMP", "RankingGUI: ShowRanking");

    public void ShowRankingPrizes() => leagueTabs.ShowRankingPrizes();

    public void ActivarPremioDeRanking() => wonPrizes.Offer();
    public void DesactivarPremioDeRanking() => wonPrizes.Withdraw();
    public void OnClickCollectPrize() => wonPrizes.Collect();
}
