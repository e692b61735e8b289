using System.Globalization;
using System.Xml.Linq;

namespace Engine.Sound;

/// <summary>The mixing desk: groups that sources play through, levels that the game can set, and snapshots to move between. It is described in a file.</summary>
public sealed class Mixer
{
    readonly Dictionary<string, float> parameters = [];
    MixerSnapshot from = MixerSnapshot.Neutral, to = MixerSnapshot.Neutral;
    double since;
    float seconds;

    public static Mixer Main { get; private set; } = new();

    public IReadOnlyList<MixerGroup> Groups { get; private init; } = [];
    public IReadOnlyList<MixerSnapshot> Snapshots { get; private init; } = [];
    /// <summary>The snapshot that the mix has, or is moving to.</summary>
    public MixerSnapshot Snapshot => to;

    public static void Read(string file)
    {
        var root = XDocument.Load(file).Root!;
        var mixer = new Mixer
        {
            Groups = [.. root.Elements("Group").Select(entry => new MixerGroup((string)entry.Attribute("name")!, (string?)entry.Attribute("volume") ?? "", (string?)entry.Attribute("yieldsTo") ?? "", Number(entry, "by", 0)))],
            Snapshots = [.. root.Elements("Snapshot").Select(entry => new MixerSnapshot((string)entry.Attribute("name")!,
                entry.Elements().ToDictionary(group => group.Name.LocalName, group => new MixerSetting(Number(group, "level", 0), Number(group, "tone", MixerSetting.Open.Tone)))))],
        };
        foreach (var group in mixer.Groups) group.Mixer = mixer;
        mixer.from = mixer.to = mixer.Snapshots.FirstOrDefault() ?? MixerSnapshot.Neutral;
        Main = mixer;
    }

    static float Number(XElement entry, string name, float fallback) => entry.Attribute(name) is { } given ? float.Parse(given.Value, CultureInfo.InvariantCulture) : fallback;

    public MixerGroup? GroupOrNone(string name) => Groups.FirstOrDefault(group => group.Name == name);
    public MixerSnapshot? SnapshotOrNone(string name) => Snapshots.FirstOrDefault(snapshot => snapshot.Name == name);

    /// <summary>A level in decibels that the file names, 0 until it is set.</summary>
    public float this[string parameter]
    {
        get => parameters.GetValueOrDefault(parameter);
        set => parameters[parameter] = value;
    }

    /// <summary>Moves the mix to a snapshot, over some real time.</summary>
    public void MoveTo(MixerSnapshot snapshot, float seconds)
    {
        from = Blend();
        (to, since, this.seconds) = (snapshot, Clock.RealTime, seconds);
    }

    /// <summary>The mix as it is at this moment, so that a new move starts from there.</summary>
    MixerSnapshot Blend() => Part >= 1 ? to : new("", Groups.ToDictionary(group => group.Name, SettingOf));

    float Part => seconds <= 0 ? 1 : (float)Math.Clamp((Clock.RealTime - since) / seconds, 0, 1);

    internal MixerSetting SettingOf(MixerGroup group) => MixerSetting.Between(from.SettingOf(group.Name), to.SettingOf(group.Name), Part);

    [OnRestart]
    static void Restart()
    {
        Main.parameters.Clear();
        Main.from = Main.to = Main.Snapshots.FirstOrDefault() ?? MixerSnapshot.Neutral;
    }
}

/// <summary>Sources that are made louder, quieter or duller together.</summary>
public sealed class MixerGroup(string name, string volume, string yieldsTo, float by)
{
    internal Mixer Mixer { get; set; } = null!;

    public string Name => name;
    /// <summary>The group that this one makes room for while it sounds, and by how many decibels.</summary>
    internal string YieldsTo => yieldsTo;
    internal float YieldsBy => by;

    /// <summary>Decibels at this moment: the game's own level and that of the snapshot.</summary>
    public float Level => Mixer[volume] + Mixer.SettingOf(this).Level;
    /// <summary>Above this pitch, in hertz, nothing comes through.</summary>
    public float Tone => Mixer.SettingOf(this).Tone;
}

/// <summary>What a snapshot does to one group.</summary>
public readonly record struct MixerSetting(float Level, float Tone)
{
    public static readonly MixerSetting Open = new(0, 20000);

    /// <summary>Pitch is heard in steps of equal ratio, not of equal hertz.</summary>
    internal static MixerSetting Between(MixerSetting from, MixerSetting to, float part) =>
        new(float.Lerp(from.Level, to.Level, part), from.Tone * MathF.Pow(to.Tone / from.Tone, part));
}

/// <summary>A named state of the mix.</summary>
public sealed class MixerSnapshot(string name, IReadOnlyDictionary<string, MixerSetting> settings)
{
    internal static readonly MixerSnapshot Neutral = new("", new Dictionary<string, MixerSetting>());

    public string Name => name;
    internal MixerSetting SettingOf(string group) => settings.TryGetValue(group, out var setting) ? setting : MixerSetting.Open;
}
