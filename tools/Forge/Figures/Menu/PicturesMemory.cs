using Engine.Testing;

namespace Forge.Figures;

sealed class PicturesMemory : Figure
{
    /// <summary>More turns than the list needs, each by about one window.</summary>
    const int Turns = 45;

    public override string Name => "menu: memory at the start, after all pictures were seen, and after they were seen again";
    public override string Budget => "700 MB";

    public override string Measure()
    {
        var costs = FrameCosts.AllIn(PlayInWindow($"measure 1\n{Pass(10)}{Pass(-10)}", "--scene AllPictures --speed 4"));
        return string.Join(", ", costs.Select(cost => $"{cost.Megabytes:0} MB"));

        static string Pass(int notches) => string.Concat(Enumerable.Repeat($"wheel 0.5 0.5 {notches}\nwait 0.2\n", Turns)) + "measure 1\n";
    }
}
