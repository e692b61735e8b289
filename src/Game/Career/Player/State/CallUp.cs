namespace Game.Career.Player;

/// <summary>Whether the player is in the squad of his next match.</summary>
static class CallUp
{
    public const int Out = 0, Substitute = 1, Starter = 2;

    public static int Decide(PlayerMNG player)
    {
        var relations = RelacionesMNG.Instance;
        RelationsINFO.Init(relations, forceSubsitute: false);
        var grade = RelationsINFO.GetBossStatus(DataManager.Instance.Equipos[player.EquipoID].Fuerza);
        // The match is set up from this snapshot, and must still know of a forced place on the bench.
        RelationsINFO.Init(relations, player.GetForzarSustituto);

        if (player.getEnergyPieces() < PlayerMNG.PiecesForAMatch) return Out;
        var ofClub = grade == PlayerMatchState.NotCalled ? Out
            : grade != PlayerMatchState.StartingPlayer || player.GetForzarSustituto ? Substitute
            : Starter;
        if (!CompetitionManager.Instance.TemporadaActual.IsNationalTeamNext) return ofClub;

        var coach = relations.getEntrenadorSeleccion;
        if (!player.ConvocadoSeleccion || coach < ZVValues.BOSS_RELATION_NOT_CONVOCATED) return Out;
        return coach < ZVValues.BOSS_RELATION_REPLACEMENT || player.GetForzarSustituto ? Substitute : ofClub;
    }
}
