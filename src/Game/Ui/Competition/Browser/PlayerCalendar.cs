namespace Game.Ui.Competition;

/// <summary>The weeks in which the player's teams play, each result coloured by how it went for him, and the next match marked.</summary>
public sealed class PlayerCalendar : Component
{
    public const string Won = "#C2E6B0FF", Lost = "#E7B0B0FF", Drawn = "#FDDEBBFF", Next = MatchRow.OwnTeam;
    /// <summary>So many rows, the season's name among them, are in view when the list is at its start.</summary>
    const int RowsAtStart = 4;
    const int NoTeam = -1;

    public Template weekRow = null!, matchRow = null!;

    [Child("ScrollView")] readonly Scroll scroll = null!;
    [Child("ScrollView/Table")] readonly Widget table = null!;
    [Child("ScrollView/Table/Label_Season")] readonly Label seasonName = null!;

    /// <summary>The week of the next match, or the last week when all are played.</summary>
    Widget? m_currentCalendarMatch;

    static Temporada Season => CompetitionManager.Instance.TemporadaActual;

    public void Fill()
    {
        var year = CompetitionManager.Instance.BaseYear + Season.AñoActual;
        seasonName.Text = $"{Texts.Get("K_Season")} {year}/{year + 1}";
        UtilsGUI.DestroyLoadedPrefabs(table);
        m_currentCalendarMatch = null;
        foreach (var week in Season.CalendarioJugador.Keys) AddWeek(week);
        scroll.Reset();
    }

    public void CenterOnNextMatch()
    {
        if (m_currentCalendarMatch.OrNone() is { Index: >= RowsAtStart } week) scroll.CenterOn(week);
        else scroll.Reset();
    }

    void AddWeek(int week)
    {
        Widget? row = null;
        var next = Season.NextFixtureOrNone;
        foreach (var (competition, match) in Season.MatchesIn(week))
        {
            row ??= table.Add(weekRow).Get<Widget>();
            var isNext = match == next;
            FillMatch(row.Find("Grid").Add(matchRow), competition, match, isNext);
            if (isNext || next is null) m_currentCalendarMatch = row;
        }
        row?.Find<Label>("Label_Fixture").Text = CompetitionTexts.Week(week);
    }

    static void FillMatch(SceneObject row, CompeticionBase competition, Encuentro match, bool isNext)
    {
        row.Find<Label>("Base_Label_Season/Label_Tla").Text = competition.Code;
        row.Find<Label>("Base_Label_Season/Label_Competition").Text = competition.CupName;
        var line = row.Find<Widget>("Competition_Row_Match");
        MatchRow.Fill(line, match, ownTeam: NoTeam);
        line.Find("Mark_Next").Active = isNext;
        if (isNext || match.EncuentroJugado)
            line.Find<Widget>("Base_Square_Fill_02").Ground = Colors.GetColor(isNext ? Next : ColorOf(match));
    }

    static string ColorOf(Encuentro played)
    {
        if (played.GolesLocal == played.GolesVisitante) return Drawn;
        return played.GolesLocal > played.GolesVisitante == played.PlayerIsLocal() ? Won : Lost;
    }
}
