using Game.Testing;

namespace Tests.Visual;

/// <summary>Steps on the pitch.</summary>
public abstract partial class VisualScene
{
    protected static readonly Vector3 TopCorner = new(3, 2, 45), LeftOfGoal = new(-7, 1, 45);

    PlayTry? attempt;
    int stills;

    /// <summary>The play that Play has started.</summary>
    protected PlayTry Attempt => attempt ?? throw new InvalidOperationException($"{GetType().Name} has not called Play");

    /// <summary>Launches a stored play and runs it until time stops for the swipe. The first one starts the game with the seed.</summary>
    protected void Play(string name, int seed = 1, Action<SCSequenceConfig>? change = null)
    {
        attempt ??= Use(new PlayTry(seed));
        Step($"play {name}");
        var request = TryoutPlay.Request(SequenceDB.Instance.GetSequence(name));
        change?.Invoke(request);
        attempt.Launch(request);
        attempt.Continue();
    }

    /// <summary>From the ball to a point of the world. A bulge is the share of the way by which the finger strays to the right.</summary>
    protected void Swipe(Vector3 to, float bulge = 0)
    {
        Step($"swipe to {to}");
        Attempt.Swipe(to, bulge);
    }

    /// <summary>Until time stops for the next swipe or the play is over.</summary>
    protected void PlayOn()
    {
        Step("play on");
        Attempt.Continue();
    }

    /// <summary>A picture whose number tells its place among the others.</summary>
    protected void Still(string name) => Picture($"{++stills:00} {name}");

    protected void Film(string name, int count, float everySeconds)
    {
        for (var i = 0; i < count; i++)
        {
            Seconds(everySeconds);
            Still(name);
        }
    }
}
