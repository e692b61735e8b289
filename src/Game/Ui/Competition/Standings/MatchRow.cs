namespace Game.Ui.Competition;

/// <summary>Fills a fixture's line: the home team on the left, the result, the visitors.</summary>
static class MatchRow
{
    public const string Played = "#2E3342FF", OwnTeam = "#E0E4FFFF";

    public static void Fill(Widget row, Encuentro match, int ownTeam)
    {
        var teams = DataManager.Instance.Equipos;
        row.Find<Label>("Label_Team_01").Text = teams[match.EquipoLocalID].ShownName;
        row.Find<Label>("Label_Team_02").Text = teams[match.EquipoVisitanteID].ShownName;
        row.Find<Label>("Label_Result").Text = match.EncuentroJugado ? $"{match.GolesLocal} - {match.GolesVisitante}" : " - ";
        if (match.EncuentroJugado) row.Find<Widget>("Base_Square_Fill_01").Ground = Colors.GetColor(Played);
        if (match.Has(ownTeam)) row.Find<Widget>("Base_Square_Fill_02").Ground = Colors.GetColor(OwnTeam);
    }

    /// <summary>Fills a list anew with the ties of a knock-out round.</summary>
    public static void FillTies(Widget rows, FaseEliminatoria round, Template matchRow, Template twoLegsRow)
    {
        UtilsGUI.DestroyLoadedPrefabs(rows);
        var isSingle = round.FormatoPartidos == FormatoPartidos.PartidoUnico;
        var matchdays = round.CompeticionComenzada ? round.Calendario?.Encuentros : null;
        foreach (var (i, tie) in (matchdays?[1] ?? []).Index())
        {
            var row = rows.Add(isSingle ? matchRow : twoLegsRow).Get<Widget>();
            if (isSingle) Fill(row, tie, round.PlayersTeam);
            else FillLegs(row, tie, matchdays![2][i], round.PlayersTeam);
        }
    }

    static void FillLegs(Widget row, Encuentro first, Encuentro second, int ownTeam)
    {
        Fill(row.Find<Widget>("Competition_Row_Match_01"), first, ownTeam);
        Fill(row.Find<Widget>("Competition_Row_Match_02"), second, ownTeam);
    }
}
