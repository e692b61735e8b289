using Forge.World;

namespace Forge.Figures;

sealed class SeasonWeek : SeasonFigure
{
    public override string Name => "seasons: a week";
    public override string Budget => "10 ms";

    protected override string MeasureCareer()
    {
        var weeks = new List<double>();
        var season = HiddenCareer.Season;
        while (season.SemanaActualJugador <= season.CalendarioJugador.Keys.Max())
        {
            var week = season.SemanaActualJugador;
            weeks.Add(MillisecondsOf(() =>
            {
                while (season.SemanaActualJugador == week) season.SimularSiguienteJornada();
            }));
        }
        return $"{MiddleOf(weeks):0.00} ms, at most {weeks.Max():0.0}";
    }
}
