namespace Game.Ui.Competition;

/// <summary>Sums up the competition that has just ended. After the season's last one it leads to the awards.</summary>
public sealed class ReviewCompetitionGUI : Component
{
    const string Page = "Panel_EndCompeSeason/Container_ReviewCompetition";

    [Child(Page)] readonly Widget page = null!;
    [Child(Page + "/Grid_Review")] readonly CompetitionReview sheet = null!;
    [Child(Page + "/Button_Continue")] readonly Button goOn = null!;
    [Child(Page + "/Button_Competition")] readonly Button toCompetition = null!;

    int m_competitionID;

    static Menu_Production_LS Hub => Menu_Production_LS.Instance;

    protected override void Created()
    {
        goOn.Tapped += OnButtonContinue;
        toCompetition.Tapped += OnButtonCompetition;
    }

    public void Show(int ID)
    {
        m_competitionID = ID;
        FillData();
        page.Active = true;
    }

    public void FillData() => sheet.Show(DataManager.Instance.Competiciones[m_competitionID]);

    public void OnButtonContinue()
    {
        page.Active = false;
        ProgressionMNG.Instance.NoteEndAsSeen();
        if (ProgressionMNG.Instance.IsEndSeason) Hub.ShowSeasonAwards();
        else Hub.ShowMainNavPanel();
    }

    public void OnButtonCompetition() => Hub.ScreenOf<CompetitionsGUI>().OpenOnStage(m_competitionID);
}
