using System.Text.Json.Nodes;
using Game.Testing;

namespace Tests.Match.Minigames;

/// <summary>Plays fights and saves with a finger that does exactly what it is told.</summary>
sealed class MinigameTry : IDisposable
{
    public const string Race = "first-shoulder", Balance = "hold-him-off", FreeKick = "floated-to-the-left";
    const string Screens = "/MatchGamePlay_Root/UI Root";

    /// <param name="isBeginner">He has not had the lessons yet.</param>
    public MinigameTry(bool isBeginner = false, float frameSeconds = 1 / 60f)
    {
        Play = new(frameSeconds: frameSeconds);
        foreach (var happening in Enum.GetValues<SCEventTypes>()) SCEvents.Subscribe(happening, () => Heard.Add(happening));
        if (isBeginner) Settings.DeleteAll();
    }

    public PlayTry Play { get; }
    public TestGame Game => Play.Game;
    /// <summary>The events of the present play.</summary>
    public List<SCEventTypes> Heard { get; } = [];

    public static BaseMinigameFight? Fight => BaseMinigameFight.InstanceOrNone;
    public static GoalkeeperMinigameConfig Save => MinigameConfig.GetGoalkeeperMinigameConfig()!;

    public static T Part<T>(string path) where T : class => Scenes.Root.Find<T>($"{Screens}/{path}");
    public static bool IsShown(string path) => Scenes.Root.FindOrNone<Widget>($"{Screens}/{path}").OrNone() is { IsShown: true };

    /// <summary>Runs until its minigame is announced.</summary>
    public void Launch(string name, Action<JsonObject>? change = null)
    {
        var request = StoredPlay.Named(name).Request();
        var description = PlayDescription.Parse(request.sequenceJson);
        change?.Invoke(description);
        Heard.Clear();
        ZVCamera.InstanceOrNone?.FadeIn(0, 0);
        Play.Launch(request with { sequenceJson = description.ToJsonString(), maxReplayTime = 3 });
        Until(SCEventTypes.MinigamePreStart);
    }

    public void Until(SCEventTypes happening) => Game.Until(() => Heard.Contains(happening));

    /// <summary>Runs until taps count.</summary>
    public BaseMinigameFight UntilTaps()
    {
        Game.Until(() => Fight is not null);
        var counts = false;
        Fight!.OnGameStarted += () => counts = true;
        Game.Until(() => counts);
        return Fight;
    }

    /// <summary>Each takes three frames.</summary>
    public void Tap(int times = 1)
    {
        for (; times > 0; times--)
            foreach (var isDown in new[] { true, false, false })
            {
                Touches.Set(0, MinigameFinger.FreePlace, isDown);
                Game.Frames();
            }
    }

    /// <summary>Ends so many metres beside the ball's place, towards the middle of the goal.</summary>
    public void Swipe(float metresOff = 0, Action? beforeLifting = null)
    {
        var way = MinigameFinger.WayTo(Save.SavePoint - Vector3.UnitX * MathF.Sign(Save.SavePoint.X) * metresOff);
        foreach (var _ in Finger.Along(way, seconds: 0.2f))
        {
            Game.Frames();
            if (Touches.First is { Phase: TouchPhase.Held } finger && finger.Position == way[^1]) beforeLifting?.Invoke();
        }
        Game.Frames();
    }

    public void Dispose() => Play.Dispose();
}
