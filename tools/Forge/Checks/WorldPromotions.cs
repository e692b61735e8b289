using Forge.World;

namespace Forge.Checks;

/// <summary>Every rule leads from one competition to another that it can reach in time, and no league grows or shrinks.</summary>
sealed class WorldPromotions : Check
{
    const int Europe = 6;

    readonly AuthoredWorld world = AuthoredWorld.Read();

    static OrderedDictionary<int, CompeticionBase> Competitions => AuthoredWorld.Data.Competiciones;

    public override IEnumerable<string> Faults()
    {
        var rules = Competitions.Values
            .SelectMany(competition => competition.PromocionesAlFinalizar.Concat(competition.PromocionesParaComenzar)).Distinct().ToList();
        foreach (var rule in rules)
        {
            if (Competitions.TryGetValue(rule.OrigenID, out var origin) && Competitions.TryGetValue(rule.DestinoID, out var destination))
                foreach (var fault in FaultsOfOrigin(rule, origin).Concat(FaultsOfWay(rule, origin, destination)))
                    yield return $"{world.PlaceOf(rule)}: {fault}";
            else yield return $"{world.PlaceOf(rule)}: "
                + $"there is no competition {(Competitions.ContainsKey(rule.OrigenID) ? rule.DestinoID : rule.OrigenID)}";
        }
        foreach (var league in Competitions.Values.OfType<Liga>())
            if (Gain(league) is var gain and not 0)
                yield return $"{world.PlaceOf(league)}: {world.NameOf(league)} {(gain > 0 ? "gains" : "loses")} "
                    + $"{Math.Abs(gain)} clubs in each season";
    }

    IEnumerable<string> FaultsOfOrigin(Promocion rule, CompeticionBase origin)
    {
        var isKnockOut = origin is FaseEliminatoria;
        if (rule.TipoPromocion == TipoPromocion.Posicion && isKnockOut) yield return "a cup round has no table and so no positions";
        if (rule.TipoPromocion == TipoPromocion.Posicion && !isKnockOut && rule.Posicion > PlacesIn(origin))
            yield return $"nobody ends in position {rule.Posicion}";
        if (rule.TipoPromocion is TipoPromocion.TodosGanadores or TipoPromocion.TodosPerdedores or TipoPromocion.GanadorSinoMejorLiga
            && !isKnockOut)
            yield return "only a cup round has winners and losers";
        if (rule.TipoPromocion is TipoPromocion.Europeos or TipoPromocion.TodosMenosEuropeos && ContinentOf(origin) != Europe)
            yield return "101 and 107 ask who plays in 350 and 360, and those are Europe's";
    }

    int PlacesIn(CompeticionBase origin) =>
        origin is FaseGrupos phase ? (world.TeamsOf(origin) + phase.NumeroGrupos - 1) / phase.NumeroGrupos : world.TeamsOf(origin);

    IEnumerable<string> FaultsOfWay(Promocion rule, CompeticionBase origin, CompeticionBase destination)
    {
        if (!MeetInOneSeason(origin, destination)) yield return "the two competitions are never in one season";
        if (destination is Liga) yield break;

        var entersContinent = IsClubCup(destination) && !IsClubCup(origin);
        if (entersContinent && !ClubCupEntrants.HasFirstTeamsFromTables(rule))
            yield return $"{destination.ID} is no entry phase for this kind of rule: in a first season it would have no clubs";
        if (entersContinent && origin is Liga && world.LastWeekOf(destination) >= world.LastWeekOf(origin))
            yield return $"{world.NameOf(destination)} is still on when the league fills its next edition";
        if (!entersContinent && IsClubCup(destination) && ClubCupEntrants.HasFirstTeamsFromTables(rule))
            yield return $"in a first season nobody would reach {destination.ID}: give it another id";
        if (!entersContinent && NeedsTheEnd(rule) && destination.IsPlayed
            && destination.SemanaInicio <= world.LastWeekOf(origin))
            yield return $"{destination.ID} starts in week {destination.SemanaInicio}, "
                + $"and {origin.ID} ends in week {world.LastWeekOf(origin)}";
    }

    /// <summary>Whether a rule has to wait for its competition's end. The other kinds take teams that are known from the start.</summary>
    static bool NeedsTheEnd(Promocion rule) =>
        rule.TipoPromocion is not (TipoPromocion.Todos or TipoPromocion.TodosMenosEuropeos or TipoPromocion.Europeos);

    static bool IsClubCup(CompeticionBase competition) =>
        competition.TipoCompeticion is TipoCompeticion.FaseEliminatoriaInternacionalClubs or TipoCompeticion.FaseGruposInternacionalClubs;

    static bool IsNational(CompeticionBase competition) =>
        competition.TipoCompeticion is TipoCompeticion.Liga or TipoCompeticion.FaseEliminatoriaNacional
            or TipoCompeticion.FaseGruposNacional;

    static bool MeetInOneSeason(CompeticionBase a, CompeticionBase b) =>
        (!IsNational(a) || !IsNational(b) || a.NacionID == b.NacionID)
            && (ContinentOf(a) == 0 || ContinentOf(b) == 0 || ContinentOf(a) == ContinentOf(b));

    /// <summary>0 for the whole world.</summary>
    static int ContinentOf(CompeticionBase competition) => IsNational(competition) ? competition.ContinenteID : competition.NacionID;

    /// <summary>Clubs that come, less those that go.</summary>
    int Gain(Liga league)
    {
        var directly = league.PromocionesParaComenzar.Count(IsFromLeague) - league.PromocionesAlFinalizar.Count(
            rule => Competitions.GetValueOrDefault(rule.DestinoID) is Liga);
        var byPlayOff = league.PromocionesParaComenzar.Where(rule => !IsFromLeague(rule)).Sum(rule => HalfOf(rule.OrigenID));
        var toPlayOff = Competitions.Values.OfType<Liga>().SelectMany(other => other.PromocionesParaComenzar)
            .Where(rule => !IsFromLeague(rule) && LeagueBehind(rule.OrigenID) == league).Sum(rule => HalfOf(rule.OrigenID));
        return directly + byPlayOff - toPlayOff;
    }

    static bool IsFromLeague(Promocion rule) => Competitions.GetValueOrDefault(rule.OrigenID) is Liga;
    /// <summary>The winners, or the losers, of a play-off.</summary>
    int HalfOf(int playOff) => Competitions.TryGetValue(playOff, out var phase) ? world.TeamsOf(phase) / 2 : 0;

    /// <summary>The league whose clubs play in a play-off.</summary>
    static CompeticionBase? LeagueBehind(int phase)
    {
        var origin = Competitions.GetValueOrDefault(phase);
        while (origin is not null and not Liga)
            origin = Competitions.GetValueOrDefault(origin.PromocionesParaComenzar.FirstOrDefault()?.OrigenID ?? 0);
        return origin;
    }
}
