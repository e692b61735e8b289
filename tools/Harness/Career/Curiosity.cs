using Engine.Testing;

namespace Game.Testing;

/// <summary>
/// The tireless player in another mood: he presses every button that he can find between two matches, each once, and of equal rows the
/// first. He notes what he sees no difference after, and what he cannot leave by a way out or by a tap beside all buttons.
/// </summary>
public sealed class Curiosity(Life life)
{
    const float StillSeconds = 0.4f, NervousSeconds = 0.2f, ArrivalSeconds = 0.6f, MostSecondsToAnswer = 3, MostSecondsToLeave = 40;
    const int NervousClicks = 6;

    /// <summary>Games are only left by playing them, and another kit is seen on the footballers alone.</summary>
    static readonly string[] leftOut =
        ["Button_PlayPairs", "Button_BlackJack", "Button_HighCard", "Button_HorseRacing", "Button_ChangeKit"];

    readonly HashSet<int> pressed = [];
    /// <summary>The paths that lead from Home to something that he has seen and not yet pressed.</summary>
    readonly Dictionary<int, string[]> waiting = [];
    /// <summary>What he has pressed since he left Home.</summary>
    readonly List<string> way = [];
    (int Coins, int Gems, int Energy) purse;
    int payments;

    public int Pressed => pressed.Count;
    public List<string> Faults { get; } = [];
    /// <summary>After each press he clicks on at the same place, which must not cost him anything more.</summary>
    public bool IsNervous { get; init; }
    public List<string> PaidTwice { get; } = [];

    Person Person => life.Person;

    public void PressEverything()
    {
        life.GoHome();
        TestGame.FrameEnded += CountPayments;
        do
        {
            while (FindNew() is { } button) Press(button);
            Leave();
        }
        while (FindNew() is not null || ReturnToWaiting());
        TestGame.FrameEnded -= CountPayments;
    }

    /// <summary>Goes to the next place where he has left something. False when there is none.</summary>
    bool ReturnToWaiting()
    {
        while (waiting.Count > 0)
        {
            var (kind, steps) = waiting.First();
            waiting.Remove(kind);
            foreach (var step in steps.TakeWhile(step => Person.TryTap(step)))
            {
                way.Add(step);
                Person.Pause(ArrivalSeconds);
            }
            if (FindNew() is not null) return true;
            Leave();
        }
        return false;
    }

    void Press(Button button)
    {
        if (Life.IsOnHome(Person)) way.Clear();
        var (kind, path) = (KindOf(button), button.Path.TrimStart('/'));
        pressed.Add(kind);
        waiting.Remove(kind);
        foreach (var other in Person.ButtonsInReach().Where(IsNew)) waiting.TryAdd(KindOf(other), [.. way]);
        (payments, var place) = (0, Sight.WayTo(button));
        if (!IsAnswered(button) && !IsAnsweredAfterNeighbour(button)) Faults.Add($"nothing happens after {path}");
        for (var click = 0; click < NervousClicks && IsNervous && place is { } same && !Taboos.Cover(same); click++)
        {
            life.Game.Game.Click(same);
            Person.Pause(NervousSeconds);
        }
        if (payments > 1) PaidTwice.Add($"{path}, {payments} times");
        way.Add(path);
        Person.Pause(ArrivalSeconds);
    }

    /// <summary>Only between matches: in one on paper nobody clicks.</summary>
    void CountPayments()
    {
        if (!CareerTry.IsAtHome) return;
        var (player, before) = (PlayerMNG.Instance, purse);
        purse = (player.getCoins, player.Gems, player.getEnergyPieces());
        if (purse.Coins < before.Coins || purse.Gems < before.Gems || purse.Energy < before.Energy) payments++;
    }

    Button? FindNew() => Person.ButtonsInReach().FirstOrDefault(IsNew);

    /// <summary>The chosen one of several tabs has nothing left to do, and a field waits for letters.</summary>
    bool IsNew(Button button) => !pressed.Contains(KindOf(button)) && !Taboos.Include(button)
        && button is not (Input or Slider or { Selected: true }) && !leftOut.Contains(button.Name);

    /// <summary>Rows of one list are made from the same designs.</summary>
    static int KindOf(Button button)
    {
        var kind = new HashCode();
        for (Widget? widget = button; widget is not null; widget = widget.Outer) kind.Add(widget.Design);
        return kind.ToHashCode();
    }

    /// <summary>Whether anything has changed that does not change by itself.</summary>
    bool IsAnswered(Button button)
    {
        var earlier = Appearance.OfAll(Person);
        Person.Pause(StillSeconds);
        var before = Appearance.OfAll(Person);
        if (!button.Exists() || !Person.TryTap(button)) return true;
        for (var start = Clock.Real; Clock.Real - start < MostSecondsToAnswer; Person.Pause())
            if (Appearance.Differ(earlier, before, Appearance.OfAll(Person))) return true;
        return false;
    }

    /// <summary>A tab or a row may have been the chosen one. It is not after a press on the one beside it.</summary>
    bool IsAnsweredAfterNeighbour(Button button) =>
        Person.ButtonsInReach().FirstOrDefault(other => other != button && other.Parent == button.Parent) is { } neighbour
        && Person.TryTap(neighbour) && IsAnswered(button);

    void Leave()
    {
        for (var start = Clock.Real; !Life.IsOnHome(Person) && Clock.Real - start < MostSecondsToLeave; Person.Pause())
            if (!Person.Act(leastRank: Habit.Interruption) && !FindsTheWayHome.TakeWayOut(Person) && !Person.TryTap("Button_Cancel"))
                TapBesideButtons();
        if (!Life.IsOnHome(Person)) Faults.Add($"no button leads back from {way.LastOrDefault()}, where this is shown: {Sight.Describe()}");
        life.GoHome();
        way.Clear();
    }

    void TapBesideButtons()
    {
        var places = Enumerable.Range(1, 9).Select(tenth => Window.Size * new Vector2(0.5f, tenth / 10f));
        if (places.Cast<Vector2?>().FirstOrDefault(place => Screen.ButtonAt(place!.Value) is null) is { } place) life.Game.Game.Tap(place);
    }
}
