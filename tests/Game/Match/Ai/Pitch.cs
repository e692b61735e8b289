using System.Text.Json.Nodes;
using Game.Testing;

namespace Tests.Match.Ai;

/// <summary>A stored play that a test may change before it begins, and then watch.</summary>
sealed class Pitch : IDisposable
{
    /// <summary>The camera is still turning when time stops.</summary>
    const float SecondsToLook = 0.7f;

    readonly StoredPlay stored;

    public Pitch(string play)
    {
        stored = StoredPlay.Named(play);
        Description = PlayDescription.Parse(stored.Description);
    }

    public PlayTry Play { get; } = new();
    public TestGame Game => Play.Game;
    public JsonObject Description { get; }

    public static AIManager Team => AIManager.Instance;
    public static Vector3 BallPlace => BallController.Instance.CurrentBallPosition();

    /// <summary>By the names that the play's author has given them.</summary>
    public static Agent Attacker(string name) => Named(Team.AttackAgents, name);
    public static Agent Defender(string name) => Named(Team.DefenseAgents, name);

    static Agent Named(Agent[] side, string name)
    {
        var names = StoredPlay.Named(SequenceMNG.LastLoadedSequenceName).NamesById();
        return side.First(agent => names[agent.Id] == name);
    }

    /// <summary>Runs until the play stands on the pitch.</summary>
    public Pitch Begin()
    {
        var built = Count(SCEventTypes.SequenceLoaded);
        Play.Launch((stored with { Description = Description.ToJsonString() }).Request());
        Game.Until(() => built() > 0 || Play.IsOver);
        return this;
    }

    public void UntilSwipe()
    {
        Play.Continue();
        Assert.True(Play.IsWaitingForSwipe, "the play ended before time stopped");
        Game.Seconds(SecondsToLook);
    }

    public void Pass(Vector3 target)
    {
        UntilSwipe();
        Play.Swipe(target);
    }

    public SCSequenceResult PlayOut()
    {
        Game.Until(() => Play.IsOver, atMostSeconds: 60);
        return Play.Result;
    }

    /// <summary>Returns how often it has happened since.</summary>
    public static Func<int> Count(SCEventTypes happening)
    {
        var count = 0;
        SCEvents.Subscribe(happening, () => count++);
        return () => count;
    }

    public void Dispose() => Play.Dispose();
}
