/*
 * Measures 120 frames of the full pitch in a window, after a second of waiting.
 */
namespace Forge.Figures;

sealed class MatchPicture : Figure
{
    public override string Name => "match: a frame with 22 footballers in the stadium";
    public override string Budget => "33.3 ms, nothing allocated";

    public override string Measure() => InWindow("FullPitch", "wait 1\nmeasure 120").Summary;
}
