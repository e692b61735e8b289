namespace Game.Ui.Shell;

/// <summary>The home page with the next match, the player's name and rating above it, and the ways from his money to the shop.</summary>
public sealed class ContainerHomeGUI : Component, ISingle
{
    const string Hud = "Panel_MainNav/Container_HUD/", Page = "Panel_MainNav/ScrollView/Table/Container_Home/";
    const string Match = Page + "Container_NextMatch";
    const float AchievementsLeaveSeconds = 0.6f, UnavailableAlpha = 0.6f, SecondsBetweenVerdicts = 30;

    /// <summary>What lies over the page.</summary>
    public enum GUILocation { ACHIEVEMENTS = 1, TRAININGLEVELS, OTHER }

    [Child(".")] readonly MainNavigationGUI mainNavigationGUI = null!;
    [Child(Hud + "Container_User/Button_User/Label_Name")] readonly Label labelName = null!;
    [Child(Hud + "Container_Elo/Label_Elo_Value")] readonly Label labelHUDElo = null!;
    [Child(Hud + "Container_Coin/Button_Add")] readonly Button coins = null!;
    [Child(Hud + "Container_Gem/Button_Add")] readonly Button gems = null!;
    [Child(Match)] readonly NextMatchCard nextMatch = null!;
    [Child(Match + "/Container_Message")] readonly SceneObject containerMessage = null!;
    [Child(Match + "/Button_Play")] readonly CallUpButton callUp = null!;
    [Child(Match + "/Button_Play/Base_Vurudu_State")] readonly Button state = null!;
    [Child(Match + "/Button_TeamInfo")] readonly Button teamInfo = null!;
    [Child(Match + "/Panel_Info_Teams")] readonly TeamSkillsPanel m_containerTeamInfo = null!;
    [Child(Page + "Container_OnlineLeague/Button_PlayOnline")] readonly Button m_playOnlineButton = null!;
    [Child(Page + "Container_OnlineLeague/Button_Ranking")] readonly Button ranking = null!;

    bool movingToShop;

    public GUILocation currentLocation { get; set; } = GUILocation.OTHER;
    /// <summary>Why the player is picked or not: 0 top form, 1 poor form, 2 the coach, 3 low energy.</summary>
    public int CaseSwitch => (int)callUp.Reason;

    static PlayerMNG Player => PlayerMNG.Instance;
    static Menu_Production_LS Hub => Menu_Production_LS.Instance;
    static Temporada? RunningSeason =>
        CompetitionManager.Instance.TemporadaOrNone is { TemporadaJugadorFinalizada: false } season ? season : null;

    protected override void Created()
    {
        coins.Tapped += OnCoinsButtonClicked;
        gems.Tapped += OnGemsButtonClicked;
        state.Tapped += OnClickState;
        teamInfo.Tapped += OnButtonTeamInfo;
        m_playOnlineButton.Tapped += OnPlayOnline;
        ranking.Tapped += () => GoOnline(RankingGUI.Instance.OnClickRanking);
        // He may have gone away to start a server.
        Window.Activated += ShowWhetherOnline;
        FollowData();
        CallEvery(SecondsBetweenVerdicts, () => { if (Object.ActiveInHierarchy) Verdict.CatchUp(); }, first: SecondsBetweenVerdicts);
    }

    public void FollowData()
    {
        mainNavigationGUI.OnEnabledCallback += OnMainNavigationEnabled;
        ZVGameManager.Instance.OnMenuUnloadCallback += UnSubscribeFromOnEnergyData;
        Player.OnEnergyDataUpdatedCallback += OnEnergyDataUpdated;
        Player.OnPlayerDataUpdatedCallback += OnPlayerDataUpdated;
        RelacionesMNG.Instance.OnAnyRelationUpdated += OnEnergyDataUpdated;
        InventoryManager.Instance.OnEquipmentChangedCallback += UpdateOwnedItems;
    }

    /// <summary>The match begins: the energy that it costs must not change the call-up any more.</summary>
    public void UnSubscribeFromOnEnergyData()
    {
        mainNavigationGUI.OnEnabledCallback -= OnMainNavigationEnabled;
        ZVGameManager.Instance.OnMenuUnloadCallback -= UnSubscribeFromOnEnergyData;
        Player.OnEnergyDataUpdatedCallback -= OnEnergyDataUpdated;
        Player.OnPlayerDataUpdatedCallback -= OnPlayerDataUpdated;
        RelacionesMNG.Instance.OnAnyRelationUpdated -= OnEnergyDataUpdated;
        InventoryManager.Instance.OnEquipmentChangedCallback -= UpdateOwnedItems;
    }

    /// <summary>When the player's season is over, the page keeps what it showed.</summary>
    public void OnMainNavigationEnabled()
    {
        ShowWhetherOnline();
        Verdict.CatchUp();
        if (RunningSeason is { } season && season.GetSiguienteEncuentroJugador() is { } fixture)
            nextMatch.Show(fixture, season.GetSiguienteCompeticionJugador()!);
        UpdateOwnedItems();
        OnEnergyDataUpdated();
        Player.FetchEnergyStatus();
        OnPlayerDataUpdated();
    }

    /// <summary>Compares the player with his next rival anew.</summary>
    public void UpdateOwnedItems()
    {
        if (RunningSeason is null) return;
        CheckStrongerRival();
        nextMatch.ShowStars();
        m_containerTeamInfo.FillTeamsSkillsAndStars(nextMatch.PlayerIsLocal);
    }

    void CheckStrongerRival() => containerMessage.Active =
        SkillsMNG.Instance.IsOutclassedBy(MatchINFO.RivalELOSkills) && !TutorialManager.Instance.PlayingTutorial;

    public void OnPlayerDataUpdated()
    {
        UpdateHUDName();
        UpdateHUDElo();
    }

    public void UpdateHUDName() => labelName.Text = Player.getName();
    public void UpdateHUDElo() => labelHUDElo.Text = $"{Player.Elo}";

    /// <summary>Shows whether the coach picks the player, here and before the match.</summary>
    public void OnEnergyDataUpdated()
    {
        var status = Player.CheckStatusConvocado();
        callUp.Show(status);
        var preMatch = Hub.PreMatchClasificationGUI;
        PreMatchMapGUI.ChangeBaseColorReferences(
            preMatch.Find("Panel_PreMatch/Container_Pre_Clasification/Button_Continue"),
            status == CallUp.Starter, status == CallUp.Substitute, status == CallUp.Out);
        preMatch.ReferenciasEstoyConvocado();
    }

    public void OnClickState() => ZVPopUpMNG.Instance.ShowFadeInFadeOutPopUp($"K_{callUp.Reason}_Popup", plock: true);
    public void OnButtonTeamInfo() => m_containerTeamInfo.ShowTeamSkills();
    public void OnCoinsButtonClicked() => CenterOnShop(centerOnCoins: true);
    public void OnGemsButtonClicked() => CenterOnShop(centerOnCoins: false);

    public void OnPlayOnline()
    {
        if (!OnlineMatchMNGv2.OnLineMatchInProgress) GoOnline(mainNavigationGUI.StartOnlineMatch);
    }

    /// <summary>Who knows no server is told what it takes.</summary>
    void GoOnline(Action open)
    {
        ShowWhetherOnline();
        if (ZVBaseAPIClientMNG.Instance.Server is null) ZVPopUpMNG.Instance.ShowNotice("K_NeedsGameServer", null);
        else open();
    }

    /// <summary>Without a game server the keys that need one are grey.</summary>
    void ShowWhetherOnline()
    {
        var isKnown = ZVBaseAPIClientMNG.Instance.FindServer();
        foreach (var key in new[] { m_playOnlineButton, ranking }) (key.Saturation, key.Alpha) = isKnown ? (1, 1) : (0, UnavailableAlpha);
    }

    void CenterOnShop(bool centerOnCoins)
    {
        if (movingToShop) return;
        movingToShop = true;
        var inAchievements = currentLocation == GUILocation.ACHIEVEMENTS;
        CallAfter(inAchievements ? AchievementsLeaveSeconds : 0, () => DelayedShowShop(centerOnCoins));
        if (inAchievements) Hub.AchievementsGUI.OnExitClick();
        else if (currentLocation == GUILocation.OTHER && !Object.ActiveInHierarchy) Hub.PreMatchClasificationGUI.OnButtonBack();
    }

    void DelayedShowShop(bool centerOnCoins)
    {
        movingToShop = false;
        // Leaving the achievements may have begun a lesson, and what it points at is on Home.
        if (TutorialManager.Instance.IsLeading) return;
        mainNavigationGUI.LeadToShop();
        mainNavigationGUI.GetShopGUI().SetCoinsTabSelected();
        if (centerOnCoins) mainNavigationGUI.GetShopGUI().CenterOnCoins();
    }
}
