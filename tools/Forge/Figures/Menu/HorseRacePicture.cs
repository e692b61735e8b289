namespace Forge.Figures;

sealed class HorseRacePicture : HomeFigure
{
    const string Script = """
        tap Container_Resp/Button_Social
        wait 1
        tap Container_Casino/Button_Casino
        wait 1
        tap Button_HorseRacing
        wait 2.5
        tap TablaCaballo3/Button_Bet
        wait 5
        measure 120
        """;

    public override string Name => "casino: a frame of the horse race";
    public override string Budget => "33.3 ms";

    public override string Measure() => AtHome(Script).Last().Summary;
}
