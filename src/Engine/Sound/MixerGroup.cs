using System.Xml.Linq;

namespace Engine.Sound;

/// <summary>Sources that are made louder, quieter or duller together.</summary>
public sealed class MixerGroup(Mixer mixer, XElement entry)
{
    readonly string parameter = (string?)entry.Attribute("volume") ?? "";
    readonly float ownLevel = (float?)entry.Attribute("level") ?? 0;

    public string Name { get; } = (string?)entry.Attribute("name") ?? "";
    /// <summary>The group that this one makes room for while it sounds, and by how many decibels.</summary>
    internal string YieldsTo { get; } = (string?)entry.Attribute("yieldsTo") ?? "";
    internal float YieldsBy { get; } = (float?)entry.Attribute("by") ?? 0;

    /// <summary>Decibels at this moment: its own, those that the game has set, and those of the snapshot.</summary>
    public float Level => ownLevel + mixer[parameter] + mixer.SettingOf(this).Level;
    /// <summary>Above this pitch, in hertz, little comes through.</summary>
    public float Tone => mixer.SettingOf(this).Tone;
}
