namespace Forge.Plays;

/// <summary>What makes a plan a play that can be played.</summary>
static class PlayRules
{
    const float ShortestPass = 6, LongestPass = 42, FurthestShot = 32, Shoulders = 0.8f, OffsideMargin = 0.25f;
    const int HardestPlay = 10;

    public static IEnumerable<ContentException> Faults(PlayPlan plan)
    {
        foreach (var fault in Naming(plan).Concat(Squads(plan))) yield return fault;
        // A name that stands for nobody would be told again and again below.
        var lost = Names(plan).Where(use => plan.Find(use.Name) is null).ToList();
        foreach (var (name, line) in lost) yield return line.Fault($"nobody in this play is called '{name}'");
        if (lost.Count > 0 || plan.Attack.Count == 0) yield break;
        foreach (var fault in Places(plan).Concat(Course(plan))) yield return fault;
    }

    static IEnumerable<ContentException> Naming(PlayPlan plan)
    {
        var isKnown = plan.Table == SequenceDB.AUTOPLAY_TABLE_NAME ? Enum.TryParse<SCTypes.AutoplayType>(plan.Type, out _) : SequenceMNG.TypeCheck(plan.Type);
        if (!isKnown) yield return plan.Text.Fault($"'{plan.Type}' is no kind of play");
        if (plan.Table == SequenceDB.SEQUENCES_TABLE_NAME && plan.Difficulty is < 1 or > HardestPlay) yield return plan.Text.Fault($"the difficulty goes from 1 to {HardestPlay}");
        if (plan.Idea == "") yield return plan.Text.Fault("a play needs an idea: what should the player see in it?");
        foreach (var one in plan.Attack.Concat(plan.Defence))
            if (!Enum.TryParse<SCTypes.AgentRol>(one.Role, out var role) || role == SCTypes.AgentRol.UNDEFINED) yield return one.Text.Fault($"'{one.Role}' is no role: {string.Join(", ", Enum.GetNames<SCTypes.AgentRol>().SkipLast(1))}, perhaps with a number");
    }

    static IEnumerable<ContentException> Squads(PlayPlan plan)
    {
        if (plan.Attack.Count(one => one.Starts) != 1) yield return plan.Text.Fault("one footballer of the attack must start with the 'ball', or run to a loose one");
        if (plan.Attack.Count(one => one.IsUser) != 1) yield return plan.Text.Fault("one footballer of the attack must be the 'user'");
        foreach (var one in plan.Defence) if (one.Starts || one.IsUser) yield return one.Text.Fault("a defender has neither the ball nor the user");
        foreach (var twice in plan.Attack.Concat(plan.Defence).GroupBy(one => one.Name).Where(group => group.Count() > 1)) yield return twice.Last().Text.Fault($"there are two called {twice.Key}: write {twice.Key}2");
    }

    /// <summary>Every name that another line relies on.</summary>
    static IEnumerable<(string Name, Outline Line)> Names(PlayPlan plan)
    {
        foreach (var one in plan.Attack.Concat(plan.Defence)) if (one.Marks is { } marked) yield return (marked, one.Text);
        foreach (var point in plan.Points)
        {
            foreach (var name in point.Sees.Concat(point.Runs.Select(run => run.Runner)).Concat(point.Gifts.Select(gift => gift.Receiver))) yield return (name, point.Text);
            foreach (var (defender, attacker) in point.Marks)
            {
                yield return (defender, point.Text);
                if (attacker is not null) yield return (attacker, point.Text);
            }
        }
        foreach (var lead in plan.Leads) foreach (var run in lead.Runs) yield return (run.Runner, lead.Text);
    }

    static IEnumerable<ContentException> Places(PlayPlan plan)
    {
        var all = plan.Attack.Concat(plan.Defence).ToList();
        foreach (var one in all) if (!IsOnPitch(one.Place)) yield return one.Text.Fault($"{one.Name} stands outside the pitch");
        foreach (var point in plan.Points) if (!IsOnPitch(point.Place)) yield return point.Text.Fault("this place is outside the pitch");
        foreach (var (i, one) in all.Index())
            foreach (var other in all.Skip(i + 1))
                if (!(one.InWall && other.InWall) && Vector2.Distance(one.Place, other.Place) < Shoulders) yield return other.Text.Fault($"{other.Name} stands in {one.Name}");
    }

    static IEnumerable<ContentException> Course(PlayPlan plan)
    {
        if (!plan.Points.Exists(point => point.CanShoot)) yield return plan.Text.Fault("nobody can shoot in this play");
        foreach (var point in plan.Points) foreach (var fault in Kicks(plan, point)) yield return fault;
        foreach (var lead in plan.Leads) if (lead.To is { } name && !plan.Points.Exists(point => point.Name == name)) yield return lead.Text.Fault($"no pass or shot has the name '{name}'");

        var start = plan.Attack.Find(one => one.Starts);
        if (start is null) yield break;
        var first = plan.Points.Find(point => IsInside(start.Place, point));
        if (first is null && !plan.Points.Exists(point => point.Kick < 2 && point.Place.Y + point.Size.Y / 2 >= start.Place.Y)) yield return start.Text.Fault($"{start.Name} has no place ahead to run to");
        if (plan.Points.Exists(point => point.Kick >= 2) && first is not { Kick: >= 2 }) yield return start.Text.Fault($"{start.Name} must stand where the set piece is taken");
        // Whoever takes a corner or a free kick is behind the others, and nobody is offside from a corner.
        if (first is { Kick: 4 } || plan.Defence.Count == 0) yield break;
        var last = Math.Max(plan.Defence.Max(one => one.Place.Y), Math.Max(0, (plan.LooseBall ?? start.Place).Y));
        foreach (var one in plan.Attack) if (one.Place.Y > last + OffsideMargin) yield return one.Text.Fault($"{one.Name} is offside from the start");
    }

    static IEnumerable<ContentException> Kicks(PlayPlan plan, PlannedPoint point)
    {
        var toGoal = Vector2.Distance(point.Place, PlayPlan.GoalCentre);
        if (point.CanShoot && toGoal > FurthestShot) yield return point.Text.Fault($"the goal is {toGoal:0} metres away: nobody scores from there");
        if (!point.CanPass) yield break;
        var places = plan.Attack.Select(one => one.Place).Concat(plan.Runs.Select(run => run.To));
        if (!places.Any(place => Vector2.Distance(place, point.Place) is > ShortestPass and < LongestPass)) yield return point.Text.Fault("nobody is in reach of a pass from here");
    }

    static bool IsOnPitch(Vector2 place) => MathF.Abs(place.X) <= PlayPlan.HalfWidth && MathF.Abs(place.Y) <= PlayPlan.HalfLength;
    static bool IsInside(Vector2 place, PlannedPoint point) => Vector2.Abs(place - point.Place) is var gap && gap.X <= point.Size.X / 2 && gap.Y <= point.Size.Y / 2;
}
