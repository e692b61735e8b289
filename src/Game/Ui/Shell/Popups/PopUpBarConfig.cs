namespace Game.Ui.Shell;

/// <summary>A popup with the bar of a relationship, a skill or the energy. Its own setters come first in the chain.</summary>
public sealed class PopUpBarConfig : PopUpConfig
{
    public const string TRAINER = "entrenador", TEAM = "equipo", FANS = "fans", GIRLFRIEND = "girlfriend", SPONSORS = "patrocinadores";
    public const string NAT_TRAINER = "sel_entrenador", NAT_TEAM = "sel_equipo", NAT_FANS = "sel_fans";
    public const string TECHNIQUE = "TECHNIQUE", POWER = "POWER", FREEKICKS = "FREEKICKS";
    public const string ENERGY = "ENERGY", POWER_LEVEL = "POWER_LEVEL", ALL = "ALL";

    string? m_barType, m_barName, m_barIcon;
    bool m_dontDisableButtons;

    public string? GetBarType() => m_barType;
    public string? GetBarName() => m_barName;
    public string? GetBarIcon() => m_barIcon;
    public bool IsDontDisableButtonsEnabled() => m_dontDisableButtons;

    public PopUpBarConfig SetBarType(string? type) => this.With(ref m_barType, type);
    /// <summary>Without a name or an icon the bar has those of its type.</summary>
    public PopUpBarConfig SetBarName(string? name) => this.With(ref m_barName, name);
    public PopUpBarConfig SetBarIcon(string? icon) => this.With(ref m_barIcon, icon);
    public PopUpBarConfig SetDontDisableButtons() => this.With(ref m_dontDisableButtons, true);
}
