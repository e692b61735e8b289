using System.Diagnostics;
using Engine.Testing;
using Game.Testing;

namespace Forge;

/// <summary>Something that "./bench" measures, with the budget that it should keep.</summary>
abstract class Figure
{
    public abstract string Name { get; }
    public abstract string Budget { get; }
    /// <summary>The measured value with its unit. Warm up first, then take the median.</summary>
    public abstract string Measure();

    /// <summary>Plays a script in the real window, on a hidden screen. Returns what its last "measure FRAMES" has found.</summary>
    protected static FrameCosts InWindow(string scene, string script) => FrameCosts.AllIn(PlayInWindow(script, $"--scene {scene}")).Last();

    /// <summary>Returns what the game has printed.</summary>
    /// <param name="prepare">Gets the game's data folder before the start.</param>
    protected static string PlayInWindow(string script, string options = "", Action<string>? prepare = null)
    {
        using var journey = new Journey();
        prepare?.Invoke(journey.Data);
        var code = journey.Play($"{script}\nquit", $"--size 540x960 --seed 1 {options}");
        return code == 0 ? journey.Output : throw new ContentException(journey.Errors);
    }

    /// <summary>The median time of a call, in milliseconds.</summary>
    public static double Median(Action action, int times = 21)
    {
        action();
        var taken = new List<double>();
        for (var i = 0; i < times; i++)
        {
            var watch = Stopwatch.StartNew();
            action();
            taken.Add(watch.Elapsed.TotalMilliseconds);
        }
        return taken.Order().ElementAt(times / 2);
    }
}
