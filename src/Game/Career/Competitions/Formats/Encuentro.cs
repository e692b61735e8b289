namespace Game.Career.Competitions;

/// <summary>A fixture: two teams, and their goals once it has been played.</summary>
public sealed class Encuentro(int equipoLocalID, int equipoVisitanteID)
{
    const int Nobody = -1;

    public int EquipoLocalID { get; } = equipoLocalID;
    public int EquipoVisitanteID { get; } = equipoVisitanteID;
    public int GolesLocal { get; set; }
    public int GolesVisitante { get; set; }
    public bool EncuentroJugado { get; set; }

    public bool PlayerIsLocal() => IsPlayers(EquipoLocalID);
    internal bool IsOfPlayer() => IsPlayers(EquipoLocalID) || IsPlayers(EquipoVisitanteID);
    internal bool Has(int equipoID) => EquipoLocalID == equipoID || EquipoVisitanteID == equipoID;

    static bool IsPlayers(int equipoID) => equipoID == PlayerMNG.Instance.EquipoID || equipoID == PlayerMNG.Instance.NacionID;

    /// <summary>The rival, in a fixture of the player.</summary>
    public int GetOtherTeam() => PlayerIsLocal() ? EquipoVisitanteID : EquipoLocalID;

    /// <summary>-1 when it is level or has not been played, as for the loser.</summary>
    public int GetWinningTeam() => Side(GolesLocal - GolesVisitante);
    public int GetLooserTeam() => Side(GolesVisitante - GolesLocal);

    int Side(int ahead)
    {
        if (!EncuentroJugado || ahead == 0) return Nobody;
        return ahead > 0 ? EquipoLocalID : EquipoVisitanteID;
    }

    public override string ToString()
    {
        var teams = DataManager.Instance.Equipos;
        return $"{teams[EquipoLocalID].TLA} {Goals(GolesLocal)} - {Goals(GolesVisitante)} {teams[EquipoVisitanteID].TLA}";

        string Goals(int goals) => EncuentroJugado ? $"{goals}" : "";
    }
}
