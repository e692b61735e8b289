namespace Game.Career.Player;

/// <summary>The companies that pay the player.</summary>
[StandIn]
public sealed class PatrocinadoresMNG : Component, ISingle
{
    /// <summary>The next offer, the range of offers, and the matches in which sponsors last looked at the player and at his club.</summary>
    public readonly record struct savedData(float nextPatron, int maxValor, int minValor, int lastPartido, int lastPartidoCambioEquipo);

    public savedData Saved { get; set; }

    public int getTotalBonus() => 0;
    public int getTotalDesbloqueados() => 0;
}
