namespace Game.Career.Competitions;

/// <summary>How the season goes on, one matchday of the player at a time.</summary>
public sealed partial class Temporada
{
    /// <summary>The season is over when the player reaches this week.</summary>
    const int WeekAfterLast = 65;
    const int MidSeasonWeek = 22, WeeksOfFullCalendar = 30;

    public Signal OnNewSeasonStartCallback = new();
    public Signal OnSeasonFinishedCallback = new();
    public Signal OnMidSeasonCallback = new();
    public Signal<int> OnLeagueFinishedCallback = new();
    public Signal OnMatchSimulatedCallback = new();
    public Signal OnWeekFinishedCallback = new();
    public Signal<int> OnPhaseCompletedCallback = new();
    public Signal<int> OnCompetitionLostCallback = new();
    public Signal<int> OnCompetitionWonCallback = new();
    public Signal OnNationalTeamMatchSimulatedCallback = new();
    public Signal OnTeamAscensionCallback = new();

    /// <summary>The rest of the player's matchday, then all other competitions up to his week.
    /// His own result has been entered before.</summary>
    public void SimularSiguienteJornada()
    {
        using var luck = OwnLuck();
        if (NextCompetitionOrNone is { } current) PlayForPlayer(current);
        while (SemanaActualTemporada <= SemanaActualJugador) PlayNextWithoutPlayer();
        MovePlayerOn();
    }

    /// <summary>Goes on until the player has a fixture again, or his season is over.</summary>
    public void UpdateCalendarSimulation()
    {
        while (!TemporadaJugadorFinalizada && NextFixtureOrNone is null)
        {
            SimularSiguienteJornada();
            if (SemanaActualJugador < WeekAfterLast) continue;
            TemporadaJugadorFinalizada = true;
            ClubBeforeWindow = PlayerMNG.Instance.EquipoID;
            OnSeasonFinishedCallback.Raise();
        }
    }

    void PlayForPlayer(CompeticionBase current)
    {
        Debugger.Log("COMPETITIONS",
            $"Se juega competicion de jugador {current.ID} - {current.TLA} (semana {SemanaActualJugador} - Año {AñoActual})");
        // Who plays on has let the window pass, and old news.
        if (NextFixtureOrNone is not null) (ClubBeforeWindow, UnseenEnd) = (0, ProgressionMNG.NoCompetition);
        current.SimularSiguienteJornada();
        if (NextFixtureOrNone is not null) PartidosAcumulados++;
        OnMatchSimulatedCallback.Raise();
        if (CalendarioJugador.Count >= WeeksOfFullCalendar && SemanaActualJugador == MidSeasonWeek && IsLastOfWeek)
        {
            if (AñoActual > 1) ClubBeforeWindow = PlayerMNG.Instance.EquipoID;
            OnMidSeasonCallback.Raise();
        }
        if (!current.CompeticionFinalizada) return;
        new PlayersOutcome(this).Note(current);
        End(current);
    }

    bool IsLastOfWeek => IndiceSiguienteCompeticionJugador == CalendarioJugador[SemanaActualJugador].Count - 1;

    void PlayNextWithoutPlayer()
    {
        if (CalendarioTemporada.TryGetValue(SemanaActualTemporada, out var competitions)
            && IndiceSiguienteCompeticionTemporada < competitions.Count)
        {
            PlayHidden(CompeticionesTemporada[competitions[IndiceSiguienteCompeticionTemporada++]]);
            // What just ended may have started another competition in this very week.
            if (IndiceSiguienteCompeticionTemporada < competitions.Count) return;
        }
        IndiceSiguienteCompeticionTemporada = 0;
        SemanaActualTemporada++;
    }

    void PlayHidden(CompeticionBase other)
    {
        Debugger.Log("COMPETITIONS",
            $"Se juega competicion oculta {other.ID} - {other.TLA} (semana {SemanaActualTemporada} - Año {AñoActual})");
        other.SimularSiguienteJornada();
        if (other.IsCompeticionSelecciones() && !PlayerMNG.Instance.ConvocadoSeleccion) OnNationalTeamMatchSimulatedCallback.Raise();
        if (other.CompeticionFinalizada) End(other);
    }

    void End(CompeticionBase finished)
    {
        new PhaseLeavers(this).DoPromocionesAlFinalizar(finished);
        plan.CheckInicioCompeticiones();
    }

    void MovePlayerOn()
    {
        if (CalendarioJugador.TryGetValue(SemanaActualJugador, out var competitions))
        {
            IndiceSiguienteCompeticionJugador++;
            if (IndiceSiguienteCompeticionJugador < competitions.Count) return;
            SemanasTotales++;
        }
        IndiceSiguienteCompeticionJugador = 0;
        SemanaActualJugador++;
        if (competitions is not null) OnWeekFinishedCallback.Raise();
    }
}
