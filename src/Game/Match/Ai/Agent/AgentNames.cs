using System.Globalization;

namespace Game.Match.Ai;

/// <summary>The footballers' shirt names of all nations.</summary>
public sealed class AgentNames : Component, ISingle
{
    readonly OrderedDictionary<int, List<string>> m_names = [];

    /// <summary>The table, in content.</summary>
    public string NamesCSV { get; set; } = "names/names.csv";

    protected override void Created() => Read(File.ReadAllText(Content.PathOf(NamesCSV)));

    /// <summary>Reads one nation from each line: its id, then its names. An unreadable line throws, and those before it are kept.</summary>
    internal void Read(string table)
    {
        m_names.Clear();
        foreach (var (number, line) in table.Split('\n').Index())
        {
            if (string.IsNullOrWhiteSpace(line)) continue;
            var fields = line.TrimEnd('\r').Split(',');
            if (!int.TryParse(fields[0], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var nation))
                throw new ContentException($"{NamesCSV}:{number + 1}: '{fields[0]}' is not the id of a nation");
            if (!m_names.TryAdd(nation, [.. fields[1..]]))
                throw new ContentException($"{NamesCSV}:{number + 1}: nation {nation} stands twice in the table");
        }
    }

    /// <summary>
    /// Returns so many names of a nation, repeating them if it has too few. An unknown nation gets names from all.
    /// </summary>
    public List<string> GetNamesByNation(int nationID, int namesCount)
    {
        var names = new List<string>(namesCount);
        if (m_names.TryGetValue(nationID, out var own) && own.Count > 0)
        {
            var start = Dice.Whole(0, own.Count);
            for (var i = 0; i < namesCount; i++) names.Add(own[(start + i) % own.Count]);
            return names;
        }
        for (var i = 0; i < namesCount; i++) names.Add(Dice.Pick(Dice.Pick(m_names.Values)));
        return names;
    }

    /// <summary>Returns the same name for the same seed, unless it is taken. It does not draw from the game's random source.</summary>
    public string LastingName(int nationID, int seed, Func<string, bool> isTaken)
    {
        var names = m_names.GetValueOrDefault(nationID) ?? [.. m_names.Values.SelectMany(own => own)];
        var start = (int)(new Scatter(seed).Next() * names.Count);
        return names.Skip(start).Concat(names).FirstOrDefault(name => !isTaken(name), "");
    }
}
