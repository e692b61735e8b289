namespace Forge.World;

/// <summary>A figure that is measured in a career of its own, after one season has warmed the code up.</summary>
abstract class SeasonFigure : Figure
{
    public sealed override string Measure()
    {
        using var data = new TemporaryData();
        Dice.Seed(1);
        HiddenCareer.Start();
        HiddenCareer.PlaySeason();
        HiddenCareer.Step();
        // Nothing may still wait to be saved when the folder is gone.
        try { return MeasureCareer(); }
        finally { HiddenCareer.Await(HiddenCareer.Manager.Run(HiddenCareer.Manager.SaveData())); }
    }

    protected abstract string MeasureCareer();

    protected static double MillisecondsOf(Action action)
    {
        var watch = System.Diagnostics.Stopwatch.StartNew();
        action();
        return watch.Elapsed.TotalMilliseconds;
    }

    protected static double MiddleOf(List<double> times) => times.Order().ElementAt(times.Count / 2);
}
