namespace Forge.Plays;

/// <summary>Reads plays from content/plays. What it does not understand is a fault with file and line.</summary>
static class PlayReader
{
    static readonly Vector2 usualBox = new(6, 6);
    static readonly string[] kicks = ["kick", "cross", "freekick", "freekick-pass", "corner", "penalty", "drill"];
    static readonly Dictionary<string, string> skills = new() { ["power"] = "Power", ["technique"] = "Technique", ["freekicks"] = "FreeKicks", ["strength"] = "Strength", ["speed"] = "Speed" };

    public static IEnumerable<PlayPlan> ReadAll() =>
        Directory.EnumerateFiles(Content.PathOf("plays"), "*.play").Order(StringComparer.Ordinal).SelectMany(file => Outline.Read(file).Children).Select(Read);

    static PlayPlan Read(Outline text)
    {
        if (text.Key != "play") throw text.Fault($"a play begins with 'play NAME KIND DIFFICULTY', not with '{text.Key}'");
        var kind = text.Word(2, "the kind");
        // Kinds of automatic plays are written with their table: "auto-Standard".
        var isAutomatic = kind.StartsWith("auto-");
        var plan = new PlayPlan(text.Word(1, "a name"), isAutomatic ? "Autoplay" : "Sequences", isAutomatic ? kind["auto-".Length..] : kind, isAutomatic ? 0 : (int)text.Number(3), text);
        foreach (var line in text.Children) ReadLine(plan, line);
        return plan;
    }

    static void ReadLine(PlayPlan plan, Outline line)
    {
        switch (line.Key)
        {
            case "idea": plan.Idea = line.Word(1, "the idea"); break;
            case "attack": foreach (var one in line.Children) plan.Attack.Add(ReadFootballer(one, plan.Attack.Count)); break;
            case "defence": foreach (var one in line.Children) plan.Defence.Add(ReadFootballer(one, plan.Attack.Count + plan.Defence.Count)); break;
            case "pass": ReadPoint(plan, line, canPass: true, canShoot: false); break;
            case "shoot": ReadPoint(plan, line, canPass: false, canShoot: true); break;
            case "choose": ReadPoint(plan, line, canPass: true, canShoot: true); break;
            case "lead": ReadLead(plan, line); break;
            case "ball": plan.LooseBall = Place(line, 1); break;
            case "goalkeeper": ReadGoalkeeper(plan, line); break;
            default: throw line.Fault($"'{line.Key}' is no part of a play: idea, attack, defence, pass, shoot, choose, lead, ball or goalkeeper");
        }
    }

    /// <summary>"DC -4 27 faces 0 45": a role, which may have a number behind it, and a place.</summary>
    static PlannedFootballer ReadFootballer(Outline line, int id)
    {
        var footballer = new PlannedFootballer(line.Key, line.Key.TrimEnd('1', '2', '3', '4', '5'), id, Place(line, 1), line);
        var words = new Words(line, 3);
        while (words.Next() is { } word)
            switch (word)
            {
                case "ball": footballer.Starts = true; break;
                case "user": footballer.IsUser = true; break;
                case "wall": footballer.InWall = true; break;
                case "zone": footballer.Zone = words.Place(); break;
                case "faces": footballer.Faces = words.Place(); break;
                case "marks": footballer.Marks = words.Word(); break;
                case var skill when skills.TryGetValue(skill, out var key): footballer.Multipliers[key] = words.Number(); break;
                default: throw line.Fault($"'{word}' says nothing about a footballer: ball, user, wall, zone, faces, marks, {string.Join(", ", skills.Keys)}");
            }
        return footballer;
    }

    static void ReadPoint(PlayPlan plan, Outline line, bool canPass, bool canShoot)
    {
        var words = new Words(line, 3);
        var size = usualBox;
        var (name, kick, leg) = ("", 0, 0);
        while (words.Next() is { } word)
            if (word == "size") size = words.Place();
            else if (word == "name") name = words.Word();
            else if (word is "left" or "right") leg = word == "right" ? 1 : 2;
            else if (Array.IndexOf(kicks, word) is var found and >= 0) kick = found;
            else throw line.Fault($"'{word}' says nothing about a kick: size, name, left, right, {string.Join(", ", kicks)}");
        var point = new PlannedPoint(plan.Points.Count, Place(line, 1), size, canPass, canShoot, line) { Name = name, Kick = kick, Leg = leg };
        foreach (var detail in line.Children) ReadDetail(plan, point, detail);
        plan.Points.Add(point);
    }

    static void ReadDetail(PlayPlan plan, PlannedPoint point, Outline line)
    {
        switch (line.Key)
        {
            case "looks": point.Looks = Place(line, 1); break;
            case "aims": point.Aim = new(line.Number(1), line.Has(3) && line.IsNumber(3) ? line.Number(3) : 0, line.Number(2)); point.AimIsLow = line.Words[^1] == "low"; break;
            case "bends": point.Bend = line.Number(1); break;
            case "near": point.Near = line.Number(1); break;
            case "far": point.Far = line.Number(1); break;
            case "angle": point.Angle = line.Number(1); break;
            case "low": point.LowPass = line.Number(1); break;
            case "sees": point.Sees.AddRange(line.Words.Skip(1)); break;
            case "runs": point.Runs.Add(ReadRun(plan, line)); break;
            case "marks": point.Marks.Add((line.Word(1, "a defender"), line.Has(2) ? line.Words[2] : null)); break;
            case "gives": point.Gifts.Add(new(line.Word(1, "a footballer"), Place(line, 2), Place(line, 4), line.Has(6) ? (int)line.Number(6) : -1)); break;
            default: throw line.Fault($"'{line.Key}' says nothing about a kick: looks, aims, bends, near, far, angle, low, sees, runs, marks or gives");
        }
    }

    static PlannedRun ReadRun(PlayPlan plan, Outline line)
    {
        var run = new PlannedRun(plan.Runs.Count, line.Word(1, "a footballer"), Place(line, 2));
        plan.Runs.Add(run);
        return run;
    }

    static void ReadLead(PlayPlan plan, Outline line)
    {
        var lead = new PlannedLead(Place(line, 1), line.Has(4) ? Place(line, 3) : usualBox, line);
        foreach (var detail in line.Children)
            switch (detail.Key)
            {
                case "to": lead.To = detail.Word(1, "the name of a pass or shot"); break;
                case "target": lead.Target = Place(detail, 1); lead.Role = detail.Has(3) ? detail.Words[3] : lead.Role; break;
                case "runs": lead.Runs.Add(ReadRun(plan, detail)); break;
                default: throw detail.Fault($"'{detail.Key}' says nothing about a lead: to, target or runs");
            }
        plan.Leads.Add(lead);
    }

    static void ReadGoalkeeper(PlayPlan plan, Outline line)
    {
        var words = new Words(line, 1);
        while (words.Next() is { } word)
            switch (word)
            {
                case "none": plan.HasGoalkeeper = false; break;
                case "at": plan.Goalkeeper = words.Place(); break;
                case "misses": plan.GoalkeeperMisses = words.Number(); break;
                case "placing": plan.GoalkeeperPlacing = words.Number(); break;
                default: throw line.Fault($"'{word}' says nothing about the goalkeeper: none, at, misses or placing");
            }
    }

    static Vector2 Place(Outline line, int word) => new(line.Number(word), line.Number(word + 1));

    /// <summary>Goes through the rest of a line, word by word.</summary>
    sealed class Words(Outline line, int next)
    {
        public string? Next() => line.Has(next) ? line.Words[next++] : null;
        public string Word() => line.Word(next++, "a word");
        public float Number() => line.Number(next++);
        public Vector2 Place() => new(Number(), Number());
    }
}
