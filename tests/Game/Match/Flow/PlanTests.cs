using Game.Testing;

namespace Tests.Match.Flow;

public class PlanTests
{
    static DifficultyMNG Difficulty => DifficultyMNG.Instance;

    static List<Goals> Plans(PaperMatch paper, int skill, float frustration = 0)
    {
        TrialCareer.SetPlayer(PlayerMatchState.StartingPlayer, skill, elo: 1200);
        paper.Prepare();
        return [.. Enumerable.Range(0, 400).Select(_ =>
        {
            Difficulty.Frustation = frustration;
            var score = Difficulty.CalculateResult();
            return Goals.Of(new(score[0], score[1]), MatchINFO.IsPlayerLocal);
        })];
    }

    [Fact]
    public void No_club_is_rated_beyond_the_best_footballer_in_a_cup_round_below_its_league()
    {
        using var paper = new PaperMatch(division: 1);
        TrialCareer.SetPlayer(PlayerMatchState.StartingPlayer, skill: 85, elo: 3500);
        var rounds = CompetitionManager.Instance.TemporadaActual.CompeticionesTemporada.Values.OfType<FaseEliminatoria>();
        var skills = from round in rounds
                     from club in round.EquiposCompeticion
                     select Difficulty.EloHelper.GetTeamELOSkills(club, round.ID);
        Assert.InRange(skills.Max(), 70, 99);
    }

    [Fact]
    public void A_much_better_player_is_always_meant_to_win_and_a_much_worse_one_never_but_both_score()
    {
        using var paper = new PaperMatch();
        Assert.All(Plans(paper, skill: 95), plan => Assert.True(plan.Lead > 0));
        Assert.All(Plans(paper, skill: 5), plan => Assert.True(plan is { Lead: <= 0, Own: >= 1 }, $"{plan}"));
    }

    [Fact]
    public void Between_equal_sides_either_a_victory_or_a_draw_is_planned()
    {
        using var paper = new PaperMatch();
        // All teams are made equal, because the draw decides the rival.
        foreach (var team in DataManager.Instance.Equipos.Values) team.Fuerza = 50;
        TrialCareer.SetPlayer(PlayerMatchState.StartingPlayer, skill: 50, elo: 1200);
        paper.Prepare();
        var plans = Plans(paper, MatchINFO.RivalELOSkills);
        Assert.Equal([ResultType.Draw, ResultType.Victory], plans.Select(plan => plan.Outcome).Distinct().Order());
    }

    [Fact]
    public void Frustration_turns_a_result_and_is_used_up_by_it()
    {
        using var paper = new PaperMatch();
        Assert.All(Plans(paper, skill: 5, frustration: 2), plan => Assert.True(plan.Lead >= 0));
        Assert.Equal(1.5f, Difficulty.Frustation);
        Assert.All(Plans(paper, skill: 95, frustration: -2), plan => Assert.True(plan.Lead <= 0));
    }

    [Fact]
    public void A_match_of_the_national_team_can_be_planned_and_played()
    {
        using var paper = new PaperMatch();
        PlayerMNG.Instance.ConvocadoSeleccion = true;
        DataManager.Instance.LoadAllCSVData();
        var competitions = CompetitionManager.Instance;
        competitions.CreateTemporada();
        while (!competitions.TemporadaActual.GetSiguienteCompeticionJugador()!.IsCompeticionSelecciones())
            competitions.SimularSiguienteJornadaWithoutSave();
        paper.Play();
        Assert.Equal(PlayerMNG.Instance.NacionID, MatchINFO.GetPlayerTeamId());
        Assert.True(MatchINFO.Encuentro!.EncuentroJugado);
    }

    [Theory]
    [InlineData(60, 50, 45, 45, 62, 52, 48)]
    [InlineData(7, 40, 38, 56, 30, 36, 40)]
    [InlineData(33, 100, 90, 99, 98, 95, 95)]
    public void A_rivals_id_shapes_his_skills(int id, int power, params int[] expected)
    {
        var skills = new Skills(id, power);
        Assert.Equal(expected, new[] { skills.Power, skills.Technique, skills.FreeKicks, skills.Speed, skills.Fight });
    }

    [Theory]
    [InlineData(152, Tactics.Direct, Tactics.Zone)]
    [InlineData(470, Tactics.Possession, Tactics.Press)]
    [InlineData(100, Tactics.Direct, Tactics.Zone)]
    [InlineData(8005, Tactics.Counter, Tactics.Lockdown)]
    public void A_rivals_id_names_his_cards(int id, string attack, string defense) =>
        Assert.Equal((attack, defense), (Tactics.GetAttackTacticID(id), Tactics.GetDefenseTacticID(id)));

    [Theory]
    [InlineData(3, 1, 1, 1, 0, 5)]
    [InlineData(0, 0, 0, 0, 0, 6)]
    [InlineData(3, 5, 0, 3, 0, 10)]
    [InlineData(3, 0, 4, 0, 0, 4)]
    [InlineData(5, 0, 1, 0, 0, 0)]
    [InlineData(4, 2, 1, 1, 1, 7.75f)]
    public void The_rating(int opportunities, int own, int rival, int goals, int assists, float expected) =>
        Assert.Equal(expected, MatchRating.Of(opportunities, own + rival, new(own, rival), goals, assists));
}
