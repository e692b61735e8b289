using Forge.World;

namespace Forge.Figures;

sealed class SeasonsHundred : SeasonFigure
{
    public override string Name => "seasons: a hundred, second and last ten";
    public override string Budget => "no slower, and only the history grows";

    protected override string MeasureCareer()
    {
        // The code is still being tuned by the runtime in the first ten.
        PlaySeasons(10);
        var early = PlaySeasons(10);
        var memory = GC.GetTotalMemory(forceFullCollection: true);
        PlaySeasons(70);
        var late = PlaySeasons(10);
        return $"{early:0} and {late:0} ms, {(GC.GetTotalMemory(forceFullCollection: true) - memory) / 1024:+0;-0} KB";
    }

    static double PlaySeasons(int count) => MiddleOf([.. Enumerable.Range(0, count).Select(_ => MillisecondsOf(() =>
    {
        HiddenCareer.PlaySeason();
        HiddenCareer.Step();
    }))]);
}
