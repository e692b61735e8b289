namespace Game.Career.Competitions;

/// <summary>A team of the world: a club or a national team. Both share one set of ids.</summary>
public abstract class EquipoBase
{
    public required int ID { get; init; }
    public string Nombre { get; init; } = "";
    /// <summary>The three-letter code.</summary>
    public string TLA { get; init; } = "";
    /// <summary>Strength from 0 to 100.</summary>
    public int Fuerza { get; set; }
    public SCTypes.TipoEquipacion TipoEquipacion { get; init; }
    public List<int> CompeticionesID { get; init; } = [];
    public SKColorF ColorLocal1 { get; init; }
    public SKColorF ColorLocal2 { get; init; }
    public SKColorF ColorPantalon { get; init; }
    public SKColorF ColorVisitante1 { get; init; }
    public SKColorF ColorVisitante2 { get; init; }
    public double EstadioLongitud { get; init; }
    public double EstadioLatitud { get; init; }

    public abstract int ContinenteID { get; }

    public bool IsNation() => this is Nacion;

    public void AddCompeticion(int competicionID) => CompeticionesID.Add(competicionID);

    /// <summary>The league that this team plays in, if it plays in one.</summary>
    public CompeticionBase? GetLeague() => null;

    /// <summary>2 to 10 stars, as the screens show them. With "transfer" the team is seen as the player's own.</summary>
    public float CalculateTeamStars(bool transfer) => EvaluateStarsByStrength(Fuerza);

    public int EvaluateStarsByStrength(int strength) => Math.Clamp(strength / 10 + 1, 2, 10);
}
