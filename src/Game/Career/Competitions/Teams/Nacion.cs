/*
 * Adds people, ISO code and tier to the common team data, and takes its continent directly from
 * the constructor, whereas a club looks its continent up through the nation in its NacionID.
 */
namespace Game.Career.Competitions;

/// <summary>A national team.</summary>
public sealed class Nacion(int continenteID) : EquipoBase
{
    /// <summary>The word for the nation's people.</summary>
    public string Nacionalidad { get; internal set; } = "";
    public string IsoCode { get; internal set; } = "";
    public int Tier { get; internal set; }

    public override int ContinenteID => continenteID;

    public override string ToString() =>
        $"[Nacion: ID = {ID}, Nombre = {Nombre}, TLA = {TLA}, Fuerza = {Fuerza}, Equipacion = {(int)TipoEquipacion}, "
            + $"Nacionalidad = {Nacionalidad}, ContinenteID = {ContinenteID}, ISOCode = {IsoCode}, Tier = {Tier}]";
}
