using Forge.World;

namespace Forge.Figures;

sealed class SeasonStart : SeasonFigure
{
    public override string Name => "seasons: a new one, with the leagues abroad";
    public override string Budget => "500 ms";

    protected override string MeasureCareer()
    {
        var starts = new List<double>();
        while (starts.Count < 9)
        {
            HiddenCareer.PlaySeason();
            starts.Add(MillisecondsOf(HiddenCareer.Step));
        }
        return $"{MiddleOf(starts):0} ms";
    }
}
