namespace Forge.Plays;

/// <summary>Reads the places of a play at which something happens: passes, shots and leads.</summary>
static class PointReader
{
    public const int Always = -1;
    /// <summary>Metres to each side of the aim in which a pass counts as well meant.</summary>
    const float AroundAim = 4;
    /// <summary>Metres, beyond those around the aim.</summary>
    const float BehindReceiver = 3;

    static readonly Dictionary<string, ActionPoint.ShotType> kicks = new()
    {
        ["cross"] = ActionPoint.ShotType.CROSSING_PASS,
        ["freekick"] = ActionPoint.ShotType.FREEKICK,
        ["freekick-pass"] = ActionPoint.ShotType.FREEKICK_PASS,
        ["corner"] = ActionPoint.ShotType.CORNER,
        ["penalty"] = ActionPoint.ShotType.PENALTY,
        ["drill"] = ActionPoint.ShotType.TRAINING_SPECIAL,
    };

    public static void Read(PlayPlan plan, Outline line, bool canPass, bool canShoot)
    {
        var words = new Words(line, 1);
        var point = new PlannedPoint(plan.Points.Count, words.Place(), canPass, canShoot, line);
        while (words.Next() is { } word) ReadTrait(point, word, words);
        foreach (var detail in line.Children)
            for (var rest = new Words(detail, 0); rest.Next() is { } word;) ReadDetail(plan, point, word, rest);
        plan.Points.Add(point);
    }

    static void ReadTrait(PlannedPoint point, string word, Words words)
    {
        switch (word)
        {
            case "size": point.Size = words.Place(); break;
            case "name": point.Name = words.Word("a name"); break;
            case "left": point.Leg = ActionPoint.ShootingLeg.LEFT; break;
            case "right": point.Leg = ActionPoint.ShootingLeg.RIGHT; break;
            case "touch": point.NeedsTouch = true; break;
            case var name when kicks.TryGetValue(name, out var kick): point.Kick = kick; break;
            default: throw words.Fault(
                $"'{word}' says nothing about a kick: size, name, left, right, touch, {string.Join(", ", kicks.Keys)}");
        }
    }

    static void ReadDetail(PlayPlan plan, PlannedPoint point, string word, Words words)
    {
        switch (word)
        {
            case "looks": point.Looks = words.Place(); break;
            case "faces": point.Faces = words.Place(); break;
            case "aims": point.Aim = ReadAim(words); break;
            case "rolls": point.AimIsLow = true; break;
            case "forces": point.ForcesAim = true; break;
            case "keeper": point.Keeper = KeeperOf(words.Word("a difficulty")); break;
            case "bends": point.Bend = words.Number(); break;
            case "near": point.Near = words.Number(); break;
            case "far": point.Far = words.Number(); break;
            case "angle": point.Angle = words.Number(); break;
            case "low": point.LowPass = words.Number(); break;
            case "sees": point.Sees.Add(words.Word("an attacker")); break;
            case "runs": point.Runs.Add(ReadRun(plan, words)); break;
            case "marks": point.Marks.Add((words.Word("a defender"), words.Word("an attacker"))); break;
            case "frees": point.Marks.Add((words.Word("a defender"), null)); break;
            case "gives": point.Gifts.Add(ReadGift(plan, point, words)); break;
            default: throw words.Fault(
                $"'{word}' says nothing about a kick: looks, faces, aims, rolls, bends, near, far, angle, low, sees, runs, marks, frees or gives");
        }
    }

    static Vector3 ReadAim(Words words)
    {
        var place = words.Place();
        return new(place.X, words.NumberFollows ? words.Number() : 0, place.Y);
    }

    static PlannedGift ReadGift(PlayPlan plan, PlannedPoint point, Words words)
    {
        var receiver = words.Word("a footballer");
        if (words.NumberFollows) return new(receiver, words.Place(), words.Place(), words.NumberFollows ? (int)words.Number() : Always);
        var aim = point.AimOnGrass ?? throw words.Fault("'gives' needs two corners, or 'aims' before it");
        var feet = plan.Find(receiver)?.Place ?? aim;
        Vector2[] ends = [aim, feet, Landing(point.Place, aim), Landing(point.Place, feet)];
        var margin = new Vector2(AroundAim);
        return new(receiver, ends.Aggregate(Vector2.Min) - margin, ends.Aggregate(Vector2.Max) + margin, Always);
    }

    /// <summary>A pass counts where its flight ends, and one to a man's head or chest flies on behind him.</summary>
    public static Vector2 Landing(Vector2 from, Vector2 target) => target + Vector2.Normalize(target - from) * BehindReceiver;

    static PlannedRun ReadRun(PlayPlan plan, Words words)
    {
        var run = new PlannedRun(plan.Runs.Count, words.Word("a footballer"), words.Place());
        plan.Runs.Add(run);
        return run;
    }

    public static void ReadLead(PlayPlan plan, Outline line)
    {
        var words = new Words(line, 1);
        var lead = new PlannedLead(words.Place(), words.Place(), line);
        foreach (var detail in line.Children) ReadLeadDetail(plan, lead, detail);
        plan.Leads.Add(lead);
    }

    static void ReadLeadDetail(PlayPlan plan, PlannedLead lead, Outline line)
    {
        var words = new Words(line, 1);
        switch (line.Key)
        {
            case "to": lead.To = words.Word("the name of a pass or shot"); break;
            case "target":
                lead.Target = words.Place();
                lead.Role = words.Next() ?? lead.Role;
                break;
            case "runs": lead.Runs.Add(ReadRun(plan, words)); break;
            case "race": lead.Fight = ReadFight(words, MinigameController.MinigameFightType.TapCount); break;
            case "balance": lead.Fight = ReadFight(words, MinigameController.MinigameFightType.Standard); break;
            default: throw line.Fault($"'{line.Key}' says nothing about a lead: to, target, runs, race or balance");
        }
    }

    static PlannedFight ReadFight(Words words, MinigameController.MinigameFightType kind)
    {
        var fight = new PlannedFight(words.Word("a defender"), kind);
        while (words.Next() is { } word)
            switch (word)
            {
                case "skills": fight.Skills = words.Place(); break;
                case "limits" when fight.Skills is not null: fight.Limits = words.Place(); break;
                default: throw words.Fault($"'{word}' says nothing about a fight here: skills, and after them limits");
            }
        return fight;
    }

    static SCSequenceDifficulty KeeperOf(string word) => Enum.TryParse<SCSequenceDifficulty>(word, ignoreCase: true, out var difficulty)
        ? difficulty
        : throw ContentException.Unknown("difficulty", word, Enum.GetNames<SCSequenceDifficulty>());
}
