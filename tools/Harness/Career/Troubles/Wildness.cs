/*
 * Strikes at random moments by throwing an Interruption, which breaks off what the player is doing
 * and carries a burst of blind input as its action. Whoever catches it runs that burst: a few
 * deeds picked by the person's whims, with a pause after each.
 */
using Engine.Testing;

namespace Game.Testing;

/// <summary>He taps, double-taps, drags and presses Escape without looking, and pulls at the window.</summary>
public sealed class Wildness() : Trouble(meanSecondsBetween: 15)
{
    const int MostDeeds = 8;
    const float QuickFrameSeconds = 1 / 30f, LongestPauseSeconds = 0.6f;

    static readonly Vector2[] shapes = [new(540, 960), new(1280, 720), new(800, 800), new(360, 780), new(1720, 720)];
    /// <summary>
    /// Repeats set the odds: of ten entries three are taps and three double taps, the others one
    /// each.
    /// </summary>
    static readonly Action<Person>[] deeds = [Tap, Tap, Tap, DoubleTap, DoubleTap, DoubleTap, Drag, Wheel, Escape, Reshape];

    protected override void Strike(Life life) => throw new Interruption(() => RunWild(life.Person));

    static void RunWild(Person person)
    {
        // The upper bound is left out, so a burst has one to eight deeds.
        for (var left = person.Whims.Whole(1, MostDeeds + 1); left > 0; left--)
        {
            person.Whims.Pick(deeds)(person);
            person.Pause(person.Whims.Between(0, LongestPauseSeconds));
        }
    }

    static Vector2 Anywhere(Person person) => Window.Size * new Vector2(person.Whims.Fraction(), person.Whims.Fraction());

    /// <summary>Three times out of four on a button.</summary>
    static Vector2 Target(Person person) =>
        person.Whims.Whole(0, 4) > 0 && person.AnyButton() is { } button ? Sight.WayTo(button)!.Value : Anywhere(person);

    static void Tap(Person person) => Click(person, Target(person));

    static void DoubleTap(Person person)
    {
        var place = Target(person);
        Click(person, place);
        // Same place again, even if the first click has changed what lies there, so Click looks
        // for taboos anew.
        Click(person, place);
    }

    static void Click(Person person, Vector2 place)
    {
        // A blind place may fall on a taboo button, though AnyButton never offers one.
        if (Taboos.Cover(place)) return;
        Log.Write("WILD", $"tap on {Screen.ButtonAt(place)?.Path ?? $"{place}"}");
        // Down and up each need a frame of their own for the game to notice both.
        foreach (var isDown in (bool[])[true, false])
        {
            Touches.Set(0, place, isDown);
            person.Game.Game.Frame(QuickFrameSeconds);
        }
        person.LetGo();
    }

    static void Drag(Person person)
    {
        var (from, to) = (Target(person), Anywhere(person));
        if (Taboos.Cover(from)) return;
        Log.Write("WILD", $"drag from {from} to {to}");
        person.Game.Game.Swipe(from, to, person.Whims.Between(0.1f, 0.5f));
    }

    static void Wheel(Person person) => person.Game.Game.Wheel(Anywhere(person), person.Whims.Whole(-5, 6));

    static void Escape(Person person)
    {
        Log.Write("WILD", "Escape");
        person.Game.Game.Press(Key.Escape);
    }

    static void Reshape(Person person)
    {
        Window.Resize(person.Whims.Pick(shapes));
        Log.Write("WILD", $"window {Window.Size}");
        person.Game.Game.Frames();
    }
}
