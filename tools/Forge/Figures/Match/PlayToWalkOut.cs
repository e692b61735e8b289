namespace Forge.Figures;

/// <summary>The page's own pause is not timed: a script stretches it wherever a frame takes more than a sixtieth of a second.</summary>
sealed class PlayToWalkOut : PreMatchFigure
{
    const string Script = $"""
        {ToTheMap}
        tap {PlayButton}
        wait 2
        time Player
        """;

    public override string Name => "pre-match: from Play to the walk-out, after the page's 2 s";
    public override string Budget => "1.5 s";

    public override string Measure() => $"{AtHome(Script).Last().Milliseconds / 1000:0.00} s";
}
