using System.Diagnostics;
using Game.Testing;

namespace Forge.Figures;

sealed class SearchToWalkOut : Figure
{
    public override string Name => "online: from the second search to the walk-out, without a window";
    public override string Budget => "5 s";

    public override string Measure()
    {
        using var server = new LocalServer();
        using var first = new OnlineProcess(server.CardFile, "Ana Ruiz", seed: 1);
        first.Await(OnlineProcess.Searching);
        using var second = new OnlineProcess(server.CardFile, "Ben Cole", seed: 2);
        second.Await(OnlineProcess.Searching);
        var watch = Stopwatch.StartNew();
        second.Await(OnlineProcess.WalkOut);
        return $"{watch.Elapsed.TotalSeconds:0.0} s";
    }
}
