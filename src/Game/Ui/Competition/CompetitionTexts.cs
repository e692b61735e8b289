using static Game.Career.Competitions.CompetitionsGroup;

namespace Game.Ui.Competition;

/// <summary>What the screens call a competition and its stages.</summary>
static class CompetitionTexts
{
    const int IdsOfACountry = 1000;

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

    static string In(string country, string name) => country is "" ? name : $"{name}, {country}";

    extension(CompeticionBase competition)
    {
        public string CupName => NameOf(competition.NameID);
        public string StageName => NameOf(competition.PhaseInfo);
        /// <summary>Such as "National Cup, Spain".</summary>
        public string NameAndCountry => In(competition.Country, competition.CupName);
        /// <summary>Such as "Third Division, Spain".</summary>
        public string StageAndCountry => In(competition.Country, competition.StageName);
        /// <summary>The country, or the code of what a continent or the world plays.</summary>
        public string CountryOrCode => competition.Country is "" ? competition.TLA : competition.Country;
        /// <summary>The country's code, or that of what a continent or the world plays. A country's cup has one of its own, which
        /// reads like another country.</summary>
        public string Code => competition.Nation?.TLA ?? competition.TLA;

        /// <summary>Empty where continents or the world play.</summary>
        string Country => competition.Nation?.ShownName ?? "";
        EquipoBase? Nation => competition.IsNational ? DataManager.Instance.Equipos.GetValueOrDefault(competition.NacionID) : null;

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

        /// <summary>A league's division or a cup's name, with the country.</summary>
        public string ShownName => In(past.Country,
            NameOf(past.CompetitionType == TipoCompeticion.Liga ? past.CompetitionPhaseInfoID : past.CompetitionNameID));

        public string CountryOrCode => past.Country is "" ? past.CompetitionTLA : past.Country;

        /// <summary>The ids of a country's competitions begin with its own. They may belong to a world that is not loaded any more.</summary>
        string Country => CalculateGroupType(past.CompetitionNameID) is GroupType.League or GroupType.NationalCup
            ? DataManager.Instance.Equipos.GetValueOrDefault(past.CompetitionID / IdsOfACountry)?.ShownName ?? ""
            : "";

        /// <summary>The title, or else the place in a league or the round that was reached in a cup.</summary>
        public string ShownResult => past switch
        {
            { CompetitionWon: true } => Texts.Get("K_Champion"),
            { CompetitionType: TipoCompeticion.Liga } => Place(past.CompetitionResult),
            _ => NameOf(past.CompetitionPhaseInfoID),
        };
    }
}
