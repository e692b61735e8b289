namespace Game.Career.Competitions;

/// <summary>Which competitions and teams belong to a season, and in which weeks of its calendars they play.</summary>
sealed class SeasonPlan(Temporada season)
{
    /// <summary>Meetings of North and South American countries: nobody else sees them.</summary>
    const int AmericanPlayOff = 70, NorthAmerica = 3, SouthAmerica = 4;
    const int WholeWorld = 0;

    /// <summary>The player's country has its leagues and cups here, his continent its club cups.
    /// National teams of the whole world go on in every season.</summary>
    public void FiltrarCompeticiones()
    {
        var club = (Equipo)World.Equipos[PlayerMNG.Instance.EquipoID];
        var continentOfPlayer = World.Equipos[PlayerMNG.Instance.NacionID].ContinenteID;
        foreach (var competition in World.Competiciones.Values)
        {
            var isOfNations = competition.IsCompeticionSelecciones();
            if (!isOfNations && competition.NacionID != (competition.IsContinentalClubCup ? club.ContinenteID : club.NacionID)) continue;
            season.CompeticionesTemporada.TryAdd(competition.ID, competition);
            if (competition.IsPlayed && (!isOfNations || IsDue(competition) && IsShownTo(continentOfPlayer, competition)))
                Show(competition);
        }
        Debugger.Log("COMPETITIONS", $"Total de competiciones para la temporada actual {season.CompeticionesTemporada.Count}");
    }

    static bool IsShownTo(int continent, CompeticionBase competition) =>
        (competition.NacionID == continent || competition.NacionID == WholeWorld)
            && (competition.ID != AmericanPlayOff || continent is NorthAmerica or SouthAmerica);

    void Show(CompeticionBase competition)
    {
        season.CompeticionesVisibles.Add(competition.ID);
        if (!season.CompetitionGroups.TryGetValue(competition.NameID, out var group))
            season.CompetitionGroups[competition.NameID] = group = new(competition.NameID);
        group.AddPhase(competition.ID);
    }

    /// <summary>Whether a competition of national teams has an edition this season.</summary>
    public bool IsDue(CompeticionBase competition)
    {
        if (competition.AñosVolverAJugar > 0) return (season.AñoActual - competition.AñoInicio) % competition.AñosVolverAJugar == 0;
        Debugger.LogError("COMPETITIONS", $"La competicion {competition.ID} no dice cada cuantos años se juega.");
        return false;
    }

    public void InitCompeticionesInternacionales()
    {
        Debugger.Log("COMPETITIONS", "Inicializando las competiciones internacionales de clubs.");
        var cups = season.CompeticionesTemporada.Values.Where(competition => competition.IsContinentalClubCup).ToList();
        if (season.AñoActual == 1)
        {
            foreach (var rule in cups.SelectMany(cup => cup.PromocionesParaComenzar).Where(ClubCupEntrants.HasFirstTeamsFromTables))
                rule.Completada = true;
            return;
        }

        ClubCupEntrants.PlayOutAbroad(cups);
        Debugger.Log("COMPETITIONS", "Generando calendarios de las competiciones internacionales.");
        foreach (var cup in cups.Where(PhaseEntrants.CheckPromocionesParaComenzar)) Begin(cup);
    }

    public void FiltrarEquipos()
    {
        foreach (var competition in season.CompeticionesTemporada.Values)
            foreach (var team in competition.EquiposCompeticion) season.EquiposTemporada.TryAdd(team, World.Equipos[team]);
        Debugger.Log("COMPETITIONS", $"Total de equipos para la temporada actual {season.EquiposTemporada.Count}");
    }

    /// <summary>Leagues start at once, and so do the phases of the first week.</summary>
    public void GenerarCalendarioInicial()
    {
        foreach (var competition in season.CompeticionesTemporada.Values
            .Where(competition => competition.IsPlayed && !competition.CompeticionComenzada))
            if (competition.IsLiga() || competition.SemanaInicio == 1 && (competition.IsFaseEliminatoria() || competition.AñoInicio == 1))
                Begin(competition);
    }

    /// <summary>Starts the phases whose teams are now known.</summary>
    public void CheckInicioCompeticiones()
    {
        Debugger.Log("COMPETITIONS", "Check inicio de competiciones.");
        foreach (var competition in season.CompeticionesTemporada.Values)
        {
            if (competition.IsLiga() || !competition.IsPlayed || competition.CompeticionComenzada) continue;
            if (competition.IsCompeticionSelecciones() && !IsDue(competition)) continue;
            if (PhaseEntrants.CheckPromocionesParaComenzar(competition)) Begin(competition);
        }
    }

    void Begin(CompeticionBase competition)
    {
        competition.GenerarCalendario();
        UpdateCalendario(competition);
    }

    /// <summary>Notes a competition in each of its weeks, in the player's calendar when he takes part.</summary>
    void UpdateCalendario(CompeticionBase competition)
    {
        var calendar = competition.IsOfPlayer ? season.CalendarioJugador : season.CalendarioTemporada;
        for (var day = 0; day < competition.JornadasTotales; day++) Note(competition, calendar, competition.SemanaInicio + day);
    }

    /// <summary>Deals all competitions out again: after a change of club others are the player's.</summary>
    public void DealAnew()
    {
        season.CalendarioTemporada.Clear();
        season.CalendarioJugador.Clear();
        foreach (var competition in season.CompeticionesTemporada.Values
            .Where(competition => competition.CompeticionComenzada && (!competition.IsCompeticionSelecciones() || IsDue(competition))))
        {
            UpdateCalendario(competition);
            PlaceOverdueMatchdays(competition);
        }
    }

    /// <summary>What the old club had still to play this week would otherwise never be played.</summary>
    void PlaceOverdueMatchdays(CompeticionBase competition)
    {
        if (competition.CompeticionFinalizada) return;
        var (calendar, now) = competition.IsOfPlayer
            ? (season.CalendarioJugador, season.SemanaActualJugador)
            : (season.CalendarioTemporada, season.SemanaActualTemporada);
        for (var week = competition.SemanaInicio + competition.JornadaActual - 1; week < now; week++) Note(competition, calendar, now);
    }

    static void Note(CompeticionBase competition, SortedDictionary<int, List<int>> calendar, int week)
    {
        if (!calendar.TryGetValue(week, out var competitions)) calendar[week] = competitions = [];
        competitions.Add(competition.ID);
    }

    static DataManager World => DataManager.Instance;
}
