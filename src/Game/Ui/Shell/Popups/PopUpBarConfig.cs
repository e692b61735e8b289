namespace Game.Ui.Shell;

/// <summary>A popup with the bar of a relationship, a skill or the energy.</summary>
public sealed class PopUpBarConfig(
    string? text, string? title, string? okText, Action<PopUpButtons>? listener, string? type, string? name = null, string? icon = null)
    : PopUpConfig(text, title, okText, listener)
{
    public const string TRAINER = "entrenador", TEAM = "equipo", FANS = "fans", GIRLFRIEND = "girlfriend", SPONSORS = "patrocinadores";
    public const string NAT_TRAINER = "sel_entrenador", NAT_TEAM = "sel_equipo", NAT_FANS = "sel_fans";
    public const string TECHNIQUE = "TECHNIQUE", POWER = "POWER", FREEKICKS = "FREEKICKS";
    public const string ENERGY = "ENERGY", POWER_LEVEL = "POWER_LEVEL", ALL = "ALL";

    public string? m_barType => type;
    /// <summary>Without a name or an icon the bar has those of its type.</summary>
    public string? m_barName => name;
    public string? m_barIcon => icon;
    public bool m_dontDisableButtons { get; init; }
}
