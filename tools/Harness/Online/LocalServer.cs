using System.Diagnostics;
using Engine.Testing;
using GameServer;

namespace Game.Testing;

/// <summary>
/// The real game server on a free port of the loopback address, with a folder of its own and a clock that can be put forward.
/// </summary>
public sealed class LocalServer : IDisposable
{
    const int GlanceMilliseconds = 15, MostSeconds = 60;

    readonly FastClock clock = new();
    ServerOptions options;
    Server? server;

    public LocalServer(int plays = 6, int attemptsAMinute = 10_000)
    {
        options = new()
        {
            Data = Directory.CreateTempSubdirectory("touchline-").FullName, Address = new("http://127.0.0.1:0"), Time = clock,
            PlaysOfAMatch = plays, AttemptsAMinute = attemptsAMinute,
        };
        server = new(options);
        Card = server.Card;
        options = options with { Address = new(Card.Address) };
    }

    public ServerCard Card { get; }
    public string CardFile => options.CardFile;
    public string Folder => options.Folder;

    /// <summary>Hands a card to the game that runs in this process, as a friend would, and lets it host on any free port.</summary>
    public static void Invite(ServerCard card)
    {
        Storage.WriteSafely(Path.Combine(Path.GetDirectoryName(Settings.File)!, ServerCard.FileName), card.ToBytes());
        Settings.Set(KamunoMatchMaker.PortSetting, 0);
    }

    /// <summary>Runs the game's frames at about their true pace, for the network does not hurry with them.</summary>
    public static void Await(Func<bool> condition)
    {
        for (var watch = Stopwatch.StartNew(); !condition(); Task.Delay(GlanceMilliseconds).Wait())
        {
            if (watch.Elapsed.TotalSeconds > MostSeconds)
                throw new TimeoutException($"not after {MostSeconds} seconds: {Sight.Describe()}");
            TestGame.Current.Frames();
        }
    }

    public void Pass(TimeSpan time) => clock.Ahead += time;

    public void Stop()
    {
        server?.Dispose();
        server = null;
    }

    public void Restart()
    {
        Stop();
        server = new(options);
    }

    public void Dispose()
    {
        Stop();
        Directory.Delete(options.Data, recursive: true);
    }

    /// <summary>It starts on a Tuesday, so that no week ends by itself.</summary>
    sealed class FastClock : TimeProvider
    {
        readonly Stopwatch running = Stopwatch.StartNew();

        public TimeSpan Ahead { get; set; }

        public override DateTimeOffset GetUtcNow() => new DateTimeOffset(2030, 7, 30, 9, 5, 0, TimeSpan.Zero) + Ahead + running.Elapsed;
    }
}
