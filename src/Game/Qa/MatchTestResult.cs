using System.Globalization;

namespace Game.Qa;

/// <summary>
/// How the tried match went: score, the player's rating and figures, and the league's table or the cup's round after the matchday.
/// </summary>
public sealed class MatchTestResult : Component
{
    [Child("Label_Outcome")] readonly Label outcome = null!;
    [Child("Label_Competition")] readonly Label competitionName = null!;
    [Child("Fixture")] readonly Widget poster = null!;
    [Child("Ring_Rating")] readonly Ring ratingRing = null!;
    [Child("Label_Rating")] readonly Label rating = null!;
    [Child("Container_Table")] readonly Widget table = null!;
    [Child("Container_Round")] readonly Widget round = null!;
    [Child("Button_Continue")] readonly Button next = null!;

    public Signal Continued = new();

    protected override void Created() => next.Tapped += Continued.Raise;

    public void Show()
    {
        Object.Active = true;
        var competition = MatchINFO.CurrentCompetition!;
        outcome.Key = $"K_Test_{MatchINFO.ResultType}";
        competitionName.Key = $"K_{competition.NameID}";
        ShowFixture(poster, MatchINFO.Encuentro!);
        ShowPlayer();
        table.Active = competition is Liga;
        round.Active = competition is FaseEliminatoria;
        if (competition is Liga league) ShowTable(league.Clasificacion!);
        if (competition is FaseEliminatoria cup) ShowRound(cup.Calendario!.Encuentros[cup.JornadaActual]);
    }

    static void ShowFixture(Widget row, Encuentro fixture)
    {
        TeamCaption.Show(row.Find("Home"), fixture.EquipoLocalID);
        TeamCaption.Show(row.Find("Away"), fixture.EquipoVisitanteID);
        row.Find<Label>("Label_Score").Text = $"{fixture.GolesLocal}-{fixture.GolesVisitante}";
    }

    void ShowPlayer()
    {
        ratingRing.Value = MatchINFO.PlayerScore / 10;
        rating.Text = MatchINFO.PlayerScore.ToString("0.0", CultureInfo.InvariantCulture);
        Find<Label>("Label_Goals").Count(0, MatchINFO.PlayerGoals);
        Find<Label>("Label_Assists").Count(0, MatchINFO.PlayerAssists);
        Find<Label>("Label_Passes").Count(0, MatchINFO.PlayerPass);
        Find<Label>("Label_Coins").Count(0, MatchINFO.GetCoinsTotal() + MatchINFO.GetCoinsTotalAgente());
    }

    void ShowTable(Clasificacion standings) => table.Find<ListView>("ScrollView/List").Fill(standings.DatosClasificacion, (row, team) =>
    {
        Mark(row, team.EquipoID == MatchINFO.PlayerTeamID);
        TeamCaption.Show(row, team.EquipoID);
        row.Find<Label>("Label_Place").Number = standings.GetClasificationPosition(team.EquipoID);
        row.Find<Label>("Label_Played").Number = team.PartidosJugados;
        row.Find<Label>("Label_Points").Number = team.Puntos;
    });

    void ShowRound(List<Encuentro> fixtures) => round.Find<ListView>("ScrollView/List").Fill(fixtures, (row, fixture) =>
    {
        Mark(row, fixture == MatchINFO.Encuentro);
        ShowFixture(row, fixture);
    });

    /// <summary>A row is a button only for the look of a chosen one.</summary>
    static void Mark(Widget row, bool isPlayers) => (((Button)row).Selected, row.TakesTouches) = (isPlayers, false);
}
