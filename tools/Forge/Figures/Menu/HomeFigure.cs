using Engine.Testing;

namespace Forge.Figures;

/// <summary>A figure of the real menu, in a new career.</summary>
abstract class HomeFigure : Figure
{
    /// <summary>Returns what each "measure FRAMES" of the script has found.</summary>
    protected static IEnumerable<FrameCosts> AtHome(string script) =>
        FrameCosts.AllIn(PlayInWindow($"expect Button_Play\nwait 3\n{script}", "--career Alex"));
}
