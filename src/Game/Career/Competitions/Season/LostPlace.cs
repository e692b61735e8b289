namespace Game.Career.Competitions;

/// <summary>Finds the player's place in his calendar again when the two no longer fit.</summary>
sealed class LostPlace(Temporada season)
{
    bool isSearching;

    /// <summary>Only when nothing is left of the calendar a new season begins.</summary>
    public void Find()
    {
        if (isSearching) return;
        isSearching = true;
        try
        {
            GoToNextMatch();
            if (season.NextCompetitionOrNone is null) CompetitionManager.Instance.StartNextSeason();
        }
        finally { isSearching = false; }
    }

    void GoToNextMatch()
    {
        if (season.CalendarioJugador.TryGetValue(season.SemanaActualJugador, out var competitions))
            season.IndiceSiguienteCompeticionJugador =
                Math.Max(0, Math.Min(season.IndiceSiguienteCompeticionJugador, competitions.Count - 1));
        if (season.NextCompetitionOrNone is not null) return;
        foreach (var week in season.CalendarioJugador.Keys.Where(week => week > season.SemanaActualJugador))
        {
            (season.SemanaActualJugador, season.IndiceSiguienteCompeticionJugador) = (week, 0);
            if (season.NextCompetitionOrNone is not null) return;
        }
    }

    /// <summary>For the support, in the form that its mails have.</summary>
    public string Report()
    {
        var (week, index) = (season.SemanaActualJugador, season.IndiceSiguienteCompeticionJugador);
        int? id = season.CalendarioJugador.GetValueOrDefault(week) is { } competitions && index >= 0 && index < competitions.Count
            ? competitions[index]
            : null;
        var name = id is { } known ? season.CompeticionesTemporada.GetValueOrDefault(known)?.TLA : null;
        return $"<b>Excepcion  =  </b>{Environment.StackTrace}" +
            $" <br> <b>Indice siguiente competicion Jugador  =  </b>{index}" +
            $" <br> <b> Semana actual jugador = </b>{week}" +
            $" <br> <b> Calendariojugador[{week}][{index}]  =  </b>{id?.ToString() ?? "Nulo"}" +
            $" <br> <b> Nombre competicion  =  </b>{name ?? "Nulo"}";
    }
}
