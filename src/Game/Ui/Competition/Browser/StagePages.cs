/*
 * Runs the pages of one stage: standings, fixtures and statistics. Open stores the stage, fills
 * the pages and chooses the group and the matchday or round to begin with, so it has to run before
 * the button handlers. These step from the stored position through ShowMatchday, ShowRound or
 * ShowGroup, which store the new position, refill the page and set the arrows again. The steps do
 * no range check of their own; they count on arrows being disabled at the ends.
 */
using static Game.Ui.Competition.CompetitionsGUI;

namespace Game.Ui.Competition;

/// <summary>The three pages of a stage with their tabs, and the buttons that turn to other matchdays, rounds and groups.</summary>
public sealed class StagePages : Component
{
    const string TabColor = "#3756FFFF";

    [Child("Data_Competitions")] readonly CompetitionsDataGUI standings = null!;
    [Child("Data_Competitions/Container_Group_Header/Button_Prev")] readonly Button previousGroup = null!;
    [Child("Data_Competitions/Container_Group_Header/Button_Next")] readonly Button nextGroup = null!;
    [Child("Data_Fixtures")] readonly CompetitionsFixturesGUI fixtures = null!;
    [Child("Data_Fixtures/Button_Top_Prev")] readonly Button previousFixture = null!;
    [Child("Data_Fixtures/Button_Top_Next")] readonly Button nextFixture = null!;
    [Child("Data_Statistics")] readonly CompetitionStatisticsGUI statistics = null!;
    [Child("Tab_Competitions")] readonly Button standingsTab = null!;
    [Child("Tab_Fixtures")] readonly Button fixturesTab = null!;
    [Child("Tab_Statistics")] readonly Button statisticsTab = null!;

    CompeticionBase m_currentCompetition = null!;
    /// <summary>What the pages show: the matchday, from 1, or the knock-out round by its id; and the group, from 0.</summary>
    int m_currentFixture, m_currentPhaseFixtures, m_currentGroup;

    /// <summary>
    /// Gives null for an unknown id and also for a competition that is no knock-out, so a
    /// neighbouring group phase counts as no round.
    /// </summary>
    static FaseEliminatoria? RoundOrNone(int id) => DataManager.Instance.Competiciones.GetValueOrDefault(id) as FaseEliminatoria;

    protected override void Created()
    {
        standingsTab.Tapped += OnButtonCompetitionsTab;
        fixturesTab.Tapped += OnButtonFixturesTab;
        statisticsTab.Tapped += OnButtonStatisticsTab;
        previousFixture.Tapped += OnButtonPrevFixture;
        nextFixture.Tapped += OnButtonNextFixture;
        previousGroup.Tapped += OnButtonPrevGroup;
        nextGroup.Tapped += OnButtonNextGroup;
    }

    public void Open(CompeticionBase stage)
    {
        m_currentCompetition = stage;
        SetActiveTab(Tab.Competitions);
        standings.ShowStage(stage, needsPreviousFixture: true);
        if (stage is FaseGrupos groups)
        {
            // A negative search result becomes 0, which selects the first group.
            m_currentGroup = Math.Max(0, groups.BuscarGrupoDeEquipo(groups.PlayersTeam));
            SetUpGroupButtons(m_currentGroup, groups.NumeroGrupos);
        }
        if (stage is FaseEliminatoria) ShowRound(stage.ID);
        else ShowMatchday(stage.JornadaActual);

        // A league is judged by the stage itself, a cup by its whole group. The statistics of a
        // cup thus stay open on a stage in which his team does not play.
        var takesPart = stage.IsLiga()
            ? stage.IsOfPlayer
            : CompetitionManager.Instance.TemporadaActual.CompetitionGroups[stage.NameID].PlayerParticipates();
        EnableStatisticsTab(takesPart);
        if (takesPart) statistics.FillStatistics(stage);
    }

    public void OnButtonCompetitionsTab() => SetActiveTab(Tab.Competitions);
    public void OnButtonFixturesTab() => SetActiveTab(Tab.Fixtures);
    public void OnButtonStatisticsTab() => SetActiveTab(Tab.Statistics);

    public void SetActiveTab(Tab tab)
    {
        // The enum's member names are handed to TabbedPages as page names, so renaming a member
        // changes what is asked for. A value outside the enum changes nothing.
        if (Enum.IsDefined(tab)) TabbedPages.Show(Object, Enum.GetNames<Tab>(), $"{tab}");
    }

    public void EnableStatisticsTab(bool enable)
    {
        statisticsTab.Enabled = statisticsTab.Find("Tab_Off_Statistics/Label").Active = enable;
        statisticsTab.Find<Widget>("Tab_Off_Statistics/Base_Tab").Ground = Colors.GetColor(TabColor);
    }

    public void OnButtonPrevFixture()
    {
        // Steps from the round on show, since m_currentCompetition remains the stage that was
        // opened. The neighbour exists because SetUpFixtureButtons enables this arrow for a
        // started knock-out round and disables it otherwise.
        if (m_currentCompetition is FaseEliminatoria) ShowRound(RoundOrNone(m_currentPhaseFixtures)!.GetPreviousPhase());
        else ShowMatchday(m_currentFixture - 1);
    }

    public void OnButtonNextFixture()
    {
        if (m_currentCompetition is FaseEliminatoria) ShowRound(RoundOrNone(m_currentPhaseFixtures)!.GetNextPhase());
        else ShowMatchday(m_currentFixture + 1);
    }

    public void OnButtonPrevGroup() => ShowGroup(m_currentGroup - 1);
    public void OnButtonNextGroup() => ShowGroup(m_currentGroup + 1);

    /// <summary>
    /// Matchdays count from 1 and SetUp from 0: matchday 1 of 38 becomes index 0, which disables
    /// previous and enables next.
    /// </summary>
    public void SetUpFixtureButtons(int fixture, int totalFixtures) => SetUp(previousFixture, nextFixture, fixture - 1, totalFixtures);
    public void SetUpGroupButtons(int group, int totalGroups) => SetUp(previousGroup, nextGroup, group, totalGroups);

    /// <summary>A round that has not started cannot be turned to.</summary>
    public void SetUpFixtureButtons(int phaseID)
    {
        var round = RoundOrNone(phaseID)!;
        previousFixture.Enabled = RoundOrNone(round.GetPreviousPhase()) is { CompeticionComenzada: true };
        nextFixture.Enabled = RoundOrNone(round.GetNextPhase()) is { CompeticionComenzada: true };
    }

    static void SetUp(Button previous, Button next, int index, int count)
    {
        // With one entry or none, both arrows are off. With more, an index out of range leaves
        // them as they were, as matchday 0 does with index -1.
        if (count <= 1) previous.Enabled = next.Enabled = false;
        else if (index >= 0 && index < count) (previous.Enabled, next.Enabled) = (index > 0, index < count - 1);
    }

    void ShowMatchday(int matchday)
    {
        m_currentFixture = matchday;
        if (m_currentCompetition is Liga league) fixtures.FillLeagueFixtures(league, matchday);
        else fixtures.FillGroupFixtures((FaseGrupos)m_currentCompetition, matchday);
        SetUpFixtureButtons(matchday, m_currentCompetition.JornadasTotales);
    }

    void ShowRound(int phaseID)
    {
        // Stored as the point from which the next step starts, and kept apart from the opened
        // stage.
        m_currentPhaseFixtures = phaseID;
        fixtures.FillQualifying(RoundOrNone(phaseID)!);
        SetUpFixtureButtons(phaseID);
    }

    void ShowGroup(int group)
    {
        // The group arrows make sense for a group phase alone; the cast fails for another kind of
        // stage.
        var groups = (FaseGrupos)m_currentCompetition;
        m_currentGroup = group;
        standings.FillGroupPhaseData(groups, group, needsPreviousFixture: true);
        SetUpGroupButtons(group, groups.NumeroGrupos);
    }
}
