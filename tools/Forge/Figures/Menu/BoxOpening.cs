using Engine.Testing;

namespace Forge.Figures;

sealed class BoxOpening : Figure
{
    /// <summary>The free box of a new career: its coins leap out, then the next thing.</summary>
    const string Script = """
        expect Button_FreeBox
        wait 1
        tap Button_FreeBox
        expect Label_Continue
        tap Label_Continue
        measure 45
        """;

    public override string Name => "menu: a frame of a box being opened";
    public override string Budget => "33.3 ms";

    public override string Measure() => FrameCosts.AllIn(PlayInWindow(Script, "--career Alex")).Last().Summary;
}
