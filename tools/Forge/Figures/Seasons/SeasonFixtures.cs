using Forge.World;

namespace Forge.Figures;

sealed class SeasonFixtures : SeasonFigure
{
    public override string Name => "seasons: simulated fixtures, with their table";
    public override string Budget => "100,000 a second";

    protected override string MeasureCareer()
    {
        var league = HiddenCareer.Manager.GetFirstDivision()!;
        var fixtures = league.Calendario!.Encuentros.Values.Sum(day => day.Count);
        var milliseconds = Median(() =>
        {
            league.Clear();
            league.GenerarCalendario();
            while (!league.CompeticionFinalizada) league.SimularSiguienteJornada();
        }, times: 201);
        return $"{fixtures * 1000 / milliseconds:N0} a second";
    }
}
