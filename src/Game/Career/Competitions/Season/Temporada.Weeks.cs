namespace Game.Career.Competitions;

/// <summary>How the season goes on, one matchday of the player at a time.</summary>
public sealed partial class Temporada
{
    /// <summary>The season is over when the player reaches this week.</summary>
    const int WeekAfterLast = 65;
    const int MidSeasonWeek = 22, WeeksOfFullCalendar = 30;
    /// <summary>When the world's final has been played, the world's groups make room for the next edition's teams.</summary>
    const int WorldFinal = 60;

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
            OnSeasonFinishedCallback.Raise();
        }
    }

    void PlayForPlayer(CompeticionBase current)
    {
        Debugger.Log("COMPETITIONS",
            $"Se juega competicion de jugador {current.ID} - {current.TLA} (semana {SemanaActualJugador} - Año {AñoActual})");
        current.SimularSiguienteJornada();
        if (NextFixtureOrNone is not null) PartidosAcumulados++;
        OnMatchSimulatedCallback.Raise();
        if (CalendarioJugador.Count >= WeeksOfFullCalendar && SemanaActualJugador == MidSeasonWeek && IsLastOfWeek)
            OnMidSeasonCallback.Raise();
        if (!current.CompeticionFinalizada) return;
        NoteOutcome(current);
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
        if (finished.ID == WorldFinal) CompeticionesTemporada.GetValueOrDefault(WorldGroups)?.EquiposCompeticion.Clear();
        DoPromocionesAlFinalizar(finished);
        CheckInicioCompeticiones();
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

    /// <summary>How a competition ended for the player: for the history and whoever listens.</summary>
    void NoteOutcome(CompeticionBase finished)
    {
        var side = finished.PlayersTeam;
        switch (finished)
        {
            case Liga league:
                GenerateCompetitionHistory(league.ID, competitionWon: league.Clasificacion!.GetClasificationPosition(side) == 1);
                OnLeagueFinishedCallback.Raise(league.ID);
                break;
            case FaseEliminatoria round when round.EquiposClasificados.Contains(side):
                NoteProgress(round);
                break;
            case FaseEliminatoria round when round.EquiposEliminados.Contains(side):
                NoteDefeat(round);
                break;
            case FaseGrupos phase when phase.GroupOfPlayer?.Clasificacion?.GetClasificationPosition(side) is { } place:
                if (phase.PromocionesAlFinalizar.Exists(rule => rule.Posicion == place)) NoteProgress(phase);
                else NoteDefeat(phase);
                break;
        }
    }

    void NoteProgress(CompeticionBase phase)
    {
        if (CompetitionGroups[phase.NameID].GetLastPhaseID() != phase.ID)
        {
            OnPhaseCompletedCallback.Raise(phase.ID);
            return;
        }
        GenerateCompetitionHistory(phase.ID, competitionWon: true);
        OnCompetitionWonCallback.Raise(phase.ID);
    }

    void NoteDefeat(CompeticionBase phase)
    {
        GenerateCompetitionHistory(phase.ID, competitionWon: false);
        OnCompetitionLostCallback.Raise(phase.ID);
    }
}
