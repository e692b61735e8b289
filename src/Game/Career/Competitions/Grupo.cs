namespace Game.Career.Competitions;

/// <summary>One group of a group phase: a small league.</summary>
public sealed class Grupo
{
    public List<int> Equipos { get; init; } = [];
    public Calendario? Calendario { get; internal set; }
    public Clasificacion? Clasificacion { get; internal set; }
}
