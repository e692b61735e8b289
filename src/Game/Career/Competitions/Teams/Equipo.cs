namespace Game.Career.Competitions;

/// <summary>A club.</summary>
public sealed class Equipo : EquipoBase
{
    /// <summary>The id of its country's national team.</summary>
    public int NacionID { get; internal set; }
    /// <summary>Whether it exists for the special events only and plays in no competition.</summary>
    public bool IsChallengeTeam { get; set; }

    public override int ContinenteID => DataManager.Instance.Equipos[NacionID].ContinenteID;

    public override string ToString() =>
        $"[Equipo: ID = {ID}, Nombre = {Nombre}, TLA = {TLA}, Fuerza = {Fuerza}, "
            + $"Equipacion = {(int)TipoEquipacion}, NacionID = {NacionID}]";

    /// <summary>Its leagues, without those that are never played.</summary>
    public IEnumerable<Liga> PlayedLeagues =>
        CompeticionesID.Select(DataManager.Instance.Competiciones.GetValueOrDefault).OfType<Liga>().Where(league => league.IsPlayed);
}
