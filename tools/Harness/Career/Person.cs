using Engine.Testing;

namespace Game.Testing;

/// <summary>Somebody at the window: he taps only what he can see and reach. Habits and errands tell him what he wants.</summary>
public sealed class Person(CareerTry game, int seed)
{
    /// <summary>Seconds between two looks at the window, and until he gives up waiting for one thing.</summary>
    public const float GlanceSeconds = 0.3f, PatienceSeconds = 60;
    const int WheelNotches = 3;

    readonly List<Habit> habits = [.. Types.OneOfEach<Habit>().OrderByDescending(habit => habit.Rank)];
    List<Widget> view = [];
    int frameOfView = -1;

    public CareerTry Game => game;
    /// <summary>His own whims, which change nothing in the game's luck.</summary>
    public DiceCup Whims { get; } = new(seed);
    /// <summary>Matches and matchdays on the bench since the career began.</summary>
    public int Matchdays { get; internal set; }
    public TimeSpan Waited { get; private set; }
    public Deeds Deeds { get; } = new();
    public SeenLayouts Layouts { get; } = new();
    public SeenMessages Messages { get; } = new();
    /// <summary>He trains his skills and upgrades his cards.</summary>
    public bool IsDiligent { get; set; } = true;
    /// <summary>The game server of a friend, if he has one.</summary>
    public LocalServer? Server { get; set; }

    /// <summary>What is shown in this frame, the front last.</summary>
    public IReadOnlyList<Widget> View
    {
        get
        {
            if (frameOfView == Clock.FrameNumber) return view;
            (view, frameOfView) = (Sight.Widgets(), Clock.FrameNumber);
            Layouts.Note(view);
            Messages.Note(view);
            return view;
        }
    }

    /// <summary>The shown widgets whose path ends like this, the front first.</summary>
    public IEnumerable<Widget> Find(string path) =>
        View.Reverse().Where(widget => widget.Name != "" && path.EndsWith(widget.Name, StringComparison.Ordinal)
            && widget.Path.EndsWith("/" + path, StringComparison.Ordinal));

    public bool Sees(string path) => Find(path).Any();
    public bool Reaches(string path) => Find(path).OfType<Button>().Any(button => Sight.WayTo(button) is not null);
    public IEnumerable<Button> ButtonsInReach() => View.OfType<Button>().Where(button => Sight.WayTo(button) is not null);

    /// <summary>One of those in reach that are not taboo, by his whim.</summary>
    public Button? AnyButton(Func<Button, bool>? suits = null) =>
        ButtonsInReach().Where(button => !Taboos.Include(button) && suits?.Invoke(button) != false).ToList() is [_, ..] all
            ? Whims.Pick(all)
            : null;

    /// <summary>Taps the first of these buttons that he reaches now.</summary>
    public bool TryTap(params string[] paths) => paths.SelectMany(Find).OfType<Button>().Any(TryTap);

    /// <summary>False also when the button has slid away under his finger, as on a panel that is still moving in.</summary>
    public bool TryTap(Button button)
    {
        if (Sight.WayTo(button) is not { } place) return false;
        var isTapped = false;
        void Notice(Button tapped) => isTapped |= tapped == button;
        Button.AnyTapped += Notice;
        try { game.Game.Tap(place); }
        finally { Button.AnyTapped -= Notice; }
        return isTapped;
    }

    /// <summary>Waits for a button, scrolls to it and taps it. What comes in between he answers as he always does.</summary>
    public void Tap(string path) => Until($"he reaches {path}", () => TryTap(path) || ScrollTo(Find(path).FirstOrDefault()));

    public void Tap(Button button) => Until($"he reaches {button}", () => button.Exists() && (TryTap(button) || ScrollTo(button)));

    /// <summary>At a place given in shares of the window, from the upper left.</summary>
    public void TapAt(float across = 0.5f, float down = 0.5f) => game.Game.Tap(Window.Size * new Vector2(across, down));

    /// <summary>He takes his hands off mouse and keyboard, wherever they are.</summary>
    public void LetGo()
    {
        // A lifted finger stays among the touches until it is reported once more, as the window does in each frame.
        Touches.Set(0, Touches.Pointer, isDown: false);
        Touches.Set(0, Touches.Pointer, isDown: false);
        Touches.Wheel = 0;
        Keyboard.Clear();
    }

    public void Pause(float seconds = GlanceSeconds) => game.Game.Seconds(seconds);

    /// <summary>He minimises the game and does something else.</summary>
    public void WaitFor(TimeSpan time)
    {
        Waited += time;
        game.Minimise(time);
        Pause(1);
    }

    public void Until(string what, Func<bool> holds)
    {
        for (var start = Clock.Real; !holds(); Pause())
        {
            if (Clock.Real - start > PatienceSeconds) throw new StuckException($"he waited in vain until {what}");
            Act(leastRank: Habit.Interruption);
        }
    }

    /// <summary>Follows the first habit that fits what he sees.</summary>
    internal bool Act(int leastRank = int.MinValue) => habits.TakeWhile(habit => habit.Rank >= leastRank).Any(habit => habit.Act(this));

    /// <summary>Turns the wheel towards a widget that its list has moved out of view. Always false: he has not tapped it yet.</summary>
    bool ScrollTo(Widget? widget)
    {
        if (widget?.AboveOrNone<Scroll>() is not { } list) return false;
        var (middle, away) = (list.Position.AsVector2(), widget.Position - list.Position);
        var notches = MathF.Sign(list.Look.Flow == Flow.Row ? away.X : away.Y) * WheelNotches;
        if (!list.Look.Paged) game.Game.Wheel(middle * list.Root!.Scale, notches);
        return false;
    }
}
