namespace Tests.Career;

public class CalendarTests
{
    [Theory]
    [InlineData(20, FormatoPartidos.IdaVuelta, 38, 10)]
    [InlineData(4, FormatoPartidos.PartidoUnico, 3, 2)]
    [InlineData(5, FormatoPartidos.PartidoUnico, 5, 2)]
    [InlineData(12, FormatoPartidos.TresRondas, 33, 6)]
    [InlineData(10, FormatoPartidos.CuatroRondas, 36, 5)]
    [InlineData(2, FormatoPartidos.PartidoUnico, 1, 1)]
    [InlineData(1, FormatoPartidos.PartidoUnico, 1, 0)]
    [InlineData(6, FormatoPartidos.NoSeJuega, 0, 0)]
    public void In_a_league_everybody_meets_everybody_as_often_as_the_format_says(int teams, FormatoPartidos format, int matchdays,
        int fixturesEach)
    {
        var calendar = new Calendario([.. Enumerable.Range(1, teams)], format);

        Assert.Equal(matchdays, calendar.JornadasTotales);
        Assert.Equal(Enumerable.Range(1, matchdays), calendar.Encuentros.Keys);
        Assert.All(calendar.Encuentros.Values, day =>
        {
            Assert.Equal(fixturesEach, day.Count);
            Assert.Equal(2 * day.Count, day.SelectMany(match => new[] { match.EquipoLocalID, match.EquipoVisitanteID }).Distinct().Count());
        });
        var meetings = calendar.Encuentros.Values.SelectMany(day => day)
            .GroupBy(match =>
            (Math.Min(match.EquipoLocalID, match.EquipoVisitanteID), Math.Max(match.EquipoLocalID, match.EquipoVisitanteID))).ToList();
        Assert.Equal(format == FormatoPartidos.NoSeJuega ? 0 : teams * (teams - 1) / 2, meetings.Count);
        Assert.All(meetings, pair =>
        {
            Assert.Equal((int)format, pair.Count());
            Assert.InRange(pair.Count(match => match.EquipoLocalID == pair.Key.Item1), (int)format / 2, ((int)format + 1) / 2);
        });
    }

    [Fact]
    public void The_return_leg_stands_where_the_first_leg_does_and_an_odd_team_has_no_fixture()
    {
        var calendar = new Calendario([1, 2, 3, 4, 5], FormatoPartidos.IdaVuelta, TipoCalendarioEliminatorio.Aleatorio);

        Assert.Equal(2, calendar.JornadasTotales);
        Assert.Equal(2, calendar.Encuentros[1].Count);
        Assert.Equal(calendar.Encuentros[1].Select(match => (match.EquipoVisitanteID, match.EquipoLocalID)),
            calendar.Encuentros[2].Select(match => (match.EquipoLocalID, match.EquipoVisitanteID)));
    }

    [Fact]
    public void Neighbours_meet_when_the_draw_follows_the_list()
    {
        var calendar = new Calendario([7, 8, 9, 6], FormatoPartidos.PartidoUnico, TipoCalendarioEliminatorio.Consecutivo);

        Assert.Equal([(7, 8), (9, 6)], calendar.Encuentros[1].Select(match => (match.EquipoLocalID, match.EquipoVisitanteID)));
    }
}
