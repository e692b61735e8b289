namespace Game.Career.Competitions;

/// <summary>A league: everybody meets everybody.</summary>
public sealed class Liga : CompeticionBase
{
    /// <summary>1 is the top division.</summary>
    public int Division { get; init; }
    /// <summary>Drawn when the league starts.</summary>
    public Calendario? Calendario { get; internal set; }
    public Clasificacion? Clasificacion { get; internal set; }

    public override Encuentro? GetSiguienteEncuentroJugador() => null;

    public PromotionColor GetPromotionColor(int clasificationPosition) => PromotionColor.None;
}
