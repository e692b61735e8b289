namespace Engine.Animation;

/// <summary>The keys of one track, with a curve through them that never swings past them: what is held still stays still.</summary>
sealed class Keys
{
    /// <summary>Seconds. Keys that are nearer to each other are one.</summary>
    const float SameTime = 1e-4f;

    /// <summary>Sharp means full speed at this moment, as in a kick.</summary>
    public readonly record struct Key(float Time, Numbers Values, bool Sharp = false);

    readonly List<Key> keys = [];

    public IReadOnlyList<Key> All => keys;

    /// <summary>A key at the same time is replaced.</summary>
    public void Add(Key key)
    {
        keys.RemoveAll(other => MathF.Abs(other.Time - key.Time) < SameTime);
        keys.Insert(CountUpTo(key.Time), key);
    }

    /// <param name="loopLength">0 for keys that do not repeat</param>
    public Numbers At(float time, float loopLength = 0)
    {
        if (loopLength > 0) time -= MathF.Floor(time / loopLength) * loopLength;
        var next = CountUpTo(time);
        if (keys.Count == 1 || loopLength == 0 && next == 0) return keys[0].Values;
        if (loopLength == 0 && next == keys.Count) return keys[^1].Values;
        return Curve(Get(next - 2, loopLength), Get(next - 1, loopLength), Get(next, loopLength), Get(next + 1, loopLength), time);
    }

    int CountUpTo(float time)
    {
        var count = 0;
        while (count < keys.Count && keys[count].Time <= time) count++;
        return count;
    }

    /// <summary>Also keys before the first and after the last one, around the loop.</summary>
    Key Get(int index, float loopLength)
    {
        if (loopLength <= 0) return keys[Math.Clamp(index, 0, keys.Count - 1)];
        var rounds = (int)MathF.Floor((float)index / keys.Count);
        var key = keys[index - rounds * keys.Count];
        return key with { Time = key.Time + rounds * loopLength };
    }

    static Numbers Curve(in Key earlier, in Key from, in Key to, in Key later, float time)
    {
        var span = to.Time - from.Time;
        var t = (time - from.Time) / span;
        var result = default(Numbers);
        for (var i = 0; i < Numbers.Count; i++)
        {
            var slope = Slope(from, to, i);
            var start = from.Sharp ? slope : Tangent(Slope(earlier, from, i), slope);
            var end = to.Sharp ? slope : Tangent(slope, Slope(to, later, i));
            result[i] = float.Lerp(from.Values[i], to.Values[i], Easing.Smooth(t)) + span * t * (1 - t) * (start * (1 - t) - end * t);
        }
        return result;
    }

    static float Slope(in Key from, in Key to, int value) =>
        to.Time - from.Time < SameTime ? 0 : (to.Values[value] - from.Values[value]) / (to.Time - from.Time);

    static float Tangent(float before, float after) => before * after <= 0 ? 0 : 2 * before * after / (before + after);
}
