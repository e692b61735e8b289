namespace Game.Ui.Competition;

/// <summary>Fills a fixture's line: the home team on the left, the result, the visitors.</summary>
static class MatchRow
{
    public const string Played = "#2E3342FF", OwnTeam = "#E0E4FFFF", Beaten = "#979CB5FF";

    /// <param name="round">The knock-out round that it belongs to, if any. Whoever is out is pale, for a draw does not tell.</param>
    public static void Fill(Widget row, Encuentro match, int ownTeam, FaseEliminatoria? round = null)
    {
        Write("Label_Team_01", match.EquipoLocalID);
        Write("Label_Team_02", match.EquipoVisitanteID);
        row.Find<Label>("Label_Result").Text = match.EncuentroJugado ? $"{match.GolesLocal} - {match.GolesVisitante}" : " - ";
        if (match.EncuentroJugado) row.Find<Widget>("Base_Square_Fill_01").Ground = Colors.GetColor(Played);
        if (match.Has(ownTeam)) row.Find<Widget>("Base_Square_Fill_02").Ground = Colors.GetColor(OwnTeam);

        void Write(string label, int team)
        {
            var name = row.Find<Label>(label);
            name.Text = DataManager.Instance.Equipos[team].ShownName;
            if (round?.EquiposEliminados.Contains(team) == true) name.Tint = Colors.GetColor(Beaten);
        }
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
            if (isSingle) Fill(row, tie, round.PlayersTeam, round);
            else FillLegs(row, tie, matchdays![2][i], round);
        }
    }

    static void FillLegs(Widget row, Encuentro first, Encuentro second, FaseEliminatoria round)
    {
        Fill(row.Find<Widget>("Competition_Row_Match_01"), first, round.PlayersTeam, round);
        Fill(row.Find<Widget>("Competition_Row_Match_02"), second, round.PlayersTeam, round);
    }
}
