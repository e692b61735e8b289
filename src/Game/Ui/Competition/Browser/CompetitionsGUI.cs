/*
 * Steers the season browser: handlers call ShowOnly to show one of five views and set the heading,
 * then let that view fill itself. From the season list the player reaches a competition's stages,
 * a stage's pages, the calendar or a past competition. Two fields decide the way back:
 * m_lastCompetitionGroupID leads from the pages to the stage list, and cameByTheList tells whether
 * to return to the season list or close. EnableGUI, OnButtonCalendarPostMatch and OpenOnStage are
 * the ways in, as they activate the panel through Open.
 */
namespace Game.Ui.Competition;

/// <summary>
/// Where the player browses his season: its competitions, their stages and tables, his calendar and the seasons before. It only looks.
/// This class leads from view to view; each view fills itself.
/// </summary>
public sealed class CompetitionsGUI : Component
{
    public enum Tab { Competitions, Fixtures, Statistics }

    const string Panel = "Panel_Competitions/";
    const float SecondsUntilCentred = 0.1f;
    /// <summary>
    /// Marks that no stage list lies behind the pages, so their back button goes to BackToSeasons.
    /// </summary>
    const int NoGroup = -1;

    [Child("Panel_Competitions")] readonly Widget panel = null!;
    [Child(Panel + "Button_Close")] readonly Button close = null!;
    [Child(Panel + "Label_Title")] readonly Label title = null!;
    [Child(Panel + "Container_Label_Competition")] readonly Widget stageHeader = null!;
    [Child(Panel + "Container_Select_Competitions")] readonly SeasonList seasons = null!;
    [Child(Panel + "Container_Select_Stage")] readonly StageList stages = null!;
    [Child(Panel + "Container_Info_Competition")] readonly StagePages pages = null!;
    [Child(Panel + "Container_Calendar")] readonly PlayerCalendar calendar = null!;
    [Child(Panel + "Container_ReviewCompetition")] readonly Widget review = null!;
    [Child(Panel + "Container_ReviewCompetition/Grid_Review")] readonly CompetitionReview reviewSheet = null!;

    /// <summary>The competition whose stages were listed last: the way back from a stage's pages.</summary>
    int m_lastCompetitionGroupID = NoGroup;
    /// <summary>False when another screen has opened this one on a single view: the way back is then out again.</summary>
    bool cameByTheList;

    protected override void Created()
    {
        close.Tapped += OnButtonClose;
        // The four views behind the season list have a Button_Back of their own, so each can lead
        // back differently.
        BackOf(stages.Object).Tapped += OnButtonStageBack;
        BackOf(pages.Object).Tapped += OnButtonCompetitionBack;
        BackOf(calendar.Object).Tapped += OnButtonCalendarBack;
        BackOf(review).Tapped += OnButtonCompetitionHistoryBack;

        static Button BackOf(SceneObject view) => view.Find<Button>("Button_Back");
    }

    /// <summary>Called when the season has changed. It only closes the screen: the long lists are built when it is next opened.</summary>
    public void Init() => OnButtonClose();

    public void EnableGUI()
    {
        Open(onTheList: true);
        ShowOnly(seasons.Object, "K_Competitions");
        FillSeasons();
    }

    public void OnButtonClose()
    {
        panel.Active = false;
        // OpenOnStage does not set this field. Without the reset, going back from a stage opened
        // that way could lead to a stage list from an earlier visit.
        m_lastCompetitionGroupID = NoGroup;
    }

    public void FillSeasons()
    {
        // Clearing comes first and the running season second, because both parts append their
        // blocks to the same table.
        seasons.Clear();
        FillCurrentSeasonCompetitions();
        FillSeasonsHistory();
    }

    public void FillCurrentSeasonCompetitions() => seasons.AddRunningSeason(this);
    public void FillSeasonsHistory() => seasons.AddPastSeasons(this);

    public void OnButtonCompetition(int competitionGroupID)
    {
        ShowOnly(stages.Object, $"K_{competitionGroupID}");
        FillCompetitionStages(competitionGroupID);
        // Kept for OnButtonCompetitionBack. A cup with one stage opens its pages straight from the
        // season list and does not pass here, so the field is still NoGroup and back leads to the
        // seasons.
        m_lastCompetitionGroupID = competitionGroupID;
    }

    public void FillCompetitionStages(int competitionGroupID) => stages.Fill(this, competitionGroupID);

    /// <summary>
    /// Counts different PhaseIDs, not competitions: visible phases of this group with PhaseIDs 1, 1
    /// and 2 give 2.
    /// </summary>
    public static int CalculateStagesCount(int competitionGroupID) => CompetitionManager.Instance.TemporadaActual.CompeticionesVisibles
        .Select(id => DataManager.Instance.Competiciones[id]).Where(phase => phase.NameID == competitionGroupID)
        .DistinctBy(phase => phase.PhaseID).Count();

    public void OnButtonStageBack()
    {
        BackToSeasons();
        m_lastCompetitionGroupID = NoGroup;
    }

    public void OnButtonStage(int competitionID)
    {
        var stage = DataManager.Instance.Competiciones[competitionID];
        ShowOnly(pages.Object, titleKey: null);
        stageHeader.Find<Label>("Label_Cup").Text = stage.CupName;
        stageHeader.Find<Label>("Label_Stage").Text = stage.StageName;
        stageHeader.Find<Label>("Label_Cup_Code").Text = stage.Code;
        pages.Open(stage);
    }

    public void OnButtonCompetitionBack()
    {
        if (m_lastCompetitionGroupID == NoGroup) BackToSeasons();
        else OnButtonCompetition(m_lastCompetitionGroupID);
    }

    public void FillPlayerCalendar() => calendar.Fill();
    public void CenterCalendarMatch() => calendar.CenterOnNextMatch();

    public void OnButtonCalendar()
    {
        ShowOnly(calendar.Object, "K_Calendar");
        FillPlayerCalendar();
        // Centring uses the week that Fill has marked, so it has to follow the filling; here it
        // comes 0.1 seconds later.
        CallAfter(SecondsUntilCentred, CenterCalendarMatch);
    }

    public void OnButtonCalendarBack() => BackToSeasons();

    /// <summary>Opens the screen on the calendar.</summary>
    public void OnButtonCalendarPostMatch()
    {
        Open(onTheList: false);
        OnButtonCalendar();
    }

    public void OpenOnStage(int competitionID)
    {
        Open(onTheList: false);
        OnButtonStage(competitionID);
    }

    public void OnButtonCompetitionHistory(int year, int competitionID)
    {
        // A year without history and a competition missing from that year both give null, and the
        // tap then leaves the current view in place.
        var past = DataManager.Instance.SeasonsHistory.GetValueOrDefault(year)?.Find(entry => entry.CompetitionID == competitionID);
        if (past is null) return;
        ShowOnly(review, "K_Competitions");
        reviewSheet.Show(past);
    }

    public void OnButtonCompetitionHistoryBack() => BackToSeasons();

    void Open(bool onTheList) => (panel.Active, cameByTheList) = (true, onTheList);

    void BackToSeasons()
    {
        // The list is shown again without being refilled: cameByTheList is true after EnableGUI,
        // which has already built the rows.
        if (cameByTheList) ShowOnly(seasons.Object, "K_Competitions");
        else OnButtonClose();
    }

    /// <param name="titleKey">None shows the stage's header in place of the title.</param>
    void ShowOnly(SceneObject view, string? titleKey)
    {
        foreach (var other in new[] { seasons.Object, stages.Object, pages.Object, calendar.Object, review }) other.Active = other == view;
        (title.Active, stageHeader.Active) = (titleKey is not null, titleKey is null);
        // Without a key the title is hidden, so its old key can stay until the next view sets one.
        if (titleKey is not null) title.Key = titleKey;
    }
}
