using static Game.Ui.Career.CareerGUI;

namespace Game.Ui.Career;

/// <summary>The career panel's three pages of records: his teams, his competitions and awards, and his figures.</summary>
public sealed class CareerPages : Component
{
    const string ContainerRowYearPrefab = "Container_Row_Year", ContainerRowYearCompetitionPrefab = "Container_Row_YearCompetition",
        ContainerRowAwardPrefab = "Container_Row_Award";

    [Child("Label_Top")] readonly Label title = null!;
    [Child("Button_Next")] readonly Button next = null!;
    [Child("Button_Prev")] readonly Button previous = null!;
    [Child("ScrollView")] readonly Scroll scroll = null!;
    [Child("ScrollView/Grid_TeamCareer")] readonly Widget teams = null!;
    [Child("ScrollView/Grid_TeamSummary")] readonly Widget summary = null!;
    [Child("ScrollView/Grid_Statistics")] readonly Widget statistics = null!;

    ProfileData m_currentProfileData;

    static DataManager World => DataManager.Instance;

    protected override void Created()
    {
        next.Tapped += OnButtonProfileNext;
        previous.Tapped += OnButtonProfilePrev;
    }

    public void OnButtonProfileNext() => Turn(1);
    public void OnButtonProfilePrev() => Turn(-1);

    void Turn(int pages)
    {
        if (Enum.IsDefined(m_currentProfileData + pages)) m_currentProfileData += pages;
        UpdateProfile();
    }

    public void UpdateProfile()
    {
        title.Key = $"K_{m_currentProfileData}";
        teams.Active = m_currentProfileData == ProfileData.TeamCareer;
        summary.Active = m_currentProfileData == ProfileData.TeamSummary;
        statistics.Active = m_currentProfileData == ProfileData.Statistics;
        if (teams.Active) FillProfileTeamCareer();
        else if (summary.Active) FillProfileTeamSummary();
        else FillProfileStats();
        (previous.Enabled, next.Enabled) = (!teams.Active, !statistics.Active);
        scroll.Reset();
    }

    void FillProfileTeamCareer()
    {
        Empty(teams, staysEmpty: World.TeamsHistoryStats.Count == 0);
        foreach (var ((year, team), figures) in World.TeamsHistoryStats)
            Write(teams.Add(ContainerRowYearPrefab), ("Year", year), ("Team", team), ("Matches", figures.Matches), ("Goals", figures.Goals),
                ("Assists", figures.Assists), ("Starman", figures.Starman));
    }

    void FillProfileTeamSummary()
    {
        Empty(summary, staysEmpty: World.SeasonsHistory.Count == 0);
        foreach (var (year, competitions) in World.SeasonsHistory)
        {
            foreach (var competition in competitions) AddCompetition(year, competition);
            foreach (var award in World.PlayerAwards.GetValueOrDefault(year) ?? []) AddAward(award);
        }
    }

    void AddCompetition(int year, CompetitionHistory entry)
    {
        var row = summary.Add(ContainerRowYearCompetitionPrefab);
        var (phase, isLeague) = (Texts.Get($"K_{entry.CompetitionPhaseInfoID}"), entry.CompetitionType == TipoCompeticion.Liga);
        Write(row, ("Year", year), ("Team", entry.TeamName), ("Competition", entry.ShownName),
            ("Position", entry.CompetitionWon ? Texts.Get("K_Champion") : isLeague ? entry.CompetitionResult : phase));
        row.Find("Container_Award_Won").Active = entry.CompetitionWon;
        row.Find<Picture>("Container_Award_Won/Award").Source = row.Find<Picture>("Award_Off").Source = entry.CompetitionSpriteName;
    }

    void AddAward(PlayerAward award)
    {
        var row = summary.Add(ContainerRowAwardPrefab);
        row.Find<Label>("Label_Competition").Key = $"K_{award}";
        row.Find<Picture>("Container_Award_Won/Award").Source = UtilsGUI.CalculateAwardSpriteName(award);
    }

    void FillProfileStats()
    {
        FillFigures("Matches", figures => figures.Matches);
        FillFigures("Goals", figures => figures.Goals);
        FillFigures("HatTricks", figures => figures.Hattricks);
        FillFigures("Passes", figures => figures.Passes);
        FillFigures("Assists", figures => figures.Assists);
        FillFigures("Starman", figures => figures.Starman);
        FillFigures("BestGoal", figures => PlayerFigures.Distance(figures.BestGoal));
        FillFigures("BestPass", figures => PlayerFigures.Distance(figures.BestPass));
        FillFigures("AverageScore", figures => PlayerFigures.Rating(figures.AverageScore));
    }

    void FillFigures(string row, Func<Statistics, object> figure) => Write(statistics.Find($"Container_Row_{row}"),
        ("Season_Num", figure(World.CurrentSeasonStats)), ("Career_Num", figure(World.ClubCareerStats)),
        ("International_Num", figure(World.NationCareerStats)));

    static void Empty(Widget grid, bool staysEmpty)
    {
        UtilsGUI.DestroyLoadedPrefabs(grid);
        grid.Find("Label_Empty").Active = staysEmpty;
    }

    static void Write(SceneObject row, params (string Label, object Value)[] cells)
    {
        foreach (var (label, value) in cells) row.Find<Label>($"Label_{label}").Text = $"{value}";
    }
}
