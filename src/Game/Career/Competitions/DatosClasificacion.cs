namespace Game.Career.Competitions;

/// <summary>A team's row in a table.</summary>
public sealed class DatosClasificacion(int equipoID, int competicionID)
{
    public int EquipoID { get; } = equipoID;
    public int CompeticionID { get; } = competicionID;
    public int PartidosJugados { get; set; }
    public int PartidosGanados { get; set; }
    public int PartidosEmpatados { get; set; }
    public int PartidosPerdidos { get; set; }
    public int GolesFavor { get; set; }
    public int GolesContra { get; set; }
    public int Puntos { get; set; }
    /// <summary>Places gained since the matchday before; negative when places were lost.</summary>
    public int DiferenciaPosicion { get; set; }
}
