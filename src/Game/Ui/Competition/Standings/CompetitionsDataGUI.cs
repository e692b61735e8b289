namespace Game.Ui.Competition;

/// <summary>The standings of one stage: a league's table, a group's table or the ties of a knock-out round. It only shows.</summary>
public sealed class CompetitionsDataGUI : Component
{
    /// <summary>A list of no more lines than this leaves room for the competition's trophy.</summary>
    const int MostLinesOverTrophy = 4;

    public Template teamRow = null!, matchRow = null!, twoLegsRow = null!;

    [Child("Label_Top_01")] readonly Label title = null!;
    [Child("Container_Group_Header")] readonly Widget groupHeader = null!;
    [Child("Container_Group_Header/Label_Top_02")] readonly Label groupTitle = null!;
    [Child("Header")] readonly Widget columnNames = null!;
    [Child("ScrollView")] readonly Scroll scroll = null!;
    [Child("ScrollView/Data_Format_League/Grid")] readonly Widget leagueRows = null!;
    [Child("ScrollView/Data_Format_Group/Grid")] readonly Widget groupRows = null!;
    [Child("ScrollView/Data_Format_Qualifying/Grid")] readonly Widget singleTies = null!;
    [Child("ScrollView/Data_Format_FirstSecond/Grid")] readonly Widget twoLeggedTies = null!;
    [Child("Container_Trophy")] readonly Widget trophy = null!;

    /// <summary>Shows a stage as it concerns the player: of a group phase his own group, or the first when he is in none.</summary>
    public void ShowStage(CompeticionBase competition, bool needsPreviousFixture)
    {
        ShowFormatOf(competition);
        if (competition is Liga league) FillLeagueData(league, needsPreviousFixture);
        else if (competition is FaseGrupos groups)
            FillGroupPhaseData(groups, Math.Max(0, groups.BuscarGrupoDeEquipo(groups.PlayersTeam)), needsPreviousFixture);
        else FillQualifying((FaseEliminatoria)competition);
        ShowTrophyUnderShortList(competition);
    }

    void ShowTrophyUnderShortList(CompeticionBase competition)
    {
        var rows = RowsOf(competition);
        trophy.Active = rows.Children.Count * (rows == twoLeggedTies ? 2 : 1) <= MostLinesOverTrophy;
        trophy.Find<Picture>("Item_Cup").Source = UtilsGUI.CalculateCompetitionSprite(competition);
    }

    /// <summary>Switches on the one list that the stage needs.</summary>
    public void ShowFormatOf(CompeticionBase competition)
    {
        groupHeader.Active = competition.IsFaseGrupos();
        columnNames.Active = !competition.IsFaseEliminatoria();
        var needed = RowsOf(competition);
        foreach (var rows in new[] { leagueRows, groupRows, singleTies, twoLeggedTies }) rows.Outer!.Active = rows == needed;
    }

    public void FillLeagueData(Liga competition, bool needsPreviousFixture)
    {
        ShowMatchday(competition, needsPreviousFixture);
        FillTable(leagueRows, competition.Clasificacion, competition.GetPromotionColor, team => $"{team.ID}",
            isOwn: team => team == PlayerMNG.Instance.EquipoID);
    }

    public void FillGroupPhaseData(FaseGrupos competition, int groupID, bool needsPreviousFixture)
    {
        ShowMatchday(competition, needsPreviousFixture);
        groupTitle.Text = CompetitionTexts.Group(groupID);
        FillTable(groupRows, competition.Grupos[groupID].Clasificacion, competition.GetPromotionColor, team => team.TLA,
            isOwn: team => team == PlayerMNG.Instance.EquipoID || team == PlayerMNG.Instance.NacionID);
    }

    /// <summary>A finished stage stays on its last matchday, which is then the one that was played. Before the first none was.</summary>
    void ShowMatchday(CompeticionBase competition, bool needsPreviousFixture)
    {
        var goesBack = needsPreviousFixture && !competition.CompeticionFinalizada && competition.JornadaActual > 1;
        title.Text = CompetitionTexts.Matchday(competition.JornadaActual - (goesBack ? 1 : 0));
    }

    public void FillQualifying(FaseEliminatoria competition)
    {
        title.Text = competition.StageName;
        var rows = RowsOf(competition);
        MatchRow.FillTies(rows, competition, matchRow, twoLegsRow);
        LayOut(rows);
    }

    Widget RowsOf(CompeticionBase competition) => competition switch
    {
        Liga => leagueRows,
        FaseGrupos => groupRows,
        _ => competition.FormatoPartidos == FormatoPartidos.PartidoUnico ? singleTies : twoLeggedTies,
    };

    void FillTable(
        Widget rows, Clasificacion? table, Func<int, PromotionColor> bandOf, Func<EquipoBase, string> nameOf, Func<int, bool> isOwn)
    {
        UtilsGUI.DestroyLoadedPrefabs(rows);
        foreach (var (i, figures) in (table?.DatosClasificacion ?? []).Index())
        {
            var team = DataManager.Instance.Equipos[figures.EquipoID];
            var row = rows.Add(teamRow).Get<Widget>();
            row.Name = nameOf(team);
            TeamRow.Fill(row, team, figures, position: i + 1, bandOf(i + 1), isOwn(team.ID));
        }
        LayOut(rows);
    }

    void LayOut(Widget rows)
    {
        rows.Reposition();
        scroll.Reset();
    }
}
