/*
 * Builds a PlayPlan from each top-level entry of the play files. Read makes the plan from the
 * entry's first line, then ReadLine takes each child line and either sets a value itself or hands
 * the line to the reader of its kind. These readers fill the same plan, in the order of the lines.
 */
namespace Forge.Plays;

/// <summary>
/// Reads plays from content/plays, whose README tells the words. What it does not understand is a fault with file and line.
/// </summary>
static class PlayReader
{
    /// <summary>Kinds of automatic plays begin with it: "auto-Standard".</summary>
    const string Automatic = "auto-";

    /// <summary>
    /// Ordinal order keeps the sequence of files the same whatever the machine's language. Reading
    /// is lazy: a fault shows only when the caller gets to that play, and going through the result
    /// twice reads the files twice.
    /// </summary>
    public static IEnumerable<PlayPlan> ReadAll() =>
        Directory.EnumerateFiles(Content.PathOf("plays"), "*.play").Order(StringComparer.Ordinal)
            .SelectMany(file => Outline.Read(file).Children).Select(Read);

    static PlayPlan Read(Outline text)
    {
        if (text.Key != "play") throw text.Fault($"a play begins with 'play NAME KIND DIFFICULTY', not with '{text.Key}'");
        var name = text.Word(1, "a name");
        var kind = text.Word(2, "the kind");
        // Only for plays that are not automatic; those have a table of their own.
        var table = kind == nameof(SCTypes.SequenceType.Training) ? SequenceDB.TRAINING_TABLE_NAME : SequenceDB.SEQUENCES_TABLE_NAME;
        // 'auto-Standard' becomes the type 'Standard' with difficulty 0, and its line needs no
        // number. For the others the difficulty loses its fraction.
        var plan = kind.StartsWith(Automatic)
            ? new PlayPlan(name, SequenceDB.AUTOPLAY_TABLE_NAME, kind[Automatic.Length..], Difficulty: 0, text)
            : new PlayPlan(name, table, kind, (int)text.Number(3), text);
        foreach (var line in text.Children) ReadLine(plan, line);
        return plan;
    }

    /// <summary>
    /// A line that sets a single value, such as the idea or the flow, replaces what an earlier one
    /// said, while each 'put' adds an element.
    /// </summary>
    static void ReadLine(PlayPlan plan, Outline line)
    {
        // Starts behind the key, which is word 0.
        var words = new Words(line, 1);
        switch (line.Key)
        {
            case "idea": plan.Idea = words.Word("the idea"); break;
            case "flow": plan.Flow = words.Number(); break;
            case "attack": SideReader.Read(plan, line, isAttack: true); break;
            case "defence": SideReader.Read(plan, line, isAttack: false); break;
            case "pass": PointReader.Read(plan, line, canPass: true, canShoot: false); break;
            case "shoot": PointReader.Read(plan, line, canPass: false, canShoot: true); break;
            case "choose": PointReader.Read(plan, line, canPass: true, canShoot: true); break;
            case "lead": PointReader.ReadLead(plan, line); break;
            case "ball": plan.LooseBall = words.Place(); break;
            case "goalkeeper": ReadGoalkeeper(plan, words); break;
            case "put": plan.Elements.Add(ElementReader.Read(words)); break;
            default: throw line.Fault(
                $"'{line.Key}' is no part of a play: idea, flow, attack, defence, pass, shoot, choose, lead, ball, goalkeeper or put");
        }
    }

    static void ReadGoalkeeper(PlayPlan plan, Words words)
    {
        // One line may say several things in any order, as in 'misses 0.3 placing 0.8'. What is
        // not said keeps the plan's default, which for these two is null.
        while (words.Next() is { } word)
            switch (word)
            {
                case "none": plan.HasGoalkeeper = false; break;
                case "at": plan.Goalkeeper = words.Place(); break;
                case "misses": plan.GoalkeeperMisses = words.Number(); break;
                case "placing": plan.GoalkeeperPlacing = words.Number(); break;
                default: throw words.Fault($"'{word}' says nothing about the goalkeeper: none, at, misses or placing");
            }
    }
}
