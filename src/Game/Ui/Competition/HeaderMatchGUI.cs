namespace Game.Ui.Competition;

/// <summary>
/// The scoreboard above the pages before and after a match. It shows the fixture that the match context holds when it is refreshed.
/// </summary>
public sealed class HeaderMatchGUI : Component
{
    const string NameColor = "#141F5CFF";
    const string BeforeMatch = "Panel_PreMatch/Container_HeaderPreMatch", AfterMatch = "Panel_PostMatch/Container_HeaderPostMatch";

    sealed class Board
    {
        [Child("Label_Competition")] public readonly Label Competition = null!;
        [Child("Label_Result")] public readonly Label Result = null!;
        [Child("Label_Team_Left")] public readonly Label HomeName = null!;
        [Child("Label_Team_Right")] public readonly Label AwayName = null!;
        [Child("Sprite_Tshirt_Left")] public readonly Picture HomeShirt = null!;
        [Child("Sprite_Tshirt_Right")] public readonly Picture AwayShirt = null!;
        [Child("Container_Power")] public readonly Widget Power = null!;
    }

    readonly Board board = new();
    SceneObject? m_containerHolder;
    bool m_isPreMatch;

    protected override void Started()
    {
        GrabReferences();
        Subscribe();
    }

    protected override void Disabled()
    {
        if (MaterialsMNG.InstanceOrNone is { } kits) kits.OnChangeEquipacionCallback -= ResetTshirtSprite;
    }

    public void GrabReferences()
    {
        if (m_containerHolder is not null) return;
        m_isPreMatch = Object.Name == "PreMatchGUI";
        m_containerHolder = Object.Find(m_isPreMatch ? BeforeMatch : AfterMatch);
        m_containerHolder.Bind(board);
        if (!m_isPreMatch) Object.Find<Button>("Panel_PostMatch/Container_Post_Clasification/Button_Calendar").Tapped += OnButtonCalendar;
    }

    public void Subscribe()
    {
        if (m_isPreMatch) MaterialsMNG.InstanceOrNone?.OnChangeEquipacionCallback.Set(ResetTshirtSprite);
    }

    public void ShowHeader(bool show)
    {
        GrabReferences();
        m_containerHolder!.Active = show;
    }

    public void UpdateDataHeader()
    {
        GrabReferences();
        FillData();
        board.Power.Active = m_isPreMatch;
        if (m_isPreMatch) GetMatchData();
        else GetLastMatchData();
    }

    /// <summary>What is the same before and after the match: the competition and the two teams.</summary>
    void FillData()
    {
        // A challenge has no competition: it must not be called by the name of the career's.
        board.Competition.Text =
            MatchINFO.CurrentCompetition?.NameAndCode ?? ChallengeMNG.Instance.ChallengeInfoState.CurrentChallenge?.Name ?? " ";
        ShowName(board.HomeName, MatchINFO.HomeTeamName, isOwn: MatchINFO.IsPlayerLocal);
        ShowName(board.AwayName, MatchINFO.AwayTeamName, isOwn: !MatchINFO.IsPlayerLocal);
        ShowFixtureShirts(board.HomeShirt, board.AwayShirt);
        MaterialsMNG.Instance.SetupTShirtsSprites(MatchINFO.HomeTeamID, MatchINFO.AwayTeamID);
    }

    void GetMatchData()
    {
        board.Result.Text = "VS";
        ShowPower(board.Power.Find("Base_Left"), MatchINFO.HomeTeamID, isOwn: MatchINFO.IsPlayerLocal);
        ShowPower(board.Power.Find("Base_Right"), MatchINFO.AwayTeamID, isOwn: !MatchINFO.IsPlayerLocal);
    }

    void GetLastMatchData() => board.Result.Text = $"{MatchINFO.Result.HomeGoals}-{MatchINFO.Result.AwayGoals}";

    /// <summary>The shirts share the kit manager's materials, and so its colours.</summary>
    public static void ShowFixtureShirts(Picture home, Picture away)
    {
        var kits = MaterialsMNG.Instance;
        home.Material = kits.matTShirtSpriteHome;
        away.Material = kits.matTShirtSpriteAway;
        home.Source = kits.GetSpriteTShirt(Fallbacks.TeamOrPlaceholder(MatchINFO.HomeTeamID).TipoEquipacion);
        away.Source = kits.GetSpriteTShirt(Fallbacks.TeamOrPlaceholder(MatchINFO.AwayTeamID).TipoEquipacion);
    }

    public void ResetTshirtSprite()
    {
        board.HomeShirt.Repaint();
        board.AwayShirt.Repaint();
    }

    public void OnButtonCalendar() => Menu_Production_LS.Instance.ScreenOf<CompetitionsGUI>().OnButtonCalendarPostMatch();

    static void ShowName(Label label, string name, bool isOwn)
    {
        label.Text = name;
        label.FontName = isOwn ? "team-own" : "team";
        label.Tint = Colors.GetColor(NameColor);
    }

    static void ShowPower(SceneObject side, int teamID, bool isOwn)
    {
        side.Find<Label>("Elo_Info/Label_Elo_Value").Text = $"{(isOwn ? PlayerMNG.Instance.Elo : DifficultyMNG.Instance.GetRivalELO())}";
        StarRow.Show(side.Find("Star_Team"), teamID);
    }
}
