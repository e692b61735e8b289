namespace Game.Career.Competitions;

/// <summary>A rule that sends teams from one competition to another: the one at a position, or a whole kind of them.</summary>
public sealed class Promocion(int origenID, int posicion, int destinoID)
{
    public int OrigenID { get; } = origenID;
    /// <summary>A place in the table, from 1, or a code from 100 that names a kind of teams.</summary>
    public int Posicion { get; } = posicion;
    public int DestinoID { get; } = destinoID;
    public TipoPromocion TipoPromocion { get; init; } = KindOf(posicion);
    /// <summary>Whether the teams have been handed over this season.</summary>
    public bool Completada { get; set; }

    static TipoPromocion KindOf(int position) => position switch
    {
        100 => TipoPromocion.Todos,
        101 => TipoPromocion.TodosMenosEuropeos,
        103 => TipoPromocion.TodosGanadores,
        104 => TipoPromocion.TodosPerdedores,
        106 => TipoPromocion.GanadorSinoMejorLiga,
        107 => TipoPromocion.Europeos,
        _ => TipoPromocion.Posicion,
    };
}
