/*
 * Shows the full pitch in a window and reports draw calls, graphics memory and all memory from a
 * measurement of two frames.
 */
namespace Forge.Figures;

sealed class MatchLoad : Figure
{
    public override string Name => "match: draw calls, meshes and textures, all memory";
    public override string Budget => "150, 200 MB, 500 MB";

    public override string Measure()
    {
        var costs = InWindow("FullPitch", "wait 0.2\nmeasure 2");
        return $"{costs.DrawCalls}, {costs.CardMegabytes:0} MB, {costs.Megabytes:0} MB";
    }
}
