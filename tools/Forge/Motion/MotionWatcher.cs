namespace Forge.Motion;

/// <summary>
/// Watches bodies frame by frame as they are drawn, and counts what the eye would mind: feet that slide and joints that jump.
/// </summary>
sealed class MotionWatcher(float frameSeconds)
{
    /// <summary>
    /// Metres. A toe joint below this height is on the grass, and a body that moves further in a frame was put elsewhere.
    /// </summary>
    const float OnGrass = .032f, Elsewhere = .6f;
    /// <summary>Metres a second by which a joint's speed may change within a frame, seen from the hips.</summary>
    const float Jump = 12;

    sealed class Tally
    {
        public float Seconds, Metres, StoodSeconds, Slid;
        public int Jumps;
    }

    sealed record Seen(Vector3[] Joints, Vector3[]? Earlier, string State, string StateBefore, bool IsChanging);

    readonly Dictionary<Animator, Seen> last = [];
    readonly SortedDictionary<string, Tally> states = [];

    public static Matrix4x4[] DrawnBones(Animator body) => [.. body.Bones.ToArray().Select(bone => bone * body.Object.DrawnPlace)];

    public void Watch(Animator body)
    {
        var joints = DrawnBones(body).Select(bone => bone.Translation).ToArray();
        var before = last.GetValueOrDefault(body);
        if (before is not null && Vector3.Distance(before.Joints[0], joints[0]) > Elsewhere) before = null;
        var isSameChange = before is { IsChanging: true } && before.State == body.StateName();
        var stateBefore = isSameChange ? before!.StateBefore : before?.State ?? "";
        var now = last[body] = new(joints, before?.Joints, body.StateName(), stateBefore, body.IsChanging());
        if (before is not null && Clock.Frame > 0) Count(before, now);
    }

    void Count(Seen before, Seen now)
    {
        var name = now.IsChanging ? $"{now.StateBefore} > {now.State}" : now.State;
        if (!states.TryGetValue(name, out var tally)) states[name] = tally = new();
        tally.Seconds += Clock.Frame;
        tally.Metres += ((now.Joints[0] - before.Joints[0]) with { Y = 0 }).Length();
        foreach (var toe in new[] { (int)Bone.ToeL, (int)Bone.ToeR })
        {
            if (Math.Max(before.Joints[toe].Y, now.Joints[toe].Y) > OnGrass) continue;
            tally.StoodSeconds += Clock.Frame;
            tally.Slid += ((now.Joints[toe] - before.Joints[toe]) with { Y = 0 }).Length();
        }
        if (before.Earlier is not { } earlier) return;
        Vector3 Jolt(int bone) => now.Joints[bone] - 2 * before.Joints[bone] + earlier[bone];
        var withoutFingers = Enumerable.Range(0, (int)Bone.FingersL);
        if (withoutFingers.Any(bone => Vector3.Distance(Jolt(bone), Jolt(0)) > Jump * frameSeconds)) tally.Jumps++;
    }

    public void Report()
    {
        Console.WriteLine($"{"",-34}{"seconds",8}{"pace m/s",10}{"slide cm/s",12}{"jumps",7}");
        foreach (var (name, tally) in states) Tell(name, [tally]);
        Tell("all", [.. states.Values]);
    }

    static void Tell(string name, Tally[] tallies)
    {
        var slide = 100 * tallies.Sum(tally => tally.Slid) / Math.Max(tallies.Sum(tally => tally.StoodSeconds), .01f);
        var seconds = tallies.Sum(tally => tally.Seconds);
        var pace = tallies.Sum(tally => tally.Metres) / seconds;
        Console.WriteLine($"{name,-34}{seconds,8:0.0}{pace,10:0.0}{slide,12:0.0}{tallies.Sum(tally => tally.Jumps),7}");
    }
}
