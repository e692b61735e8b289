using System.Diagnostics;
using Game.Testing;

namespace Forge.Figures;

/// <summary>All search at once; then each asks, without a pause, what a waiting game and an open ranking ask.</summary>
sealed class GameServerLoad : Figure
{
    const int Clients = 200, Seconds = 3;

    static readonly string[] paths = ["/v2/match", "/v2/match", "/myrank", "/user/current", "/rank?quantity=20&leagueid=bronze"];

    public override string Name => "game server: 200 clients at once";
    public override string Budget => "2,000 a second, 99 % in 50 ms, nobody paired twice";

    public override string Measure()
    {
        using var server = new LocalServer();
        var guests = Enumerable.Range(0, Clients).AsParallel().Select(i => ServerGuest.Enter(server.Card, $"Player {i}")).ToList();
        var found = All(guests, guest => guest.SendAsync(guest.Signed(HttpMethod.Post, "/v2/match")));
        var badlyPaired = found.CountBy(answer => answer.Json["id"].Text).Count(match => match.Value != 2);
        // The first round warms up.
        All(guests, KeepAsking);
        var times = All(guests, KeepAsking).SelectMany(time => time).Order().ToList();
        return $"{times.Count / Seconds:N0} a second, 99 % in {times[times.Count * 99 / 100]:0} ms, {badlyPaired} badly paired";
    }

    static T[] All<T>(List<ServerGuest> guests, Func<ServerGuest, Task<T>> work) =>
        Task.Run(() => Task.WhenAll(guests.Select(work))).Result;

    static async Task<List<double>> KeepAsking(ServerGuest guest)
    {
        List<double> milliseconds = [];
        for (var whole = Stopwatch.StartNew(); whole.Elapsed.TotalSeconds < Seconds;)
        {
            var one = Stopwatch.StartNew();
            var answer = await guest.SendAsync(guest.Signed(HttpMethod.Get, paths[milliseconds.Count % paths.Length]));
            if (answer.Code != (int)HttpErrorCodes.SUCCESS) throw new ContentException($"the server answered {answer}");
            milliseconds.Add(one.Elapsed.TotalMilliseconds);
        }
        return milliseconds;
    }
}
