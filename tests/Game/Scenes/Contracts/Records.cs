namespace Tests.Visual;

static class Records
{
    /// <summary>Three seasons with a cup in each, and an award in the second.</summary>
    public static void Invent()
    {
        var world = DataManager.Instance;
        var league = world.Equipos[PlayerMNG.Instance.EquipoID].GetLeague()!;
        var cup = world.Competiciones.Values.First(cup =>
            cup.TipoCompeticion == TipoCompeticion.FaseEliminatoriaNacional && cup.NacionID == league.NacionID);
        string[] clubs = ["CD Cigüeñas", "Real Club Deportivo Santa Esperanza", "Harbour City"];
        foreach (var (i, club) in clubs.Index())
        {
            world.TeamsHistoryStats[(i + 1, club)] = new() { Matches = 38 + i, Goals = 12 + 9 * i, Assists = 7 + i, Starman = 2 * i };
            var entry = new CompetitionHistory { TeamName = club, CompetitionID = league.ID, CompetitionPhaseInfoID = league.PhaseInfo };
            world.SeasonsHistory[i + 1] =
            [
                entry with { CompetitionType = TipoCompeticion.Liga, CompetitionResult = 9 - 3 * i, CompetitionSpriteName = "Item_Cup_07",
                    CompetitionStats = new() { Goals = 12 + 9 * i } },
                entry with
                {
                    CompetitionID = cup.ID, CompetitionNameID = cup.NameID, CompetitionType = cup.TipoCompeticion, CompetitionWon = true,
                    CompetitionSpriteName = "Item_Cup_02",
                },
            ];
        }
        world.PlayerAwards[2] = [PlayerAward.POTY_Young];
        world.ClubCareerStats.UpdateStatistics(3, 14, 1, PlayerMatchState.StartingPlayer, 7, ResultType.Victory,
            bestGoal: 30, bestPass: 41);
    }
}
