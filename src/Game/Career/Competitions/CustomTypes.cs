namespace Game.Career.Competitions;

/// <summary>The words of the career simulation.
/// Their numbers stand in save files and travel to the account service: never renumber them.</summary>
public static class CustomTypes
{
    public enum TipoCompeticion
    {
        Liga,
        FaseEliminatoriaNacional,
        FaseGruposNacional,
        FaseEliminatoriaInternacionalClubs,
        FaseEliminatoriaInternacionalSelecciones,
        FaseGruposInternacionalClubs,
        FaseGruposInternacionalSelecciones,
        FaseEliminatoriaMundial,
        FaseGruposMundial,
    }

    /// <summary>How often a pair meets in a league or group, and whether a cup tie has two legs.</summary>
    public enum FormatoPartidos { NoSeJuega, PartidoUnico, IdaVuelta, TresRondas, CuatroRondas }

    /// <summary>How a cup round is drawn: at random, or neighbours in the list of teams.</summary>
    public enum TipoCalendarioEliminatorio { Aleatorio, Consecutivo }

    /// <summary>Which teams a promotion rule hands over. "Europeos" are those with a place in a continental club cup.</summary>
    public enum TipoPromocion { Posicion, Todos, TodosGanadores, TodosPerdedores, TodosMenosEuropeos, Europeos, GanadorSinoMejorLiga }

    /// <summary>The colour band of a row in a table: where that place leads.</summary>
    public enum PromotionColor { FirstGroup, SecondGroup, ThirdGroup, None }

    public enum RondaFaseEliminatoria { Final, Semifinal, Cuartos, Octavos, Dieciseisavos, Treintaydosavos, Clasificatoria }

    /// <summary>Player of the year: of his club, his country, the young ones, his league, the world.</summary>
    public enum PlayerAward { POTY_Club, POTY_National, POTY_Young, POTY_League, POTY_World }

    public enum ResultType { Defeat = -1, Draw = 0, Victory = 1 }

    /// <summary>Whether the player is in his team's squad for a match, and from when he plays.</summary>
    public enum PlayerMatchState { NotCalled, SubstituteLate, SubstituteEarly, StartingPlayer }

    public enum TrainingState { Available, InProcess, BlockTrainer, BlockLevel, BlockCompleted }
}
