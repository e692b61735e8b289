namespace Game.Career.Competitions;

/// <summary>A national team.</summary>
public sealed class Nacion(int continenteID) : EquipoBase
{
    /// <summary>The word for the nation's people.</summary>
    public string Nacionalidad { get; init; } = "";
    public string IsoCode { get; init; } = "";
    public int Tier { get; init; }

    public override int ContinenteID => continenteID;

    public override string ToString() => $"[Nacion: ID = {ID}, Nombre = {Nombre}, TLA = {TLA}, Fuerza = {Fuerza}, Equipacion = {(int)TipoEquipacion}, Nacionalidad = {Nacionalidad}, ContinenteID = {ContinenteID}, ISOCode = {IsoCode}, Tier = {Tier}]";
}
