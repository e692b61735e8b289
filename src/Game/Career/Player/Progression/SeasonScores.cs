using static Game.Career.Competitions.CompetitionsGroup;

namespace Game.Career.Player;

/// <summary>What the player's season and career are worth to a club.</summary>
static class SeasonScores
{
    const int MostContributions = 100_000;

    static PlayerMNG Player => PlayerMNG.Instance;
    static DataManager World => DataManager.Instance;
    static IEnumerable<CompetitionsGroup> Competitions =>
        CompetitionManager.Instance.TemporadaActual.CompetitionGroups.Values.Where(group => group.PlayerParticipates());

    /// <summary>How well his teams are placed, from -10.</summary>
    public static float Classification(int team) => Competitions.Select(group => group.CompetitionGroupType switch
    {
        GroupType.League => PlaceInLeague(group, team),
        GroupType.NationalCup or GroupType.InternationalCup => WayInCup(group, team),
        _ => IsOfNations(group) && Player.ConvocadoSeleccion ? WayInCup(group, Player.NacionID) : null,
    }).Average() ?? -10;

    static float? PlaceInLeague(CompetitionsGroup group, int team)
    {
        var leagues = group.CompetitionPhases.Select(id => World.Competiciones[id]).OfType<Liga>();
        if (leagues.FirstOrDefault(league => league.IsOfPlayer)?.Clasificacion is not { } table) return null;
        var place = table.GetClasificationPosition(team);
        return KMath.Remap(place, table.DatosClasificacion.Count, 1, -10, 10) + place switch { 1 => 10, 2 => 5, 3 => 3, _ => 0 };
    }

    static float? WayInCup(CompetitionsGroup cup, int team) =>
        cup.Statistics.Matches > 0 ? cup.CalculateMatchesToFinish(team) / cup.Statistics.Matches : null;

    /// <summary>Goals and assists for each appearance, -5 to 5.</summary>
    public static float Effectivity()
    {
        var perMatch = Competitions.Select(group => group.Statistics).Where(figures => Appearances(figures) > 0)
            .Select(figures => (2f * figures.Goals + figures.Assists) / Appearances(figures) / 3).DefaultIfEmpty(0).Average();
        return perMatch >= 0.5f
            ? Math.Clamp(KMath.Remap(perMatch, 0.5f, 2, 1, 5), 1, 5)
            : Math.Clamp(KMath.Remap(perMatch, 0, 0.49f, -5, 0), -5, 0);
    }

    /// <summary>In how many of his club's competitions he has started every match, -5 to 5.</summary>
    public static float Titularity() => KMath.Remap(Competitions.Where(group => !IsOfNations(group) && group.Statistics.Matches > 0)
        .Select(group => (float)(group.Statistics.StartingMatches / group.Statistics.Matches)).DefaultIfEmpty(0).Average(), 0, 1, -5, 5);

    /// <summary>The strength of a club that he is good enough for.</summary>
    public static float Transfer(int team, float scores)
    {
        var strength = World.Equipos[team].Fuerza;
        var score = 0.9f * strength + scores;
        return Player.getLevel() switch
        {
            <= 3 => strength + 10,
            <= 5 => Math.Clamp(score, 0, 70),
            <= 8 => Math.Clamp(score, 0, 80),
            9 => Math.Clamp(score, 0, 100),
            _ => Math.Clamp(score, 65, 95),
        };
    }

    public static int MarketValue()
    {
        var (club, nation) = (World.ClubCareerStats, World.NationCareerStats);
        var rating = (club.CumulativeScore + nation.CumulativeScore) / Math.Max(1, club.Matches + nation.Matches);
        var ability = (SkillsMNG.Instance.GetSkillsWithoutItems() / 5 + 5 * Player.getLevel()) * 0.5f;
        var contributions = Math.Clamp(club.Goals + club.Assists + nation.Goals + nation.Assists, 0, MostContributions);
        return (int)MathF.Round(rating * ability * ShopMNG.Instance.CoinsScale + contributions);
    }

    static int Appearances(CompetitionStatistics figures) => figures.StartingMatches + figures.SubstituteMatches;
    static bool IsOfNations(CompetitionsGroup group) => group.CompetitionGroupType is GroupType.ContinentalCup or GroupType.MundialCup;
}
