namespace Forge.Figures;

sealed class PreMatchPicture : PreMatchFigure
{
    public override string Name => "pre-match: a frame of the map with two footballers";
    public override string Budget => "33.3 ms";

    public override string Measure() => AtHome($"{ToTheMap}\nmeasure 120").Last().Summary;
}
