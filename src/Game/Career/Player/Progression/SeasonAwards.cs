namespace Game.Career.Player;

/// <summary>Decides which titles of player of the year a season has earned.</summary>
static class SeasonAwards
{
    public static List<PlayerAward> Earned()
    {
        var world = DataManager.Instance;
        if (!world.SeasonsHistory.TryGetValue(CompetitionManager.Instance.TemporadaActual.AñoActual, out var entries)) return [];
        var league = entries.FindLast(entry => entry.CompetitionType == TipoCompeticion.Liga) ?? new();
        var ofClub = entries.Where(entry => !IsOfNations(entry)).Select(entry => entry.CompetitionStats).ToList();
        var matches = ofClub.Sum(figures => figures.Matches);
        var isDecisive = matches > 0 && (float)ofClub.Sum(figures => figures.Goals + figures.Assists) / matches >= 0.85f;
        var rating = world.CurrentSeasonStats.AverageScore;
        var nationalRating = entries.Where(IsOfNations).Select(entry => entry.CompetitionStats.AverageScore).DefaultIfEmpty(0).Average();
        var isBestOfClub = rating >= 7 && RelacionesMNG.Instance.getFansClub >= 70 && isDecisive;

        List<PlayerAward> awards = [];
        if (isBestOfClub) awards.Add(PlayerAward.POTY_Club);
        if (rating >= 8 && league.CompetitionResult < 10 && PlayerMNG.Instance.getAge < 25) awards.Add(PlayerAward.POTY_Young);
        if (isBestOfClub && league.CompetitionResult < 3 && league.CompetitionStats.AverageScore >= 8) awards.Add(PlayerAward.POTY_League);
        if (nationalRating >= 8.5f) awards.Add(PlayerAward.POTY_National);
        if (rating >= 9 && entries.Exists(IsInternationalTitle)) awards.Add(PlayerAward.POTY_World);
        return awards;
    }

    static bool IsOfNations(CompetitionHistory entry) => entry.CompetitionType is TipoCompeticion.FaseEliminatoriaInternacionalSelecciones
        or TipoCompeticion.FaseGruposInternacionalSelecciones or TipoCompeticion.FaseEliminatoriaMundial
        or TipoCompeticion.FaseGruposMundial;

    static bool IsInternationalTitle(CompetitionHistory entry) => entry.CompetitionWon && entry.CompetitionType
        is TipoCompeticion.FaseEliminatoriaInternacionalClubs or TipoCompeticion.FaseEliminatoriaInternacionalSelecciones
        or TipoCompeticion.FaseEliminatoriaMundial;
}
