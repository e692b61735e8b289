namespace Game.Ui.Competition;

/// <summary>What the screens call a competition and its stages.</summary>
static class CompetitionTexts
{
    /// <summary>The name of a competition, a division or a round, by its number in the world's tables.</summary>
    public static string NameOf(int number) => Texts.Get($"K_{number}");

    extension(CompeticionBase competition)
    {
        public string CupName => NameOf(competition.NameID);
        public string StageName => NameOf(competition.PhaseInfo);

        /// <summary>The place of the player's side in the league or in its group, from 1. -1 when it stands in no table here.</summary>
        public int PlayersPosition => competition switch
        {
            Liga league => league.Clasificacion,
            FaseGrupos groups => groups.GroupOfPlayer?.Clasificacion,
            _ => null,
        } is { } table ? table.GetClasificationPosition(competition.PlayersTeam) : -1;

        /// <summary>The player's figures of this season in all stages of the competition.</summary>
        public CompetitionStatistics PlayersFigures =>
            CompetitionManager.Instance.TemporadaActual.CompetitionGroups[competition.NameID].Statistics;
    }

    extension(CompetitionHistory past)
    {
        /// <summary>A country is kept by its code, so that it has its name in every language.</summary>
        public string ShownTeam =>
            past.TeamNationTLA != "" && Texts.Has(past.TeamNationTLA) ? Texts.Get(past.TeamNationTLA) : past.TeamName;

        public string ShownResult => past switch
        {
            { CompetitionWon: true } => Texts.Get("K_Champion"),
            { CompetitionType: TipoCompeticion.Liga } => $"{past.CompetitionResult}",
            _ => NameOf(past.CompetitionPhaseInfoID),
        };
    }
}
