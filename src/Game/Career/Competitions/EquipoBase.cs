namespace Game.Career.Competitions;

/// <summary>A team of the world: a club or a national team. Both share one set of ids.</summary>
public abstract class EquipoBase
{
    public int ID { get; internal set; }
    public string Nombre { get; internal set; } = "";
    /// <summary>The three-letter code.</summary>
    public string TLA { get; internal set; } = "";
    /// <summary>Strength from 0 to 100.</summary>
    public int Fuerza { get; set; }
    public SCTypes.TipoEquipacion TipoEquipacion { get; internal set; }
    public List<int> CompeticionesID { get; internal set; } = [];
    public SKColorF ColorLocal1 { get; internal set; }
    public SKColorF ColorLocal2 { get; internal set; }
    public SKColorF ColorPantalon { get; internal set; }
    public SKColorF ColorVisitante1 { get; internal set; }
    public SKColorF ColorVisitante2 { get; internal set; }
    public double EstadioLongitud { get; internal set; }
    public double EstadioLatitud { get; internal set; }

    public abstract int ContinenteID { get; }

    public bool IsNation() => this is Nacion;

    public void AddCompeticion(int competicionID) => CompeticionesID.Add(competicionID);

    /// <summary>The league that this team plays in, if it plays in one.</summary>
    public CompeticionBase? GetLeague() => null;

    /// <summary>2 to 10 stars, as the screens show them. With "transfer" the team is seen as the player's own.</summary>
    public float CalculateTeamStars(bool transfer) => EvaluateStarsByStrength(Fuerza);

    public int EvaluateStarsByStrength(int strength) => Math.Clamp(strength / 10 + 1, 2, 10);
}
