namespace Game.Ui.Competition;

/// <summary>
/// The scoreboard above the pages before and after a match. It shows the fixture that the match context holds when it is refreshed.
/// </summary>
public sealed class HeaderMatchGUI : Component
{
    const string NameColor = "#141F5CFF";
    const string BeforeMatch = "Panel_PreMatch/Container_HeaderPreMatch", AfterMatch = "Panel_PostMatch/Container_HeaderPostMatch";

    SceneObject? m_containerHolder;
    Label m_labelCompetition = null!, m_labelResult = null!, m_labelTeamLeft = null!, m_labelTeamRight = null!;
    Picture m_spriteTeamLeft = null!, m_spriteTeamRight = null!;
    bool m_isPreMatch;

    string m_competition = "", result = "";
    int m_idEquipoLocal, m_idEquipoVisitante;
    string m_nombreEquipoLocal = "", m_nombreEquipoVisitante = "";
    bool m_playerIsLocal;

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
        m_labelCompetition = m_containerHolder.Find<Label>("Label_Competition");
        m_labelResult = m_containerHolder.Find<Label>("Label_Result");
        m_labelTeamLeft = m_containerHolder.Find<Label>("Label_Team_Left");
        m_labelTeamRight = m_containerHolder.Find<Label>("Label_Team_Right");
        m_spriteTeamLeft = m_containerHolder.Find<Picture>("Sprite_Tshirt_Left");
        m_spriteTeamRight = m_containerHolder.Find<Picture>("Sprite_Tshirt_Right");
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
        if (m_isPreMatch) GetMatchData();
        else GetLastMatchData();
        FillData();
    }

    void GetMatchData()
    {
        ReadFixture();
        result = "VS";
    }

    void GetLastMatchData()
    {
        ReadFixture();
        result = $"{MatchINFO.Result.HomeGoals}-{MatchINFO.Result.AwayGoals}";
    }

    /// <summary>Without a kit manager the shirts stay as they were.</summary>
    void ReadFixture()
    {
        // A challenge has no competition: it must not be called by the name of the career's.
        m_competition = MatchINFO.CurrentCompetition?.NameAndCountry
            ?? ChallengeMNG.Instance.ChallengeInfoState.CurrentChallenge?.Name ?? "";
        (m_idEquipoLocal, m_nombreEquipoLocal) = (MatchINFO.HomeTeamID, MatchINFO.HomeTeamName);
        (m_idEquipoVisitante, m_nombreEquipoVisitante) = (MatchINFO.AwayTeamID, MatchINFO.AwayTeamName);
        m_playerIsLocal = MatchINFO.IsPlayerLocal;
        if (MaterialsMNG.InstanceOrNone is not { } kits) return;
        ShowFixtureShirts(m_spriteTeamLeft, m_spriteTeamRight);
        // After the match they keep the kits that were chosen for it.
        if (m_isPreMatch) kits.SetupTShirtsSprites(m_idEquipoLocal, m_idEquipoVisitante);
    }

    void FillData()
    {
        m_labelCompetition.Text = m_competition;
        m_labelResult.Text = result;
        ShowName(m_labelTeamLeft, m_nombreEquipoLocal, isOwn: m_playerIsLocal);
        ShowName(m_labelTeamRight, m_nombreEquipoVisitante, isOwn: !m_playerIsLocal);
        var power = m_containerHolder!.Find("Container_Power");
        power.Active = m_isPreMatch;
        if (!m_isPreMatch) return;
        ShowPower(power.Find("Base_Left"), m_idEquipoLocal, isOwn: m_playerIsLocal);
        ShowPower(power.Find("Base_Right"), m_idEquipoVisitante, isOwn: !m_playerIsLocal);
    }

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
        m_spriteTeamLeft.Repaint();
        m_spriteTeamRight.Repaint();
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
