namespace Game.Ui.Shell;

/// <summary>The popup of a sponsor who comes or goes.</summary>
public sealed class PopUpSponsorConfig(string? text, string? title, string? okText, Action<PopUpButtons>? listener)
    : PopUpConfig(text, title, okText, listener)
{
    public string m_sponsorName { get; init; } = "";
    public string m_sponsorSprite { get; init; } = "";
    /// <summary>Coins.</summary>
    public int m_sponsorIncome { get; init; }
    public bool m_showParticles { get; init; }
}
