namespace Game.Career.Competitions;

/// <summary>The step from one season to the next. Everybody keeps his place: who went up, who went down, who has qualified.</summary>
sealed class NextSeason(Temporada season, SeasonPlan plan)
{
    static DataManager World => DataManager.Instance;

    public void Begin()
    {
        season.AñoActual++;
        ResetCounters();
        World.LoadAllCSVData();
        season.JoinTheWorld();

        season.CompeticionesTemporada = [];
        season.CompeticionesVisibles.Clear();
        plan.FiltrarCompeticiones();

        // The club cups look at last season's tables, so those are cleared after them.
        foreach (var cup in season.CompeticionesTemporada.Values.Where(competition => competition.IsContinentalClubCup)) cup.Clear();
        plan.InitCompeticionesInternacionales();
        foreach (var competition in season.CompeticionesTemporada.Values.Where(IsOver))
        {
            competition.Clear();
            Debugger.Log("COMPETITIONS", $"Se hace clear de {competition.TLA}");
        }

        // The club cups have come with fresh rules, the leagues with last season's.
        season.ShareRules();
        season.EquiposTemporada = [];
        plan.FiltrarEquipos();
        plan.GenerarCalendarioInicial();
        plan.CheckInicioCompeticiones();
        season.UpdateCalendarSimulation();
        season.BecomeTheWorld();
        World.IsEquiposDirty = true;
        World.CurrentSeasonStats = new();
        World.SavePlayerCareerStats();
        season.OnNewSeasonStartCallback.Raise();
    }

    void ResetCounters()
    {
        season.SemanaActualTemporada = season.SemanaActualJugador = 1;
        season.SemanasTotales = 0;
        season.IndiceSiguienteCompeticionTemporada = 0;
        season.IndiceSiguienteCompeticionJugador = 0;
        season.TemporadaJugadorFinalizada = season.IsSquadNamed = false;
        season.UnseenEnd = ProgressionMNG.NoCompetition;
        season.ClubBeforeWindow = 0;
        season.CalendarioTemporada.Clear();
        season.CalendarioJugador.Clear();
        season.PromocionesPendientes.Clear();
        season.CompetitionGroups.Clear();
    }

    /// <summary>Countries' competitions go on over several seasons. They are cleared when their next edition begins.</summary>
    bool IsOver(CompeticionBase competition) => competition.IsPlayed && competition.TipoCompeticion switch
    {
        TipoCompeticion.Liga or TipoCompeticion.FaseEliminatoriaNacional or TipoCompeticion.FaseGruposNacional => true,
        _ => competition.IsCompeticionSelecciones() && competition.CompeticionFinalizada && plan.IsDue(competition),
    };
}
