namespace Game.Career.Competitions;

/// <summary>A fixture: two teams, and their goals once it has been played.</summary>
public sealed class Encuentro(int equipoLocalID, int equipoVisitanteID)
{
    public int EquipoLocalID { get; } = equipoLocalID;
    public int EquipoVisitanteID { get; } = equipoVisitanteID;
    public int GolesLocal { get; set; }
    public int GolesVisitante { get; set; }
    public bool EncuentroJugado { get; set; }

    public bool PlayerIsLocal() => true;

    /// <summary>The rival, in a fixture of the player.</summary>
    public int GetOtherTeam() => PlayerIsLocal() ? EquipoVisitanteID : EquipoLocalID;

    /// <summary>-1 while there is no winner.</summary>
    public int GetWinningTeam() => !EncuentroJugado || GolesLocal == GolesVisitante ? -1 : GolesLocal > GolesVisitante ? EquipoLocalID : EquipoVisitanteID;

    public int GetLooserTeam() => !EncuentroJugado || GolesLocal == GolesVisitante ? -1 : GolesLocal < GolesVisitante ? EquipoLocalID : EquipoVisitanteID;
}
