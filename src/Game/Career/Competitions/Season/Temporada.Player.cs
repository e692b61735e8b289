namespace Game.Career.Competitions;

/// <summary>What the player plays next, and what happens when his calendar and his place in it no longer fit.</summary>
public sealed partial class Temporada
{
    bool repairing;

    /// <summary>The player's next match is one of his country. Asking changes nothing, not even in the middle of a matchday.</summary>
    public bool IsNationalTeamNext => !TemporadaJugadorFinalizada && NextCompetitionOrNone?.IsCompeticionSelecciones() == true;

    /// <summary>His calendar has a league that he does not play in: the game was closed between a change of club and the save.</summary>
    public bool IsOfAnotherClub => CalendarioJugador.Values.SelectMany(week => week).Select(CompeticionesTemporada.GetValueOrDefault)
        .Any(competition => competition is Liga league && league.IsLiga() && !league.JugadorParticipa());

    /// <summary>The player's next competition.</summary>
    public CompeticionBase? GetSiguienteCompeticionJugador()
    {
        if (NextCompetitionOrNone is null) Repair();
        return NextCompetitionOrNone;
    }

    /// <summary>His next fixture. Null when his team has a day off in that competition.</summary>
    public Encuentro? GetSiguienteEncuentroJugador()
    {
        if (NextCompetitionOrNone is null)
        {
            SendProfileData.AutoSendDataOnError(true, true, Report());
            Repair();
        }
        return NextFixtureOrNone;
    }

    /// <summary>For screens: unlike GetSiguienteEncuentroJugador, this never begins a new season when no match is left.</summary>
    public Encuentro? NextFixtureOrNone => NextCompetitionOrNone?.GetSiguienteEncuentroJugador();

    public CompeticionBase? NextCompetitionOrNone =>
        CalendarioJugador.GetValueOrDefault(SemanaActualJugador)?.ElementAtOrDefault(IndiceSiguienteCompeticionJugador) is { } id
            ? CompeticionesTemporada.GetValueOrDefault(id)
            : null;

    /// <summary>Finds the player's place in his calendar again. Only when nothing is left of it a new season begins.</summary>
    void Repair()
    {
        if (repairing) return;
        repairing = true;
        try
        {
            FindPlaceInCalendar();
            if (NextCompetitionOrNone is null) CompetitionManager.Instance.StartNextSeason();
        }
        finally { repairing = false; }
    }

    void FindPlaceInCalendar()
    {
        if (CalendarioJugador.TryGetValue(SemanaActualJugador, out var competitions))
            IndiceSiguienteCompeticionJugador = Math.Max(0, Math.Min(IndiceSiguienteCompeticionJugador, competitions.Count - 1));
        if (NextCompetitionOrNone is not null) return;
        foreach (var week in CalendarioJugador.Keys.Where(week => week > SemanaActualJugador))
        {
            SemanaActualJugador = week;
            IndiceSiguienteCompeticionJugador = 0;
            if (NextCompetitionOrNone is not null) return;
        }
    }

    /// <summary>For the support, in the form that its mails have.</summary>
    string Report()
    {
        var week = SemanaActualJugador;
        var index = IndiceSiguienteCompeticionJugador;
        int? id = CalendarioJugador.GetValueOrDefault(week) is { } competitions && index >= 0 && index < competitions.Count
            ? competitions[index]
            : null;
        var name = id is { } known ? CompeticionesTemporada.GetValueOrDefault(known)?.TLA : null;
        return $"<b>Excepcion  =  </b>{Environment.StackTrace}" +
            $" <br> <b>Indice siguiente competicion Jugador  =  </b>{index}" +
            $" <br> <b> Semana actual jugador = </b>{week}" +
            $" <br> <b> Calendariojugador[{week}][{index}]  =  </b>{id?.ToString() ?? "Nulo"}" +
            $" <br> <b> Nombre competicion  =  </b>{name ?? "Nulo"}";
    }

    /// <summary>After a change of club other competitions are the player's.</summary>
    public void MidSeasonTransfer()
    {
        // The others have played this week already, so his new club goes on with the next.
        if (IndiceSiguienteCompeticionJugador > 0) (IndiceSiguienteCompeticionJugador, SemanaActualJugador) = (0, SemanaActualJugador + 1);
        CalendarioTemporada.Clear();
        CalendarioJugador.Clear();
        foreach (var competition in CompeticionesTemporada.Values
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
        var (calendar, now) = competition.JugadorParticipa()
            ? (CalendarioJugador, SemanaActualJugador)
            : (CalendarioTemporada, SemanaActualTemporada);
        for (var week = competition.SemanaInicio + competition.JornadaActual - 1; week < now; week++) Note(competition, calendar, now);
    }
}
