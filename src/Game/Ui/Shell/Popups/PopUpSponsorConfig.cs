namespace Game.Ui.Shell;

/// <summary>The popup of a sponsor who comes or goes. Its own setters come first in the chain.</summary>
public sealed class PopUpSponsorConfig : PopUpConfig
{
    string m_sponsorName = "", m_sponsorSprite = "";
    int m_sponsorIncome;
    bool m_showParticles;

    public string GetSponsorName() => m_sponsorName;
    public string GetSponsorSprite() => m_sponsorSprite;
    public int GetSponsorIncome() => m_sponsorIncome;
    public bool GetParticlesActive() => m_showParticles;

    public PopUpSponsorConfig SetSponsorName(string name) => this.With(ref m_sponsorName, name);
    public PopUpSponsorConfig SetSponsorSprite(string sprite) => this.With(ref m_sponsorSprite, sprite);
    /// <param name="income">Coins.</param>
    public PopUpSponsorConfig SetSponsorIncome(int income) => this.With(ref m_sponsorIncome, income);
    public PopUpSponsorConfig SetParticlesActive(bool areActive) => this.With(ref m_showParticles, areActive);
}
