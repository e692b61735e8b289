namespace Tests.Visual;

/// <summary>
/// A piece of the game, played step by step. In the tests it runs by itself; in "./browse" a person steps through it and sees it in 3D.
/// Every class of this kind is found by itself. Its steps are plain code: whatever runs a test game's frames is shown.
/// </summary>
public abstract partial class VisualScene
{
    /// <summary>How long a step waits for what it names.</summary>
    const float PatienceSeconds = 10;

    readonly Stack<IDisposable> used = new();
    IAudience audience = null!;

    public static IReadOnlyList<Type> All { get; } =
    [
        .. typeof(VisualScene).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(VisualScene)) && type is { IsAbstract: false, IsNested: false })
            .OrderBy(type => type.Name, StringComparer.Ordinal),
    ];

    protected static TestGame Running => TestGame.Current;

    protected abstract void Steps();

    /// <summary>Fails at the first step that does.</summary>
    public static void Run(Type kind, IAudience audience)
    {
        var scene = (VisualScene)Activator.CreateInstance(kind)!;
        scene.audience = audience;
        Window.Resize(new(540, 960));
        try
        {
            scene.Steps();
            if (Running.Lines(Missing.LogTag).FirstOrDefault() is { } missing) throw scene.Failure(missing);
            audience.AfterLastStep();
        }
        finally
        {
            while (scene.used.TryPop(out var thing)) thing.Dispose();
        }
    }

    /// <summary>Names what the following code does. A person's run stops before it.</summary>
    protected void Step(string what) => audience.BeforeStep(what);

    /// <summary>Starts a game of its own with these scenes.</summary>
    protected void Open(params string[] scenes) => Use(new TestGame()).Load(scenes);

    /// <summary>For a fixture that starts the game in the place of Open. It is disposed of when the scene ends.</summary>
    protected T Use<T>(T fixture) where T : IDisposable
    {
        used.Push(fixture);
        return fixture;
    }

    /// <summary>Changes the window, which starts at 540 x 960.</summary>
    protected void Resize(int width, int height)
    {
        Step($"the window becomes {width} x {height}");
        Window.Resize(new(width, height));
        Running.Frames();
    }

    /// <summary>Real time.</summary>
    protected void Seconds(float seconds)
    {
        Step($"wait {seconds} s");
        Running.Seconds(seconds);
    }

    protected void Until(string what, Func<bool> holds, float atMostSeconds = PatienceSeconds)
    {
        Step($"wait until {what}");
        WaitUntil(what, holds, atMostSeconds);
    }

    /// <summary>Waits until a player can see it.</summary>
    protected void Expect(string pathOrText) => Until($"{pathOrText} is shown", () => Sight.PlaceOf(pathOrText) is not null);

    protected void Tap(string pathOrText)
    {
        Step($"tap {pathOrText}");
        WaitUntil($"{pathOrText} is shown", () => Sight.PlaceOf(pathOrText) is not null, PatienceSeconds);
        Running.Tap(Sight.PlaceOf(pathOrText)!.Value);
    }

    protected void Press(Key key)
    {
        Step($"press {key}");
        Running.Press(key);
    }

    /// <summary>Into the text field that was tapped last.</summary>
    protected void TypeText(string text)
    {
        Step($"type {text}");
        Running.Type(text);
    }

    /// <summary>Towards the end of the list that it is in, and until that list rests.</summary>
    protected void Wheel(string pathOrText, float notches)
    {
        Expect(pathOrText);
        Running.Wheel(Sight.PlaceOf(pathOrText)!.Value, notches);
        Running.Seconds(0.6f);
    }

    /// <summary>Lets hours pass on the device's clock and on the service's.</summary>
    protected void Hours(double hours)
    {
        Step($"{hours} hours pass");
        Running.Hours(hours);
    }

    protected void Check(string what, Func<bool> holds)
    {
        if (!holds()) throw Failure($"it is not so that {what}");
        audience.Checked(what);
    }

    /// <summary>Keeps what is shown now. No time passes. Whatever looks like a button in it must be one.</summary>
    protected void Picture(string name)
    {
        audience.TakePicture(GetType().Name, name.Replace(' ', '-'));
        if (Sight.DeadButton() is { } dead) throw Failure($"nobody listens to the button {dead.Path}");
    }

    void WaitUntil(string what, Func<bool> holds, float atMostSeconds)
    {
        try { Running.Until(holds, atMostSeconds); }
        catch (TimeoutException) { throw Failure($"waited {atMostSeconds} seconds until {what}"); }
    }

    InvalidOperationException Failure(string why) => new($"{GetType().Name}: {why}. Shown: {Sight.Describe()}");
}
