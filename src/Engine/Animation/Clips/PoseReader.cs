using TrackValues = System.Collections.Generic.List<(Engine.Animation.Track Track, Engine.Animation.Numbers Values)>;

namespace Engine.Animation;

/// <summary>Reads poses such as "ready | hips 0 -4 0 10 | armL 40 12 0 60": named poses and tracks, of which the later hold.</summary>
sealed class PoseReader
{
    readonly Dictionary<string, TrackValues> named = [];

    /// <summary>pose NAME, with its tracks after the name or on the lines below.</summary>
    public void Learn(Outline line)
    {
        var name = line.Word(1, "a name");
        TrackValues settings = [.. Read(line, 2), .. line.Children.SelectMany(below => Read(below, 0))];
        if (!named.TryAdd(name, settings)) throw line.Fault($"there is already a pose '{name}'");
    }

    public TrackValues Read(Outline line, int firstWord)
    {
        var settings = new TrackValues();
        for (var word = firstWord; line.Has(word); word++)
        {
            var mirrored = line.Words[word] == "mirrored";
            if (mirrored) word++;
            var name = line.Word(word, "a pose");
            var values = ReadValues(line, ref word);
            foreach (var (track, numbers) in named.GetValueOrDefault(name) ?? SettingsOf(line, name, values))
                settings.Add(mirrored ? Tracks.Mirror(track, numbers) : (track, numbers));
        }
        return settings;
    }

    /// <summary>Goes on to the bar that ends them.</summary>
    static Numbers ReadValues(Outline line, ref int word)
    {
        var values = default(Numbers);
        for (var count = 0; line.Has(++word) && line.Words[word] != "|"; count++)
            values[count] = count < Numbers.Count ? line.Number(word) : throw line.Fault($"a track has at most {Numbers.Count} values");
        return values;
    }

    static TrackValues SettingsOf(Outline line, string name, Numbers values) => name switch
    {
        "feet" => [(Track.FootL, values), (Track.FootR, values)],
        "legs" => [(Track.LegL, values), (Track.LegR, values)],
        "arms" => [(Track.ArmL, values), (Track.ArmR, values)],
        "hands" => [(Track.HandL, values), (Track.HandR, values)],
        "fists" => [(Track.FistL, values), (Track.FistR, values)],
        "reach" => SettingsOf(line, "arms", Arms.AnglesFor(values)),
        "reachL" => [(Track.ArmL, Arms.AnglesFor(values))],
        "reachR" => [(Track.ArmR, Arms.AnglesFor(values))],
        _ when char.IsLetter(name[0]) && Enum.TryParse<Track>(name, ignoreCase: true, out var track) => [(track, values)],
        _ => throw line.Fault($"there is no track or pose '{name}'"),
    };
}
