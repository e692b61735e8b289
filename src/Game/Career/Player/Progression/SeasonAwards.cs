namespace Game.Career.Player;

/// <summary>Decides which titles of player of the year a season has earned.</summary>
static class SeasonAwards
{
    /// <summary>The mean rating of a season that each award asks for.</summary>
    const float ClubRating = 7, YoungRating = 8, LeagueRating = 8, NationalRating = 8.5f, WorldRating = 9;
    const float ClubFans = 70, ClubGoalsAndAssistsPerMatch = 0.85f;
    const int YoungWorstPlace = 9, YoungOldestAge = 24, LeagueWorstPlace = 2;

    public static List<PlayerAward> Earned()
    {
        var world = DataManager.Instance;
        if (!world.SeasonsHistory.TryGetValue(CompetitionManager.Instance.TemporadaActual.AñoActual, out var entries)) return [];
        var league = entries.FindLast(entry => entry.CompetitionType == TipoCompeticion.Liga) ?? new();
        var ofClub = entries.Where(entry => !IsOfNations(entry)).Select(entry => entry.CompetitionStats).ToList();
        var matches = ofClub.Sum(figures => figures.Matches);
        float goalsAndAssists = ofClub.Sum(figures => figures.Goals + figures.Assists);
        var isDecisive = matches > 0 && goalsAndAssists / matches >= ClubGoalsAndAssistsPerMatch;
        var rating = world.CurrentSeasonStats.AverageScore;
        var nationalRating = entries.Where(IsOfNations).Select(entry => entry.CompetitionStats.AverageScore).DefaultIfEmpty(0).Average();
        var isBestOfClub = rating >= ClubRating && RelacionesMNG.Instance.getFansClub >= ClubFans && isDecisive;

        List<PlayerAward> awards = [];
        if (isBestOfClub) awards.Add(PlayerAward.POTY_Club);
        if (rating >= YoungRating && league.CompetitionResult <= YoungWorstPlace && PlayerMNG.Instance.getAge <= YoungOldestAge)
            awards.Add(PlayerAward.POTY_Young);
        if (isBestOfClub && league.CompetitionResult <= LeagueWorstPlace && league.CompetitionStats.AverageScore >= LeagueRating)
            awards.Add(PlayerAward.POTY_League);
        if (nationalRating >= NationalRating) awards.Add(PlayerAward.POTY_National);
        if (rating >= WorldRating && entries.Exists(IsInternationalTitle)) awards.Add(PlayerAward.POTY_World);
        return awards;
    }

    static bool IsOfNations(CompetitionHistory entry) => entry.CompetitionType is TipoCompeticion.FaseEliminatoriaInternacionalSelecciones
        or TipoCompeticion.FaseGruposInternacionalSelecciones or TipoCompeticion.FaseEliminatoriaMundial
        or TipoCompeticion.FaseGruposMundial;

    static bool IsInternationalTitle(CompetitionHistory entry) => entry.CompetitionWon && entry.CompetitionType
        is TipoCompeticion.FaseEliminatoriaInternacionalClubs or TipoCompeticion.FaseEliminatoriaInternacionalSelecciones
        or TipoCompeticion.FaseEliminatoriaMundial;
}
