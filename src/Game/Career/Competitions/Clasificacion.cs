namespace Game.Career.Competitions;

/// <summary>The table of a league or a group, the leader first.</summary>
public sealed class Clasificacion(List<DatosClasificacion> datosClasificacion)
{
    public List<DatosClasificacion> DatosClasificacion { get; } = datosClasificacion;

    /// <summary>From 1; -1 for a team that is not in the table.</summary>
    public int GetClasificationPosition(int teamID) => DatosClasificacion.FindIndex(row => row.EquipoID == teamID) is var index and >= 0 ? index + 1 : -1;
}
