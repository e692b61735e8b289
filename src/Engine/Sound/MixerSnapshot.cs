using System.Xml.Linq;

namespace Engine.Sound;

/// <summary>A named state of the mix.</summary>
public sealed class MixerSnapshot
{
    internal static readonly MixerSnapshot Neutral = new("", []);

    readonly Dictionary<string, MixerSetting> settings;

    internal MixerSnapshot(string name, Dictionary<string, MixerSetting> settings)
    {
        Name = name;
        this.settings = settings;
    }

    public string Name { get; }

    internal static MixerSnapshot Read(XElement entry) =>
        new((string?)entry.Attribute("name") ?? "", entry.Elements().ToDictionary(group => group.Name.LocalName, MixerSetting.Read));

    internal MixerSetting SettingOf(string group) => settings.GetValueOrDefault(group, MixerSetting.Open);
}

/// <summary>What a snapshot does to one group: decibels, and the hertz above which it is cut.</summary>
readonly record struct MixerSetting(float Level, float Tone)
{
    public static readonly MixerSetting Open = new(0, 20000);

    public static MixerSetting Read(XElement group) =>
        new((float?)group.Attribute("level") ?? 0, (float?)group.Attribute("tone") ?? Open.Tone);

    /// <summary>Pitch is heard in steps of equal ratio, not of equal hertz.</summary>
    public static MixerSetting Between(MixerSetting from, MixerSetting to, float part) =>
        new(float.Lerp(from.Level, to.Level, part), from.Tone * MathF.Pow(to.Tone / from.Tone, part));
}
