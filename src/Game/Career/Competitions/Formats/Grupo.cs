namespace Game.Career.Competitions;

/// <summary>One group of a group phase: a small league.</summary>
public sealed class Grupo
{
    public List<int> Equipos { get; init; } = [];
    public Calendario? Calendario { get; internal set; }
    public Clasificacion? Clasificacion { get; internal set; }

    public void AddEquipo(int equipoID) => Equipos.Add(equipoID);

    public void GenerarCalendario(int competicionID, FormatoPartidos formatoPartidos)
    {
        if (Equipos.Count == 0)
        {
            Debugger.LogWarning("COMPETITIONS", "Estas intentando generar el calendario de un grupo sin equipos.");
            return;
        }
        Calendario = new(Equipos, formatoPartidos);
        Clasificacion = new(Equipos, competicionID);
    }

    public void Clear()
    {
        Calendario = null;
        Clasificacion = null;
        Equipos.Clear();
    }
}
