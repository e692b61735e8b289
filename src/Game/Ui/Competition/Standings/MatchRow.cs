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

    public static void FillLegs(Widget row, Encuentro first, Encuentro second, int ownTeam)
    {
        Fill(row.Find<Widget>("Competition_Row_Match_01"), first, ownTeam);
        Fill(row.Find<Widget>("Competition_Row_Match_02"), second, ownTeam);
    }
}
