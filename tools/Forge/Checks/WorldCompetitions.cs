using Forge.World;

namespace Forge.Checks;

/// <summary>Each competition has its place in the season, its level and its name.</summary>
sealed class WorldCompetitions : Check
{
    const int LastWeek = 64, MidSeasonWeek = 22, ShortestLeague = 30, LeastSpread = 10;
    const int CareersStartInTier = 5;
    /// <summary>The game's rules know these by their ids.</summary>
    static readonly int[] known = [10, 60, 70, 90, 120, 190, 210, 220, 230, 250, 260, 270, 290, 330, 350, 360, 10158];

    readonly AuthoredWorld world = AuthoredWorld.Read();

    static IEnumerable<CompeticionBase> Competitions => AuthoredWorld.Data.Competiciones.Values;

    public override IEnumerable<string> Faults()
    {
        foreach (var id in known.Where(id => !AuthoredWorld.Data.Competiciones.ContainsKey(id)))
            yield return $"{Content.PathOf(AuthoredWorld.Data.CompetitionsCSV)}:1: competition {id} is missing";
        foreach (var competition in Competitions)
            foreach (var fault in FaultsOf(competition).Concat(competition is Liga league ? FaultsOfLeague(league) : []))
                yield return $"{world.PlaceOf(competition)}: {fault}";
        foreach (var fault in FaultsOfCountries().Concat(FaultsOfCups())) yield return fault;
    }

    IEnumerable<string> FaultsOf(CompeticionBase competition)
    {
        if (competition.AñosVolverAJugar < 1) yield return "it must return after one season or more";
        if (!competition.IsPlayed) yield break;
        if (!Texts.Has($"K_{competition.NameID}") || !Texts.Has($"K_{competition.PhaseInfo}"))
            yield return $"there is no text K_{competition.NameID} or K_{competition.PhaseInfo}";
        if (!NamesOf(competition).Contains(competition.NameID))
            yield return $"the name {competition.NameID} belongs to another kind of competition";
        if (competition.Tier is < 1 or > 6) yield return "the tier is not 1 to 6";
        if (competition is not Liga && competition.SemanaInicio < 2) yield return "only leagues start in week 1";
        if (world.LastWeekOf(competition) > LastWeek) yield return $"it ends in week {world.LastWeekOf(competition)}";
    }

    /// <summary>The screens tell leagues, cups and countries' competitions apart by these.</summary>
    static IEnumerable<int> NamesOf(CompeticionBase competition) => competition switch
    {
        Liga => Enumerable.Range(10, 8),
        _ when competition.NacionID == 0 => [1],
        _ when competition.IsCompeticionSelecciones() => [1, 4, 22, 23, 24],
        _ when competition.TipoCompeticion is TipoCompeticion.FaseEliminatoriaNacional or TipoCompeticion.FaseGruposNacional =>
            [20, 28, 29, .. Enumerable.Range(10, 8)],
        _ => [5, 6, 7, 8, 9, 21, 25, 27],
    };

    IEnumerable<string> FaultsOfLeague(Liga league)
    {
        if (league.EquiposCompeticion.Count != world.TeamsOf(league))
            yield return $"{league.EquiposCompeticion.Count} clubs, not {world.TeamsOf(league)}";
        var weeks = (int)league.FormatoPartidos * (league.EquiposCompeticion.Count - 1 + league.EquiposCompeticion.Count % 2);
        if (weeks < ShortestLeague || league.SemanaInicio > MidSeasonWeek || league.SemanaInicio + weeks <= MidSeasonWeek)
            yield return $"{weeks} weeks from week {league.SemanaInicio}: a season needs {ShortestLeague}, and one in week {MidSeasonWeek}";
        if (league.MaxStrength - league.MinStrength < LeastSpread) yield return "the clubs are all equally strong";
    }

    IEnumerable<string> FaultsOfCountries()
    {
        foreach (var country in Competitions.OfType<Liga>().GroupBy(league => league.NacionID))
        {
            if (country.Count(league => league.Division == 1) != 1)
                yield return $"{world.PlaceOf(country.First())}: a country has one first division";
            if (!country.Any(league => league.Tier == CareersStartInTier))
                yield return $"{world.PlaceOf(country.First())}: no league of this country has tier {CareersStartInTier}, "
                    + "where careers start";
        }
    }

    /// <summary>Whoever wins the last phase has won the cup, so there must be one.</summary>
    IEnumerable<string> FaultsOfCups()
    {
        var cups = from phase in Competitions
                   where phase is not Liga && phase.IsPlayed
                   from owner in OwnersOf(phase)
                   group phase by (phase.NameID, owner);
        foreach (var cup in cups.Where(cup => cup.Count(phase => phase.SemanaInicio == cup.Max(other => other.SemanaInicio)) > 1))
            yield return $"{world.PlaceOf(cup.Last())}: the cup has two last phases";
    }

    /// <summary>Whose cup a phase is part of. The phases of the world cup end the cups of every continent.</summary>
    static IEnumerable<string> OwnersOf(CompeticionBase phase) =>
        phase.NacionID == 0 ? AuthoredWorld.Data.Continentes.Keys.Select(continent => $"continent {continent}")
        : phase.TipoCompeticion is TipoCompeticion.FaseEliminatoriaNacional or TipoCompeticion.FaseGruposNacional
            ? [$"nation {phase.NacionID}"]
        : [$"continent {phase.NacionID}"];
}
