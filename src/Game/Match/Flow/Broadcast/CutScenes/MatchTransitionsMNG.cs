namespace Game.Match.Flow;

/// <summary>The cut scenes between the parts of a match. Each ends as a play does, so that whoever asked for it is called back.</summary>
public sealed class MatchTransitionsMNG : Component, ISingle
{
    /// <summary>Real seconds.</summary>
    const float m_fadeInTime = 0.5f, FadeInDelay = 0.1f, FadeOutSeconds = 0.5f;
    /// <summary>Game seconds.</summary>
    const float WalkOutSeconds = 4, HandshakeSeconds = 3, FullTimeSeconds = 3;

    [Child("../CutScenes")] readonly SceneObject m_cutScenesParent = null!;

    bool m_initialized;
    CutScene m_matchIntroPlayersWalk = null!, m_matchIntroHandshake = null!;
    CutScene? m_matchHalfTime;
    int m_playerTeamAspectId, m_enemyTeamAspectId;

    static ZVMatch? Current => MatchMNG.InstanceOrNone?.CurrentMatch;

    /// <summary>A match opens out of the dark: until the walk-out no camera has anything to show.</summary>
    protected override void Started()
    {
        ZVCamera.Instance.FadeOut(0, 0);
        LoadIntro();
    }

    void LoadIntro()
    {
        if (m_initialized) return;
        m_matchIntroPlayersWalk = Load(Dice.Pick(["MatchIntro_PlayersWalk_01", "MatchIntro_PlayersWalk_02"]));
        m_matchIntroHandshake = Load("MatchIntro_Handshake");
        m_initialized = true;
    }

    CutScene Load(string name) => CutScene.Load(name, m_cutScenesParent);

    /// <summary>The first cut scene is on show before anybody is told.</summary>
    public void LaunchTransition(SCTransitionType type, int playerTeamAspectId, int enemyTeamAspectId, bool skipSecondCutscene)
    {
        m_playerTeamAspectId = playerTeamAspectId;
        m_enemyTeamAspectId = enemyTeamAspectId;
        TimeScaleHelper.Instance.EnableTimeInstantly();
        ZVCamera.Instance.TurnOff();
        ZVCamera.Instance.FadeIn(m_fadeInTime, FadeInDelay);
        switch (type)
        {
            case SCTransitionType.StartMatch: Run(StartMatchTransition()); break;
            case SCTransitionType.HalfTime or SCTransitionType.ExtraTimeHalfTime: HalfTimeTransition(type); break;
            case SCTransitionType.ExtraTime: ExtraTimeTransition(); break;
            case SCTransitionType.PenaltyShootout: PenaltiesTransition(); break;
            default: Run(EndMatchTransition(type, skipSecondCutscene)); break;
        }
        SCEvents.Notify(EventOf(type));
    }

    static SCEventTypes EventOf(SCTransitionType type) => type switch
    {
        SCTransitionType.StartMatch => SCEventTypes.MatchStart,
        SCTransitionType.HalfTime => SCEventTypes.MatchHalfTime,
        SCTransitionType.ExtraTime => SCEventTypes.MatchExtraTimeStart,
        SCTransitionType.ExtraTimeHalfTime => SCEventTypes.MatchExtraTimeHalfTime,
        SCTransitionType.PenaltyShootout => SCEventTypes.MatchPenaltyShootout,
        _ => SCEventTypes.MatchEnd,
    };

    IEnumerator<Wait> StartMatchTransition()
    {
        ClearPitch();
        LoadIntro();
        Dress(Current?.IsPlayerInLineUp != false, m_matchIntroPlayersWalk, m_matchIntroHandshake);
        // The scenes have the player's side on the right of the picture. The board below has the home side on the left.
        if (MatchINFO.IsPlayerAtHome)
        {
            m_matchIntroPlayersWalk.Mirror();
            m_matchIntroHandshake.Mirror();
        }
        m_matchIntroPlayersWalk.ShowWithRandomCamera();
        yield return SkipTap.OrGameSeconds(WalkOutSeconds);

        m_matchIntroPlayersWalk.Hide();
        m_matchIntroHandshake.ShowWithRandomCamera();
        if (MatchINFO.TutorialBanquillo) yield return TutorialManager.Instance.StartBenchTutorial();
        else yield return SkipTap.OrGameSeconds(HandshakeSeconds);
        yield return Run(FadeOut());

        m_matchIntroHandshake.Hide();
        ShowBall(true);
        End(SCEventTypes.MatchStartTransitionEnd);
        m_matchIntroPlayersWalk.Object.Destroy();
        m_matchIntroHandshake.Object.Destroy();
        m_initialized = false;
    }

    /// <summary>A substitute has not played yet at half-time.</summary>
    void HalfTimeTransition(SCTransitionType type)
    {
        SequenceMNG.Goalkeeper.DisableGoalkeeper();
        LoadHalfTimeCutscene(hasPlayed: type != SCTransitionType.HalfTime || Current?.IsPlayerInLineUp != false);
    }

    void ExtraTimeTransition() => LoadHalfTimeCutscene();
    void PenaltiesTransition() => LoadHalfTimeCutscene();

    /// <summary>Every break has a fresh one, with everybody back on his mark. It runs until FinishHalfTimeTransition.</summary>
    void LoadHalfTimeCutscene(bool hasPlayed = true)
    {
        m_matchHalfTime?.Object.Destroy();
        m_matchHalfTime = Load("Match_HalfTime");
        Dress(hasPlayed && Current?.IsWithoutPlayer != true, m_matchHalfTime);
        m_matchHalfTime.Show();
    }

    public void FinishHalfTimeTransition()
    {
        m_matchHalfTime?.Hide();
        End(SCEventTypes.MatchHalfTimeTransitionEnd);
    }

    IEnumerator<Wait> EndMatchTransition(SCTransitionType type, bool skipSecondCutscene)
    {
        ClearPitch();
        var first = Load($"Match_FullTime_{OutcomeOf(type)}_01");
        var second = Load($"Match_FullTime_{OutcomeOf(type)}_02");
        Dress(Current?.IsWithoutPlayer != true, first, second);
        first.ShowWithRandomCamera();
        yield return SkipTap.OrGameSeconds(FullTimeSeconds);
        first.Hide();

        if (!skipSecondCutscene)
        {
            second.ShowWithRandomCamera();
            yield return Wait.GameSeconds(FullTimeSeconds - FadeOutSeconds);
            yield return Run(FadeOut());
            second.Hide();
        }
        // Stay black: no camera is left, and loading the menu takes a moment.
        ZVCamera.Instance.FadeOut(0, 0);
        End(SCEventTypes.MatchEndTransitionEnd);
    }

    static string OutcomeOf(SCTransitionType type) => type switch
    {
        SCTransitionType.MatchEndVictory => "Victory",
        SCTransitionType.MatchEndDraw => "Draw",
        _ => "Defeat",
    };

    void Dress(bool isPlayerThere, params CutScene[] cutScenes)
    {
        foreach (var cutScene in cutScenes) cutScene.Dress(m_playerTeamAspectId, m_enemyTeamAspectId, isPlayerThere);
    }

    /// <summary>Ball and goalkeeper belong to the plays. The next play brings its goalkeeper back.</summary>
    static void ClearPitch()
    {
        ShowBall(false);
        SequenceMNG.Goalkeeper.DisableGoalkeeper();
    }

    static void ShowBall(bool isShown) => BallController.Instance.Ball.Object.Get<Model>().IsEnabled = isShown;

    static void End(SCEventTypes ending)
    {
        SCEvents.Notify(SCEventTypes.TransitionEnd);
        SCEvents.Notify(ending);
        SequenceMNG.Instance.EndSequence(ignoreCallback: false);
    }

    static IEnumerator<Wait> FadeOut()
    {
        ZVCamera.Instance.FadeOut(FadeOutSeconds, 0);
        yield return Wait.RealSeconds(FadeOutSeconds);
    }
}
