using Game.App.Saves;

namespace Tests.Career;

public sealed class TableTests : IDisposable
{
    const int A = 1, B = 2, C = 3, D = 4;

    readonly CareerGame career = new();
    readonly Calendario calendar = new(0, []);

    public TableTests()
    {
        CareerGame.World.Equipos = [];
        foreach (var (team, strength) in new[] { (A, 50), (B, 60), (C, 70), (D, 80) })
            CareerGame.World.Equipos[team] = new Equipo { ID = team, TLA = $"T{team}", Fuerza = strength };
    }

    public void Dispose() => career.Dispose();

    /// <summary>Plays one match on a matchday of its own, as a league does.</summary>
    Clasificacion Play(Clasificacion table, params (int Home, int HomeGoals, int AwayGoals, int Away)[] matches)
    {
        foreach (var (home, homeGoals, awayGoals, away) in matches)
        {
            List<Encuentro> day = [new(home, away) { GolesLocal = homeGoals, GolesVisitante = awayGoals, EncuentroJugado = true }];
            calendar.Encuentros[calendar.Encuentros.Count + 1] = day;
            table.UpdateClasificacion(day, calendar);
        }
        return table;
    }

    static IEnumerable<int> Order(Clasificacion table) => table.DatosClasificacion.Select(row => row.EquipoID);

    [Fact]
    public void Victories_draws_and_goals_count_for_both_sides()
    {
        var table = Play(new([A, B], 1), (A, 2, 1, B), (B, 0, 0, A));

        Assert.Equal($"Equipo\tPJ\tPG\tPE\tPP\tGF\tGC\tPTS\nT1\t2\t1\t1\t0\t2\t1\t4\nT2\t2\t0\t1\t1\t1\t2\t1", table.ToString());
    }

    [Fact]
    public void On_equal_points_the_teams_own_meetings_come_before_all_goals()
    {
        var table = Play(new([A, B, C], 1), (A, 2, 0, B), (B, 1, 0, A), (B, 5, 0, C), (A, 1, 0, C));

        Assert.Equal([A, B, C], Order(table));
    }

    [Fact]
    public void Without_a_meeting_all_goals_decide() =>
        Assert.Equal([B, A, C, D], Order(Play(new([A, B, C, D], 1), (A, 1, 0, C), (B, 2, 0, D))));

    [Fact]
    public void When_nothing_else_separates_them_the_stronger_team_is_above() =>
        Assert.Equal([D, C, B, A], Order(Play(new([A, B, C, D], 1), (A, 0, 0, B), (C, 0, 0, D))));

    [Fact]
    public void Three_teams_that_beat_each_other_in_a_circle_all_keep_their_rows()
    {
        var table = Play(new([A, B, C, D], 1), (A, 1, 0, B), (B, 1, 0, C), (C, 1, 0, A));

        Assert.Equal([A, B, C, D], Order(table).Order());
        Assert.Equal(D, Order(table).Last());
    }

    [Fact]
    public void The_table_tells_who_has_climbed()
    {
        var table = Play(new([A, B, C], 1), (C, 3, 0, A));

        Assert.Equal((C, 2), (table.DatosClasificacion[0].EquipoID, table.DatosClasificacion[0].DiferenciaPosicion));
        Assert.Equal(3, table.GetClasificationPosition(A));
        Assert.Equal(-1, table.GetClasificationPosition(D));
    }

    [Fact]
    public void Every_figure_of_a_row_is_counted_and_saved()
    {
        var figures = typeof(DatosClasificacion).GetProperties().Where(property => property.CanWrite).ToList();
        var table = Play(new([A, B], 1), (B, 0, 0, A), (A, 2, 1, B));
        Assert.All(figures, figure => Assert.Contains(table.DatosClasificacion, row => !0.Equals(figure.GetValue(row))));

        var row = new DatosClasificacion(A, 1);
        foreach (var (place, figure) in figures.Index()) figure.SetValue(row, place + 1);

        var loaded = CompetitionRecords.ReadTable(CompetitionRecords.WriteTable(new([row]))).DatosClasificacion.Single();
        Assert.All(figures, figure => Assert.Equal((figure.Name, figure.GetValue(row)), (figure.Name, figure.GetValue(loaded))));
    }
}
