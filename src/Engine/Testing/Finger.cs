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
        while (Clock.Real - start < seconds)
        {
            Touches.Set(id, At(way, (Clock.Real - start) / seconds), isDown: true);
            yield return Clock.FrameNumber;
        }
        Touches.Set(id, way[^1], isDown: true);
        yield return Clock.FrameNumber;
        Touches.Set(id, way[^1], isDown: false);
        yield return Clock.FrameNumber;
        Touches.Set(id, way[^1], isDown: false);
    }

    /// <summary>The place after a share of the whole way.</summary>
    static Vector2 At(IReadOnlyList<Vector2> way, float part)
    {
        var left = part * way.Zip(way.Skip(1), Vector2.Distance).Sum();
        for (var i = 1; i < way.Count; i++)
        {
            var length = Vector2.Distance(way[i - 1], way[i]);
            if (left < length) return Vector2.Lerp(way[i - 1], way[i], left / length);
            left -= length;
        }
        return way[^1];
    }
}
