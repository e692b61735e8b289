namespace Engine.Animation;

/// <summary>Reads clips from their texts. Named poses of any text can be used in the clips of all.</summary>
sealed class ClipReader
{
    readonly PoseReader poses = new();
    readonly Dictionary<string, Clip> clips = [];
    Clip clip = null!;

    public static Dictionary<string, Clip> Read(params IEnumerable<Outline> texts)
    {
        var reader = new ClipReader();
        var lines = texts.SelectMany(text => text.Children).ToList();
        foreach (var line in lines.Where(line => line.Key == "pose")) reader.poses.Learn(line);
        foreach (var line in lines.Where(line => line.Key != "pose")) reader.ReadClip(line);
        return reader.clips;
    }

    void ReadClip(Outline head)
    {
        if (head.Key != "clip") throw head.Fault($"'{head.Key}' is not known here: clip or pose. The lines of a clip are indented");
        clip = new() { Name = head.Word(1, "a name"), Length = head.Number(2) };
        if (!clips.TryAdd(clip.Name, clip)) throw head.Fault($"there is already a clip '{clip.Name}'");
        for (var word = 3; head.Has(word); word++) word = ReadOption(head, word);
        foreach (var line in head.Children) ReadLine(line);
        if (head.Words.Contains("halves")) clip.AddOtherHalf();
        if (clip.MeetsWith != BodyPart.None && clip[Track.Ball].All.Count == 0)
            throw head.Fault($"'{clip.Name}' meets the ball, but has no key for it");
    }

    /// <summary>Returns the place of the option's last word.</summary>
    int ReadOption(Outline head, int word)
    {
        switch (head.Words[word])
        {
            case "halves": break;
            case "loop": clip.Loops = true; break;
            case "speed": clip.Speed = head.Number(++word); break;
            case "course": clip.Course = head.Number(++word); break;
            case "approach": clip.Approach = head.Number(++word); break;
            case "view": clip.ViewFrom = head.Number(++word); break;
            case "from": clip.Start = new(head.Number(++word), 0, head.Number(++word)); break;
            case "meet":
                clip.Meet = head.Number(++word);
                clip.MeetsWith = ReadPart(head, ++word);
                break;
            default: throw head.Fault($"'{head.Words[word]}' is not known here: loop, halves, speed, course, approach, from, meet or view");
        }
        return word;
    }

    static BodyPart ReadPart(Outline head, int word) =>
        Enum.TryParse<BodyPart>(head.Word(word, "a part of the body"), ignoreCase: true, out var part)
            ? part
            : throw head.Fault($"'{head.Words[word]}' is not one of left, right, thigh, chest, head, hands, hand");

    void ReadLine(Outline line)
    {
        switch (line.Key)
        {
            case "step": ReadStep(line); break;
            case "steps": ReadSteps(line); break;
            case "call": ReadCall(line); break;
            case "curve": ReadCurve(line); break;
            default: ReadKeys(line); break;
        }
    }

    /// <summary>Seconds, "end", "meet", or one of these words with seconds added: "meet-0.1".</summary>
    float Time(Outline line, int word)
    {
        var text = line.Word(word, "a time").TrimEnd('!');
        var (name, from) = text.StartsWith("meet") ? ("meet", clip.Meet) : ("end", clip.Length);
        if (text == name) return from;
        var isAdded = text.StartsWith(name);
        if (!float.TryParse(isAdded ? text[name.Length..] : text, System.Globalization.CultureInfo.InvariantCulture, out var seconds))
            throw line.Fault(word == 0 ? $"'{text}' is neither a time nor one of step, steps, call, curve" : $"'{text}' is not a time");
        return isAdded ? from + seconds : seconds;
    }

    void ReadKeys(Outline line)
    {
        var time = Time(line, 0);
        foreach (var (track, values) in poses.Read(line, 1)) clip[track].Add(new(time, values, Sharp: line.Key.EndsWith('!')));
    }

    /// <summary>step SIDE LANDS LIFTS [OUT FORWARD TOES-OUT] [at TIME]</summary>
    void ReadStep(Outline line)
    {
        var footfall = new Footfall(Side(line), Time(line, 2), Time(line, 3));
        if (footfall.Lifts <= footfall.Lands) throw line.Fault("a foot must land before it lifts");
        if (line.IsNumber(4)) footfall = footfall with { Spot = new(line.Number(4), line.Number(5), line.Number(6)) };
        if (line.Words.IndexOf("at") is > 0 and var at) footfall = footfall with { Measured = Time(line, at + 1) };
        else if (footfall.Lands == 0) footfall = footfall with { Measured = 0 };
        else if (footfall.Lifts == clip.Length) footfall = footfall with { Measured = clip.Length };
        clip.Footfalls.Add(footfall);
    }

    /// <summary>steps [SIDE FIRST LAST COUNT] down SECONDS [wide CM] [high CM]. Without times they are the two steps of a loop.</summary>
    void ReadSteps(Outline line)
    {
        float? Option(string name) => line.Words.IndexOf(name) is > 0 and var at ? line.Number(at + 1) : null;
        var down = Option("down") ?? throw line.Fault("steps need 'down SECONDS', the time for which each foot stands");
        var (side, first, last, count) = line.Words[1] == "down"
            ? (1, 0, clip.Length / 2, 2)
            : (Side(line), Time(line, 2), Time(line, 3), (int)line.Number(4));
        if (count < 2) throw line.Fault("steps are two or more");
        for (var i = 0; i < count; i++)
        {
            var middle = float.Lerp(first, last, i / (count - 1f));
            var footfall = new Footfall(i % 2 == 0 ? side : -side, middle - down / 2, middle + down / 2) { High = Option("high") };
            clip.Footfalls.Add(footfall with { Wide = Option("wide") ?? footfall.Wide });
        }
    }

    static int Side(Outline line) => line.Word(1, "left or right") switch
    {
        "left" => -1,
        "right" => 1,
        var other => throw line.Fault($"'{other}' is neither left nor right"),
    };

    void ReadCall(Outline line)
    {
        var method = line.Word(1, "a method");
        if (!NamedMethods.Exists(method)) throw line.Fault($"no component has a method '{method}'");
        clip.Calls.Add((method, Time(line, 2)));
    }

    /// <summary>curve NAME VALUE [TIME VALUE]... [smooth]</summary>
    void ReadCurve(Outline line)
    {
        var smooth = line.Words[^1] == "smooth";
        List<float> times = [0];
        List<float> values = [line.Number(2)];
        for (var word = 3; word < line.Words.Count - (smooth ? 1 : 0); word += 2)
        {
            times.Add(Time(line, word));
            values.Add(line.Number(word + 1));
        }
        clip.Curves.Add(new(line, line.Words[1], smooth, [.. times], [.. values]));
    }
}
