/*
 * Takes snapshots of the texts, pictures, icons, meters and buttons in view, keyed by widget, and
 * compares three of them taken in turn. Record equality decides whether a widget has changed.
 */
namespace Game.Testing;

/// <summary>What the player sees of one widget.</summary>
readonly record struct Appearance(string Content, bool IsChosen, bool IsEnabled, int Left, int Top)
{
    public static Dictionary<Widget, Appearance> OfAll(Person person) =>
        person.View.Where(widget => widget is Label or Picture or Icon or Meter or Button).ToDictionary(widget => widget, Of);

    /// <summary>Whether something is new, gone or different that stood still before.</summary>
    public static bool Differ(
        Dictionary<Widget, Appearance> earlier, Dictionary<Widget, Appearance> before, Dictionary<Widget, Appearance> now)
    {
        // A label reading 3, 3, 4 counts, but 2, 3, 4 does not, as it was already changing. An
        // absent widget is null, so coming and going count too.
        return before.Keys.Union(now.Keys).Any(widget =>
            Seen(now, widget) != Seen(before, widget) && Seen(before, widget) == Seen(earlier, widget));

        static Appearance? Seen(Dictionary<Widget, Appearance> view, Widget widget) =>
            view.TryGetValue(widget, out var appearance) ? appearance : null;
    }

    static Appearance Of(Widget widget)
    {
        var content = widget switch
        {
            Label label => label.Text,
            Picture picture => $"{picture.Source} {picture.Amount}",
            Icon icon => icon.Shape,
            Meter meter => $"{meter.Value}",
            _ => "",
        };
        var (place, button) = (widget.Placed, widget as Button);
        // Whole numbers hide movement within one unit. What is no button counts as enabled and not
        // chosen.
        return new(content, button?.Selected == true, button?.Enabled != false, (int)place.Left, (int)place.Top);
    }
}
