namespace Game.Ui.Competition;

/// <summary>What the screens call a competition and its stages.</summary>
static class CompetitionTexts
{
    /// <summary>The name of a competition, a division or a round, by its number in the world's tables.</summary>
    public static string NameOf(int number) => Texts.Get($"K_{number}");

    public static string Matchday(int number) => $"{Texts.Get("K_Fixture")} {number}";
    public static string Week(int number) => $"{Texts.Get("K_Week")} {number}";
    /// <param name="index">Counted from 0.</param>
    public static string Group(int index) => $"{Texts.Get("K_Group")} {index + 1}";

    /// <summary>A place in a league, such as "2nd". The texts have an ending for every place that a league can have.</summary>
    public static string Place(int position)
    {
        var ending = $"K_o{position}";
        return Texts.Has(ending) ? $"{position}{Texts.Get(ending)}" : $"{position}";
    }

    extension(CompeticionBase competition)
    {
        public string CupName => NameOf(competition.NameID);
        public string StageName => NameOf(competition.PhaseInfo);
        /// <summary>Such as "League ESP".</summary>
        public string NameAndCode => $"{competition.CupName} {competition.TLA}";
        /// <summary>Such as "Third Division ESP".</summary>
        public string StageAndCode => $"{competition.StageName} {competition.TLA}";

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

        /// <summary>A league's division and code, a cup's code alone.</summary>
        public string ShownName => past.CompetitionType == TipoCompeticion.Liga
            ? $"{NameOf(past.CompetitionPhaseInfoID)} {past.CompetitionTLA}"
            : past.CompetitionTLA;

        /// <summary>The title, or else the place in a league or the round that was reached in a cup.</summary>
        public string ShownResult => past switch
        {
            { CompetitionWon: true } => Texts.Get("K_Champion"),
            { CompetitionType: TipoCompeticion.Liga } => Place(past.CompetitionResult),
            _ => NameOf(past.CompetitionPhaseInfoID),
        };
    }
}
