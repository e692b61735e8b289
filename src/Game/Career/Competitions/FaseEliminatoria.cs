namespace Game.Career.Competitions;

/// <summary>A round of a cup: pairs, of which one team goes through.</summary>
public sealed class FaseEliminatoria : CompeticionBase
{
    public TipoCalendarioEliminatorio TipoCalendario { get; init; }
    public Calendario? Calendario { get; internal set; }
    public List<int> EquiposClasificados { get; init; } = [];
    public List<int> EquiposEliminados { get; init; } = [];
    public RondaFaseEliminatoria RondaFaseEliminatoria => RondaFaseEliminatoria.Final;

    public override Encuentro? GetSiguienteEncuentroJugador() => null;

    /// <summary>Whether the player's match may end level, without extra time.</summary>
    public bool CanFinishInDraw(Encuentro encuentro) => false;

    /// <summary>The id of the cup's round before or after this one, or -1.</summary>
    public int GetPreviousPhase() => -1;
    public int GetNextPhase() => -1;
}
