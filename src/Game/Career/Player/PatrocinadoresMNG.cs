namespace Game.Career.Player;

/// <summary>The companies that pay the player.</summary>
public sealed class PatrocinadoresMNG : Component, ISingle
{
    public int getTotalBonus() => 0;
    public int getTotalDesbloqueados() => 0;
}
