using System.Diagnostics;
using Engine.Testing;
using Game.Testing;

namespace Forge.Commands;

/// <summary>
/// The whole game without a window: it taps Home's online button, swipes by itself, and says what it sees until it is home again.
/// </summary>
sealed class PlayOnline : Command
{
    /// <summary>How much faster than true time it runs in the stadium, if it can.</summary>
    const float Speed = 2;

    public override string Name => "online";
    public override string Options => "[--card server.json] [--name NAME] [--nation ID] [--seed N] [--rate FRAMES]";
    public override string What => "plays one online match by itself against whoever searches on that server";

    public override int Run(Arguments arguments)
    {
        GameContent.Read();
        var file = arguments.Text("card") ?? Path.Combine(Storage.UsualFolder, ServerCard.FileName);
        var card = ServerCard.Read(file) ?? throw new ContentException($"{file} is no server's card: run ./serve first");
        var frameSeconds = 1f / arguments.Number("rate", 30);
        Window.Resize(new(540, 960));
        var (seed, nation) = (arguments.Number("seed", 1), arguments.Number("nation", ReadyCareer.Spain));
        using var career = new CareerTry(seed, frameSeconds, new(arguments.Text("name") ?? "Robo Rossi", nation));
        var looks = AgentModelConfig.Instance.AgentAspects;
        PlayerMNG.Instance.SetPlayerAgentStyle(looks[seed % looks.Count], updatePlayfab: true);
        LocalServer.Invite(card);
        career.Game.Seconds(1);
        Report();
        var manager = OnlineMatchMNGv2.Instance;
        // Good enough to score often, and to miss now and then.
        var player = manager.Object.Add<AutoPlayer>();
        (player.Shots, player.Scatter) = (ShotHabit.Edge, 0.5f);
        career.Game.Tap(Sight.PlaceOf("Button_PlayOnline")!.Value);
        Console.WriteLine(OnlineProcess.Searching);

        while (manager.CurrentPhase != OnlineMatchMNGv2.Phase.Idle)
        {
            var frame = Stopwatch.StartNew();
            career.Game.Frames();
            var rest = TimeSpan.FromSeconds(frameSeconds / (ZVGameManager.IsMatch() ? Speed : 1)) - frame.Elapsed;
            if (rest > TimeSpan.Zero) Task.Delay(rest).Wait();
        }
        LocalServer.Await(() => !Settings.Has(PlayerPrefKeys.ONLINE_MATCH_UNTOLD));
        career.Game.Seconds(1);
        if (!CareerTry.IsAtHome || Clock.Scale != 1) throw new ContentException($"not at home after the match: {Sight.Describe()}");
        Console.WriteLine($"{OnlineProcess.Home} {Sight.Describe().ReplaceLineEndings(" ")}");
        return 0;
    }

    static void Report()
    {
        OnlineMatchMNG.Instance.OnEverythingReadyCallback += () => Console.WriteLine(OnlineProcess.WalkOut);
        SCEvents.Subscribe(SCEventTypes.BallLaunched, () =>
        {
            Console.WriteLine($"{OnlineProcess.Men} {LineUp.Describe()}, keeper in {Material.Globals.Color("_GoalkeeperColor1")}");
            Console.WriteLine($"{OnlineProcess.Shot} {BallController.Instance.PathEndPoint}");
        });
        SCEvents.Subscribe(SCEventTypes.SequenceVictory, () => Console.WriteLine($"{OnlineProcess.Play} goal"));
        SCEvents.Subscribe(SCEventTypes.PlaySequenceFailed, () => Console.WriteLine($"{OnlineProcess.Play} miss"));
    }
}
