namespace Forge.Figures;

/// <summary>A figure of the last page before a match.</summary>
abstract class PreMatchFigure : HomeFigure
{
    protected const string PlayButton = "Container_Activate/Button_Play";

    protected const string ToTheMap = $"""
        tap Container_NextMatch/Button_Play
        until {PlayButton}: Container_Pre_Clasification/Button_Continue
        wait 2
        tap OK # the coach's advice
        wait 2
        """;
}
