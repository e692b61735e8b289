namespace Forge.Plays;

/// <summary>Reads the footballers of one side. A line holds one or more: "DC -4 27 user  EI -19 22".</summary>
static class SideReader
{
    // Metres
    const float WallDistance = 9.15f, ShoulderWidth = 0.62f;

    /// <summary>The words for skills, and their keys in a description.</summary>
    public static IReadOnlyDictionary<string, string> Skills { get; } = new Dictionary<string, string>
    {
        ["power"] = "Power", ["technique"] = "Technique", ["freekicks"] = "FreeKicks", ["strength"] = "Strength", ["speed"] = "Speed",
    };

    public static void Read(PlayPlan plan, Outline text, bool isAttack)
    {
        foreach (var line in text.Children)
            if (line.Key == "wall" && !isAttack) ReadWall(plan, line);
            else ReadFootballers(plan, line, isAttack);
    }

    static void ReadFootballers(PlayPlan plan, Outline line, bool isAttack)
    {
        var words = new Words(line, 1);
        var footballer = Add(plan, line.Key, isAttack, words.Place(), line);
        while (words.Next() is { } word)
            if (char.IsUpper(word[0])) footballer = Add(plan, word, isAttack, words.Place(), line);
            else ReadTrait(footballer, word, words);
    }

    static void ReadTrait(PlannedFootballer footballer, string word, Words words)
    {
        switch (word)
        {
            case "ball": footballer.Starts = true; break;
            case "user": footballer.IsUser = true; break;
            case "zone": footballer.Zone = words.Place(); break;
            case "faces": footballer.Faces = words.Place(); break;
            case "marks": footballer.Marks = words.Word("an attacker"); break;
            case var skill when Skills.TryGetValue(skill, out var key): footballer.Multipliers[key] = words.Number(); break;
            default: throw words.Fault(
                $"'{word}' says nothing about a footballer: ball, user, zone, faces, marks, {string.Join(", ", Skills.Keys)}");
        }
    }

    /// <summary>"wall CI CD LI": the first covers the near post, the others stand shoulder to shoulder towards the middle.</summary>
    static void ReadWall(PlayPlan plan, Outline line)
    {
        var ball = plan.BallAtStart;
        var side = ball.X < 0 ? -1 : 1;
        var toPost = Vector2.Normalize(new Vector2(side * PlayPlan.HalfGoal, PlayPlan.GoalLine) - ball);
        var inwards = new Vector2(-toPost.Y, toPost.X) * side;
        foreach (var (place, name) in line.Words.Skip(1).Index())
            Add(plan, name, isAttack: false, ball + toPost * WallDistance + inwards * ShoulderWidth * place, line).InWall = true;
    }

    static PlannedFootballer Add(PlayPlan plan, string name, bool isAttack, Vector2 place, Outline line)
    {
        var footballer = new PlannedFootballer(name, plan.Everybody.Count(), isAttack, place, line);
        (isAttack ? plan.Attack : plan.Defence).Add(footballer);
        return footballer;
    }
}
