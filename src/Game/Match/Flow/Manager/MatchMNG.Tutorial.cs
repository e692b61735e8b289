namespace Game.Match.Flow;

/// <summary>The matches in which a new player learns to play. Their chances are fixed, whatever score was planned.</summary>
public sealed partial class MatchMNG
{
    public const string FIRST_MATCH_01 = "Tutorial_FirstMatch01_LongShot", FIRST_MATCH_02 = "Tutorial_FirstMatch02_CrossingPass";
    public const string SECOND_MATCH_01 = "Tutorial_SecondMatch01_Kickscissor", SECOND_MATCH_02 = "Tutorial_SecondMatch02_Freekick";
    public const string THIRD_MATCH_01 = "Tutorial_ThirdMatch01_DeepPass", THIRD_MATCH_02 = "Tutorial_ThirdMatch02_Desmark";
    public const string THIRD_MATCH_03 = "Tutorial_ThirdMatch03_Penalty";
    public const string TUTORIAL_DEEP_PASS = THIRD_MATCH_01;

    /// <summary>One of the three matches with the player's first club. Analytics numbers its start, half time and end in a row.</summary>
    sealed record LessonMatch(Action Setup, AnalyticsMNG.FtueStepts StartLandmark)
    {
        public AnalyticsMNG.FtueStepts MiddleLandmark => StartLandmark + 1;
        public AnalyticsMNG.FtueStepts EndLandmark => StartLandmark + 2;
    }

    LessonMatch? Lesson => TutorialManager.InstanceOrNone?.CurrentStep switch
    {
        TutorialSteps.FirstMatch => new(SetupFirstMatch, AnalyticsMNG.FtueStepts.FirstMatch_Start),
        TutorialSteps.SecondMatch => new(SetupSecondMatch, AnalyticsMNG.FtueStepts.SecondMatch_Start),
        TutorialSteps.ThirdMatch => new(SetupThirdMatch, AnalyticsMNG.FtueStepts.ThirdMatch_Start),
        _ => null,
    };

    /// <summary>The very first match, before there is a career. The tutorial launches its plays itself.</summary>
    public IEnumerator<Wait> StartTutorialMatch()
    {
        Debugger.Log("TUTORIAL", "Tutorial Match Intro");
        KickOff(isTutorialMatch: true);
        yield return Run(StartMatchTransitionAndWait(null));
        ZVCamera.Instance.Object.Active = true;
    }

    void SetupLesson(LessonMatch lesson)
    {
        CurrentMatch = new();
        m_GoalOpportunities = 0;
        MatchINFO.BossStatus = PlayerMatchState.StartingPlayer;
        lesson.Setup();
        MatchINFO.PlayerOportunites = CurrentMatch.Chances.Count;
        ReportStart(isTutorial: true);
        Analytics?.FtueLandmark(lesson.StartLandmark);
    }

    void SetupFirstMatch()
    {
        Teach(15, FIRST_MATCH_01);
        Teach(84, FIRST_MATCH_02);
    }

    void SetupSecondMatch()
    {
        Add(15, new AutoplayChance_Goal());
        Teach(20, SECOND_MATCH_01);
        Teach(72, SECOND_MATCH_02);
    }

    void SetupThirdMatch()
    {
        Teach(22, THIRD_MATCH_01);
        Teach(56, THIRD_MATCH_02);
    }

    void Teach(int minute, string play) => Add(minute, new PlayerChance_Predefined(play, SCSequenceDifficulty.TUTORIAL));
}
