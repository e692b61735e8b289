namespace Engine.Testing;

/// <summary>A finger that moves by itself, for scripts and tests.</summary>
public static class Finger
{
    /// <summary>Goes down at the first place, through all others at one speed, and up at the last. Run a frame for each item.</summary>
    public static IEnumerable<int> Along(IReadOnlyList<Vector2> way, float seconds, int id = 0)
    {
        var start = Clock.Real;
        Touches.Set(id, way[0], isDown: true);
        yield return Clock.FrameNumber;
        for (var part = 0f; part < 1;)
        {
            var before = At(way, part);
            part = seconds > 0 ? (Clock.Real - start) / seconds : 1;
            var now = At(way, part);
            Touches.Set(id, now.Place, isDown: true, [.. way.Take(before.Next..now.Next)]);
            yield return Clock.FrameNumber;
        }
        Touches.Set(id, way[^1], isDown: false);
        yield return Clock.FrameNumber;
        Touches.Set(id, way[^1], isDown: false);
    }

    /// <summary>Like a person who looks before he taps: what has only just come there gets its time. Run a frame for each item.</summary>
    public static IEnumerable<int> Tap(Vector2 place, float seconds)
    {
        while (Sight.IsTooNew(place)) yield return Clock.FrameNumber;
        foreach (var frame in Along([place], seconds)) yield return frame;
    }

    /// <summary>The mouse goes there, turns its wheel towards the end of a list, and leaves. Run a frame for each item.</summary>
    public static IEnumerable<int> TurnWheel(Vector2 place, float notches)
    {
        (Touches.Pointer, Touches.Wheel) = (place, -notches);
        yield return Clock.FrameNumber;
        (Touches.Pointer, Touches.Wheel) = (default, 0);
    }

    /// <summary>The place after a share of the whole way, and which of the way's places comes next.</summary>
    static (Vector2 Place, int Next) At(IReadOnlyList<Vector2> way, float part)
    {
        if (part >= 1) return (way[^1], way.Count);
        var left = part * way.Zip(way.Skip(1), Vector2.Distance).Sum();
        for (var i = 1; i < way.Count; i++)
        {
            var length = Vector2.Distance(way[i - 1], way[i]);
            if (left < length) return (Vector2.Lerp(way[i - 1], way[i], left / length), i);
            left -= length;
        }
        return (way[^1], way.Count);
    }
}
