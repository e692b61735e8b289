namespace Tests.Motion;

/// <summary>Bodies on an empty pitch, with nothing but their machines.</summary>
sealed class MotionGame(float frameSeconds = 1 / 500f) : IDisposable
{
    public TestGame Game { get; } = new(frameSeconds: frameSeconds);

    public Animator Add(string machine, Vector3 place = default)
    {
        var thing = new SceneObject("Body") { Position = place };
        thing.Add<SaveListener>();
        var body = thing.Add(new Animator { Machine = MotionLibrary.Machine(machine), KeepsFeet = true });
        Scenes.Active.Add(thing);
        Game.Frames();
        return body;
    }

    /// <summary>Returns how long it took.</summary>
    public float SecondsUntil(Func<bool> condition)
    {
        var start = Clock.Game;
        Game.Until(condition, 5);
        return Clock.Game - start;
    }

    public void Dispose() => Game.Dispose();

    /// <summary>Stands in for the goalkeeper, whom his clips call.</summary>
    public sealed class SaveListener : Component
    {
        public int SavesEnded { get; private set; }

        public void OnParadaFinalizada() => SavesEnded++;
    }
}
