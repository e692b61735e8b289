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

    /// <summary>A nation is named in the player's language.</summary>
    public string ShownName => IsNation() && Texts.Has(TLA) ? Texts.Get(TLA) : Nombre;

    public bool IsNation() => this is Nacion;

    public void AddCompeticion(int competicionID) => CompeticionesID.Add(competicionID);

    /// <summary>The league that this team plays in. A national team has none.</summary>
    public CompeticionBase? GetLeague() => Competitions.FirstOrDefault(competition => competition.IsLiga());

    IEnumerable<CompeticionBase> Competitions =>
        CompeticionesID.Select(id => DataManager.Instance.Competiciones.GetValueOrDefault(id)).OfType<CompeticionBase>();

    /// <summary>2 to 10 stars, as the screens show them.</summary>
    public float CalculateTeamStars(bool transfer) => EvaluateStarsByStrength(GetShownSkills(transfer));

    /// <summary>What the stars stand for, 0 to 100.
    /// The player's own team shines with him, and so does one that he may move to.</summary>
    int GetShownSkills(bool transfer)
    {
        var now = MatchINFO.CurrentCompetition;
        var elo = DifficultyMNG.Instance.EloHelper;
        var isRival = !transfer && ID != PlayerMNG.Instance.EquipoID;
        if (now is not null && isRival && ID != PlayerMNG.Instance.NacionID) return elo.GetUsualSkills(ID, now.ID, isRival);

        var competition = GetLeague() ?? now ?? Competitions.FirstOrDefault()
            ?? CompetitionManager.Instance.TemporadaActual.NextCompetitionOrNone ?? DataManager.Instance.Competiciones.Values.First();
        return (int)(elo.GetUsualSkills(ID, competition.ID, isRival) * TeamsShare + SkillsMNG.Instance.PlayerSkillsSum * PlayersShare);
    }

    const float TeamsShare = 0.8f, PlayersShare = 0.2f;

    /// <summary>One star for each ten points of skill.</summary>
    public int EvaluateStarsByStrength(int strength) => Math.Clamp(strength / 10 + 1, 2, 10);
}
