namespace Game.Career.Competitions;

/// <summary>A phase in which the teams play in groups.</summary>
public sealed class FaseGrupos : CompeticionBase
{
    public List<Grupo> Grupos { get; init; } = [];
    public int NumeroGrupos => Grupos.Count;
    public int JornadasTotales { get; internal set; }

    /// <summary>The index of a team's group, or -1.</summary>
    public int BuscarGrupoDeEquipo(int equipoID) => Grupos.FindIndex(group => group.Equipos.Contains(equipoID));

    public override Encuentro? GetSiguienteEncuentroJugador() => null;

    public PromotionColor GetPromotionColor(int clasificationPosition) => PromotionColor.None;
}
