using Engine.Interface;

namespace Engine.Testing;

/// <summary>Finds what a player can see, by a path or by the text on it.</summary>
public static class Sight
{
    const int MostDescribed = 40;

    /// <summary>The middle of a thing in the window's pixels, or null while it is not shown.</summary>
    public static Vector2? PlaceOf(string pathOrText)
    {
        var things = Named(pathOrText).ToList();
        if (things.Count == 0) things.AddRange(Labels().Where(label => label.Text == pathOrText));
        return things.Select(thing => thing is Widget widget ? PlaceOf(widget) : PlaceInSpace(thing))
            .FirstOrDefault(place => place is not null);
    }

    /// <summary>All that is shown on the screens, from the back to the front. Some of it may be covered or scrolled away.</summary>
    public static List<Widget> Widgets()
    {
        var found = new List<Widget>();
        foreach (var screen in Screen.Shown) Collect(screen.Widgets);
        return found;

        void Collect(Widget widget)
        {
            if (!widget.Active) return;
            found.Add(widget);
            for (var i = 0; i < widget.Children.Count; i++)
                if (widget.Children[i] is Widget part) Collect(part);
        }
    }

    /// <summary>Where a tap reaches a button, or null while it is covered, out of view or switched off.</summary>
    public static Vector2? WayTo(Button button) =>
        PlaceOf(button) is { } place && Screen.ButtonAt(place) == button ? place : null;

    /// <summary>What a picture shows, whatever name it was asked for by.</summary>
    public static string ImageOf(Picture picture) => string.Join(' ', picture.Words);

    /// <summary>Whether a press at this place in the window would be taken for the second one of a double click, and do nothing.</summary>
    public static bool IsTooNew(Vector2 place) =>
        Screen.ButtonAt(place) is { } button && LastPress.Surprises(button, button.Root!.Units(place));

    /// <summary>A button that can be pressed although nobody would hear of it, if there is one.</summary>
    public static Button? DeadButton() =>
        Widgets().OfType<Button>().FirstOrDefault(button => !button.HasListeners && WayTo(button) is not null);

    /// <summary>The texts that are shown now, for messages.</summary>
    public static string Describe() =>
        string.Join(", ", Labels().Where(label => label.Text != "" && PlaceOf(label) is not null).Select(label => label.Text)
            .Distinct().Take(MostDescribed).DefaultIfEmpty("no text"));

    static IEnumerable<Label> Labels() =>
        Screen.Shown.Reverse().SelectMany(screen => screen.Widgets.All<Label>()).Where(label => label.IsShown);

    /// <summary>A whole path, or the last names of one.</summary>
    static IEnumerable<SceneObject> Named(string path)
    {
        if (path.StartsWith('/')) return Scenes.Root.FindOrNone(path) is { ActiveInHierarchy: true } found ? [found] : [];
        var named = new List<SceneObject>();
        Collect(Scenes.Root);
        return named;

        // A script that waits asks in every frame, so what is switched off is not even looked into.
        void Collect(SceneObject thing)
        {
            if (!thing.ActiveInHierarchy) return;
            if (thing.Name != "" && path.EndsWith(thing.Name, StringComparison.Ordinal) && thing.Path.EndsWith("/" + path))
                named.Add(thing);
            for (var i = 0; i < thing.Children.Count; i++) Collect(thing.Children[i]);
        }
    }

    static Vector2? PlaceOf(Widget widget)
    {
        if (!widget.IsShown) return null;
        var seen = widget.Bounds is { Width: > 0, Height: > 0 } ? widget.ScreenArea : widget.Placed;
        if (seen == SKRect.Empty && widget.Placed != seen) return null;
        var place = new Vector2(seen.MidX, seen.MidY) * widget.Root!.Scale;
        return IsInside(place) ? place : null;
    }

    static Vector2? PlaceInSpace(SceneObject thing)
    {
        if (Space.Camera.MainOrNone is not { } camera || camera.ToViewport(thing.Position).Z < 0) return null;
        var place = camera.ToScreen(thing.Position);
        return IsInside(place) ? place : null;
    }

    static bool IsInside(Vector2 place) => place.X >= 0 && place.Y >= 0 && place.X <= Window.Size.X && place.Y <= Window.Size.Y;
}
