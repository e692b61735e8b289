namespace Game.Career.Competitions;

/// <summary>Where the clubs of the continent's cups come from: the world's tables at first, foreign leagues and cups later.</summary>
public static class ClubCupEntrants
{
    /// <summary>In a first season no league has ended yet, so these phases have their clubs from the world's tables:
    /// the rules that would bring others count as carried out.</summary>
    static readonly Dictionary<TipoPromocion, HashSet<int>> filledByTheTables = new()
    {
        [TipoPromocion.Posicion] =
        [
            350, 360, 380, 390, 400, 410, 420, 440, 450, 7800, 7810, 7910, 8000, 8101, 8105, 8110, 8111, 8120, 8121, 8315, 8320, 9500, 9510,
            9521, 9522, 9530,
        ],
        [TipoPromocion.TodosGanadores] = [9521],
        [TipoPromocion.TodosPerdedores] = [380],
        [TipoPromocion.GanadorSinoMejorLiga] = [360, 380, 400, 450, 7810, 8110, 8120, 8121],
    };

    /// <summary>Whether a rule counts as carried out when a career begins.</summary>
    public static bool HasFirstTeamsFromTables(Promocion rule) =>
        filledByTheTables.GetValueOrDefault(rule.TipoPromocion)?.Contains(rule.DestinoID) == true;

    /// <summary>Nobody sees the other countries' leagues, but their best clubs play in the cups.
    /// Their season is played in one go. So is that of a country to which the player has just moved: it has no last season yet.</summary>
    public static void PlayOutAbroad(List<CompeticionBase> cups)
    {
        foreach (var origin in cups.SelectMany(CompeticionesPrevias).Distinct().Except(cups.Select(cup => cup.ID)).OrderDescending())
        {
            var nearestFirst = WithAllBefore(origin);
            var farthestFirst = nearestFirst.AsEnumerable().Reverse().ToList();
            foreach (var league in farthestFirst.Where(competition => competition.IsLiga())) PlayOut(league);
            foreach (var groups in nearestFirst.Where(IsNationalGroupPhase)) PlayOutWhenReady(groups);
            foreach (var cup in farthestFirst.Where(competition => !competition.IsLiga() && !IsNationalGroupPhase(competition))
                .Except(cups))
                PlayOutWhenReady(cup);
        }

        static bool IsNationalGroupPhase(CompeticionBase competition) => competition.TipoCompeticion == TipoCompeticion.FaseGruposNacional;
    }

    /// <summary>The competitions that send teams to another, once for each of their rules.</summary>
    static List<int> CompeticionesPrevias(CompeticionBase competicion) =>
        [.. competicion.PromocionesParaComenzar.Select(rule => rule.OrigenID)];

    /// <summary>A competition and all that must be over before it.</summary>
    static List<CompeticionBase> WithAllBefore(int origin)
    {
        var found = new List<CompeticionBase>();
        var waiting = new Queue<int>([origin]);
        while (waiting.TryDequeue(out var id))
        {
            if (World.Competiciones.GetValueOrDefault(id) is not { IsPlayed: true } competition || found.Contains(competition)) continue;
            found.Add(competition);
            foreach (var before in CompeticionesPrevias(competition).OrderDescending())
                if (!waiting.Contains(before) && found.TrueForAll(known => known.ID != before)) waiting.Enqueue(before);
        }
        return found;
    }

    static void PlayOutWhenReady(CompeticionBase competition)
    {
        if (competition.CompeticionFinalizada) return;
        if (PhaseEntrants.CheckPromocionesParaComenzar(competition)) PlayOut(competition);
        else Debugger.LogWarning("COMPETITIONS", $"No se puede comenzar la competicion {competition.ID} {competition.TLA}");
    }

    static void PlayOut(CompeticionBase competition)
    {
        if (competition.CompeticionFinalizada) return;
        competition.GenerarCalendario();
        // Counted down instead of "until it ends": a competition without teams has no matchdays, and never ends.
        for (var day = competition.JornadasTotales; day > 0; day--) competition.SimularSiguienteJornada();
    }

    static DataManager World => DataManager.Instance;
}
