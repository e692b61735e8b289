using Engine.Testing;
using Game.Testing;

namespace Forge.Figures;

sealed class PlaySpeed : Figure
{
    public override string Name => "play: every stored one, built and played without drawing";
    public override string Budget => "100 x real time";

    public override string Measure()
    {
        using var table = new PlayTry();
        table.AddAutoPlayer();
        var plays = StoredPlay.ReadAll();
        PlayAll(table, plays);
        var start = Clock.Real;
        var end = FrameCosts.Begin();
        PlayAll(table, plays);
        return $"{(Clock.Real - start) * 1000 / end(1).ProcessorMilliseconds:0} x real time, by the processor's time";
    }

    static void PlayAll(PlayTry table, List<StoredPlay> plays)
    {
        foreach (var play in plays)
        {
            table.Launch(play.Request() with { ReplayEnabled = false });
            table.Game.Until(() => table.IsOver, atMostSeconds: 60);
        }
    }
}
