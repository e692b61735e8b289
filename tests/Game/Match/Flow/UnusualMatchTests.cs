using Game.Testing;
using Tests.Services;
using static Game.Economy.ChallengeInfoState;
using static Game.Match.Core.SCTransitionType;

namespace Tests.Match.Flow;

/// <summary>Matches that are no ordinary fixture of the season, and what the account and the career keep of them.</summary>
public sealed class UnusualMatchTests : IDisposable
{
    const int UnknownTeam = 987_654;

    readonly PaperMatch paper = new();
    readonly RecordedLine line = new(new Agreeing());

    public UnusualMatchTests() => GameServices.HandOver(line, "");

    sealed class Agreeing : IAccountService
    {
        public void Ask(string operation, string arguments, Action<ServiceAnswer> answered) => Loop.Post(() => answered(
            arguments.Contains("Receipt") ? new("""{ "Result": {} }""") : ServiceAnswer.Failed(ServiceError.NotLoggedIn, "it only books")));
    }

    public void Dispose()
    {
        GameServices.HandOver(GameServices.Nobody, "");
        paper.Dispose();
    }

    static Temporada Season => CompetitionManager.Instance.TemporadaActual;

    static void PrepareChallenge(Encuentro? fixture)
    {
        ChallengeMNG.Instance.ChallengeInfoState.CurrentChallengeState = ChallengeState.PreMatchChallengeMenu;
        ChallengeMNG.Instance.ChallengeInfoState.MatchData = fixture;
    }

    void PlayWithoutGoals()
    {
        paper.Pitch.Decide = _ => PaperPitch.Ending.Miss;
        paper.Play(new(1, 1));
    }

    void WaitForTheWayHome()
    {
        var isBack = false;
        ZVGameManager.Instance.OnMatchUnloadCallback += () => isBack = true;
        paper.Game.Until(() => isBack);
    }

    [Fact]
    public void A_level_challenge_is_decided_by_a_penalty_and_leaves_the_season_where_it_was()
    {
        var next = Season.GetSiguienteEncuentroJugador()!;
        PrepareChallenge(new(paper.Career.Club.ID, next.GetOtherTeam()));
        paper.Pitch.LetsMatchClose = true;
        PlayWithoutGoals();
        WaitForTheWayHome();

        Assert.Equal([PenaltyShootout, MatchEndDefeat], paper.Pitch.CutScenes[^2..]);
        Assert.Same(next, Season.GetSiguienteEncuentroJugador());
        Assert.False(next.EncuentroJugado);
        Assert.Equal(0, MatchINFO.BossIncrement);
    }

    [Fact]
    public void The_account_hears_of_the_goal_that_a_lost_shoot_out_costs()
    {
        paper.Career.GoToCupTie();
        PlayWithoutGoals();
        Assert.Equal(new Goals(0, 1), MatchINFO.Goals);
        Assert.Single(line.Calls, call => call.StartsWith("EnemyGoal"));
    }

    [Fact]
    public void A_lesson_is_closed_on_the_account_that_it_was_opened_on()
    {
        TutorialManager.Instance.CurrentStep = TutorialSteps.FirstMatch;
        paper.Pitch.LetsMatchClose = true;
        paper.Play();
        WaitForTheWayHome();
        Assert.Equal([15, 84], paper.Pitch.Plays.Select(play => play.Minute));
        Assert.Single(line.Calls, call => call.StartsWith("FinishMatch"));
    }

    [Fact]
    public void A_rival_that_the_world_does_not_know_plays_under_another_name()
    {
        PrepareChallenge(new(paper.Career.Club.ID, UnknownTeam));
        paper.Play();
        Assert.Equal("XXXXXX", MatchINFO.AwayTeamName);
        Assert.Contains(paper.Game.Lines("KITS"), told => told.Contains($"{UnknownTeam}"));
    }

    [Fact]
    public void Without_a_fixture_a_friendly_stands_in_and_the_last_result_stays()
    {
        paper.Play(new(3, 0));
        var last = MatchINFO.Encuentro!;
        var result = last.ToString();
        PrepareChallenge(null);
        PlayWithoutGoals();
        Assert.NotSame(last, MatchINFO.Encuentro);
        Assert.Equal(result, last.ToString());
    }

    [Fact]
    public void A_hand_made_match_leaves_the_frustration_alone()
    {
        paper.Prepare();
        paper.Pitch.Decide = _ => PaperPitch.Ending.Miss;
        paper.Pitch.LetsMatchClose = true;
        Scenes.Active.Add(new SceneObject("Launcher")).Add(ChanceList.Read("20 PlayerGoal")!);
        WaitForTheWayHome();
        Assert.Single(paper.Pitch.Plays);
        Assert.Equal(0, DifficultyMNG.Instance.Frustation);
    }
}
