namespace Game.App.Saves;

/// <summary>The season: its week, its calendars and the player's figures in each competition.</summary>
// These names are the save format: careers of old versions are read by them.
static class SeasonRecords
{
    public static SaveNode WriteSeason(Temporada season) => new()
    {
        ["AñoActual"] = season.AñoActual,
        ["SemanasTotales"] = season.SemanasTotales,
        ["PartidosAcumulados"] = season.PartidosAcumulados,
        ["SemanaActualTemporada"] = season.SemanaActualTemporada,
        ["SemanaActualJugador"] = season.SemanaActualJugador,
        ["IndiceSiguienteCompeticionTemporada"] = season.IndiceSiguienteCompeticionTemporada,
        ["IndiceSiguienteCompeticionJugador"] = season.IndiceSiguienteCompeticionJugador,
        ["TemporadaJugadorFinalizada"] = season.TemporadaJugadorFinalizada,
        ["CompeticionesVisibles"] = SaveNode.List(season.CompeticionesVisibles),
        ["CalendarioTemporada"] = WriteWeeks(season.CalendarioTemporada),
        ["CalendarioJugador"] = WriteWeeks(season.CalendarioJugador),
        ["PromocionesPendientes"] = SaveNode.List(season.PromocionesPendientes
            .Select(pending => new SaveNode { ["EquipoID"] = pending.EquipoID, ["OrigenID"] = pending.OrigenID })),
        ["CompetitionGroups"] = SaveNode.List(season.CompetitionGroups.Values.Select(WriteGroup)),
        ["Luck"] = season.Luck,
        ["UnseenEnd"] = season.UnseenEnd,
        ["ClubBeforeWindow"] = season.ClubBeforeWindow,
        ["Talks"] = SaveNode.List(season.Talks.Select(WriteTalks)),
        ["IsSquadNamed"] = season.IsSquadNamed,
    };

    static SaveNode WriteWeeks(SortedDictionary<int, List<int>> calendar) =>
        SaveNode.List(calendar.Select(week => new SaveNode { ["Semana"] = week.Key, ["ListaCompeticiones"] = SaveNode.List(week.Value) }));

    public static SaveNode WriteGroup(CompetitionsGroup group) => new()
    {
        ["NameID"] = group.NameID,
        ["CompetitionPhases"] = SaveNode.List(group.CompetitionPhases),
        ["Statistics"] = new SaveNode
        {
            ["Goals"] = group.Statistics.Goals,
            ["Passes"] = group.Statistics.Passes,
            ["Assists"] = group.Statistics.Assists,
            ["Hattrick"] = group.Statistics.Hattricks,
            ["StarMan"] = group.Statistics.Starman,
            ["Qualification"] = group.Statistics.CumulativeScore,
            ["BestGoal"] = group.Statistics.BestGoal,
            ["BestPass"] = group.Statistics.BestPass,
            ["StartingMatches"] = group.Statistics.StartingMatches,
            ["SubstituteMatches"] = group.Statistics.SubstituteMatches,
            ["TotalMatches"] = group.Statistics.Matches,
        },
    };

    /// <summary>Its teams and competitions have files of their own.</summary>
    public static Temporada ReadSeason(SaveNode node)
    {
        var season = new Temporada(node["AñoActual"].Int)
        {
            SemanasTotales = node["SemanasTotales"].Int,
            PartidosAcumulados = node["PartidosAcumulados"].Int,
            SemanaActualTemporada = node["SemanaActualTemporada"].Int,
            SemanaActualJugador = node["SemanaActualJugador"].Int,
            IndiceSiguienteCompeticionTemporada = node["IndiceSiguienteCompeticionTemporada"].Int,
            IndiceSiguienteCompeticionJugador = node["IndiceSiguienteCompeticionJugador"].Int,
            TemporadaJugadorFinalizada = node["TemporadaJugadorFinalizada"].Bool,
            Luck = node["Luck"].Int,
            UnseenEnd = ReadUnseenEnd(node),
            ClubBeforeWindow = node["ClubBeforeWindow"].Int,
            Talks = node["Talks"].ToDictionary(talks => talks["EquipoID"].Int, ReadTalks),
            IsSquadNamed = node["IsSquadNamed"].Bool,
            CompeticionesVisibles = node["CompeticionesVisibles"].Ints,
            CalendarioTemporada = ReadWeeks(node["CalendarioTemporada"]),
            CalendarioJugador = ReadWeeks(node["CalendarioJugador"]),
            PromocionesPendientes = [.. node["PromocionesPendientes"]
                .Select(pending => new PromocionPendiente(pending["EquipoID"].Int, pending["OrigenID"].Int))],
        };
        foreach (var group in node["CompetitionGroups"].Select(ReadGroup))
            season.CompetitionGroups.Add(group.NameID, group);
        return season;
    }

    /// <summary>Older careers have it in the settings, and only at the end of a season.</summary>
    static int ReadUnseenEnd(SaveNode node)
    {
        if (node.Has("UnseenEnd")) return node["UnseenEnd"].Int;
        var isAmongLastPages = node["TemporadaJugadorFinalizada"].Bool && !node["IsSquadNamed"].Bool;
        return isAmongLastPages
            ? Settings.Get(PlayerPrefKeys.END_SEASON_LAST_COMPETITION, ProgressionMNG.NoCompetition)
            : ProgressionMNG.NoCompetition;
    }

    static SaveNode WriteTalks(KeyValuePair<int, TransferNegotiationData> talks) => new()
    {
        ["EquipoID"] = talks.Key,
        ["CoachRelationShip"] = talks.Value.CoachRelationShip,
        ["Salary"] = talks.Value.Agreed.Salary,
        ["Goals"] = talks.Value.Agreed.Goals,
        ["Assists"] = talks.Value.Agreed.Assists,
    };

    static TransferNegotiationData ReadTalks(SaveNode node) => new()
    {
        CoachRelationShip = node["CoachRelationShip"].Int,
        Agreed = new(node["Salary"].Int, node["Goals"].Int, node["Assists"].Int),
    };

    static SortedDictionary<int, List<int>> ReadWeeks(SaveNode node)
    {
        var calendar = new SortedDictionary<int, List<int>>();
        foreach (var week in node) calendar.Add(week["Semana"].Int, week["ListaCompeticiones"].Ints);
        return calendar;
    }

    public static CompetitionsGroup ReadGroup(SaveNode node)
    {
        var figures = node["Statistics"];
        return new(node["NameID"].Int)
        {
            CompetitionPhases = node["CompetitionPhases"].Ints,
            Statistics = new()
            {
                Matches = figures["TotalMatches"].Int,
                Goals = figures["Goals"].Int,
                Hattricks = figures["Hattrick"].Int,
                Passes = figures["Passes"].Int,
                Assists = figures["Assists"].Int,
                Starman = figures["StarMan"].Int,
                CumulativeScore = figures["Qualification"].Single,
                BestGoal = figures["BestGoal"].Int,
                BestPass = figures["BestPass"].Int,
                StartingMatches = figures["StartingMatches"].Int,
                SubstituteMatches = figures["SubstituteMatches"].Int,
            },
        };
    }
}
