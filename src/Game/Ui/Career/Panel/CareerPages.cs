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
        SetUpProfileButtons();
        scroll.Reset();
    }

    void SetUpProfileButtons() => (previous.Enabled, next.Enabled) = (!teams.Active, !statistics.Active);

    void FillProfileTeamCareer()
    {
        Empty(teams, staysEmpty: World.TeamsHistoryStats.Count == 0);
        // The history keeps his country under its English name, which is translated here.
        var nation = World.Equipos[PlayerMNG.Instance.NacionID];
        foreach (var ((year, team), figures) in World.TeamsHistoryStats)
            Write(teams.Add(ContainerRowYearPrefab), ("Year", year), ("Team", team == nation.Nombre ? nation.ShownName : team),
                ("Matches", figures.Matches), ("Goals", figures.Goals), ("Assists", figures.Assists), ("Starman", figures.Starman));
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
        Write(row, ("Year", year), ("Team", entry.ShownTeam), ("Competition", entry.ShownName), ("Position", entry.ShownResult));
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
        FillColumn("Season_Num", World.CurrentSeasonStats);
        FillColumn("Career_Num", World.ClubCareerStats);
        FillColumn("International_Num", World.NationCareerStats);
    }

    void FillColumn(string column, Statistics figures)
    {
        foreach (var (row, text) in PlayerFigures.RowsOf(figures)) Write(statistics.Find($"Container_Row_{row}"), (column, text));
    }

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
