namespace Game.Career.Competitions;

/// <summary>What the player plays next.</summary>
public sealed partial class Temporada
{
    /// <summary>The player's next match is one of his country. Asking changes nothing, not even in the middle of a matchday.</summary>
    public bool IsNationalTeamNext => !TemporadaJugadorFinalizada && NextCompetitionOrNone?.IsCompeticionSelecciones() == true;

    /// <summary>His calendar has a league that he does not play in: the game was closed between a change of club and the save.</summary>
    public bool IsOfAnotherClub => CalendarioJugador.Values.SelectMany(week => week).Select(CompeticionesTemporada.GetValueOrDefault)
        .Any(competition => competition is Liga { IsOfPlayer: false });

    /// <summary>Other clubs may ask for him in the middle of the season, and he has not answered.</summary>
    public bool IsTransferWindowOpen => !TemporadaJugadorFinalizada && ClubBeforeWindow == PlayerMNG.Instance.EquipoID;

    /// <summary>He has signed for another club in the window, and the game was closed before the season knew of it.</summary>
    public bool HasMovedInWindow => ClubBeforeWindow != 0 && ClubBeforeWindow != PlayerMNG.Instance.EquipoID;

    /// <summary>The player's next competition.</summary>
    public CompeticionBase? GetSiguienteCompeticionJugador()
    {
        if (NextCompetitionOrNone is null) lostPlace.Find();
        return NextCompetitionOrNone;
    }

    /// <summary>His next fixture. Null when his team has a day off in that competition.</summary>
    public Encuentro? GetSiguienteEncuentroJugador()
    {
        if (NextCompetitionOrNone is null)
        {
            SendProfileData.AutoSendDataOnError(true, true, lostPlace.Report());
            lostPlace.Find();
        }
        return NextFixtureOrNone;
    }

    /// <summary>For screens: unlike GetSiguienteEncuentroJugador, this never begins a new season when no match is left.</summary>
    public Encuentro? NextFixtureOrNone => NextCompetitionOrNone?.GetSiguienteEncuentroJugador();

    public CompeticionBase? NextCompetitionOrNone =>
        CalendarioJugador.GetValueOrDefault(SemanaActualJugador)?.ElementAtOrDefault(IndiceSiguienteCompeticionJugador) is { } id
            ? CompeticionesTemporada.GetValueOrDefault(id)
            : null;

    /// <summary>His team's matches of a week.</summary>
    public IEnumerable<(CompeticionBase Competition, Encuentro Match)> MatchesIn(int week)
    {
        // After a change of club a league can be here twice, to catch up with a matchday of an earlier week.
        foreach (var id in CalendarioJugador[week].Distinct())
        {
            var competition = CompeticionesTemporada[id];
            var calendar = competition switch
            {
                Liga league => league.Calendario,
                FaseGrupos groups => groups.GroupOfPlayer?.Calendario,
                _ => ((FaseEliminatoria)competition).Calendario,
            };
            if (calendar?.GetEncuentroJugadorJornada(competition.GetFixtureFromGlobalWeek(week)) is { } match)
                yield return (competition, match);
        }
    }

    /// <summary>The week of his team's last match, or 1 before the first.</summary>
    public int WeekOfLastMatch =>
        CalendarioJugador.Keys.LastOrDefault(week => MatchesIn(week).Any(fixture => fixture.Match.EncuentroJugado), 1);

    /// <summary>After a change of club other competitions are the player's.</summary>
    public void MidSeasonTransfer()
    {
        // The others have played this week already, so his new club goes on with the next.
        if (IndiceSiguienteCompeticionJugador > 0) (IndiceSiguienteCompeticionJugador, SemanaActualJugador) = (0, SemanaActualJugador + 1);
        plan.DealAnew();
    }
}
