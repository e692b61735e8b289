namespace Game.Match.Flow;

/// <summary>One of the three matches with the player's first club, in which he learns to play.</summary>
/// <param name="Setup">Adds its fixed chances to a match.</param>
/// <param name="StartLandmark">Analytics numbers the start, the half time and the end of each lesson in a row.</param>
sealed record LessonMatch(Action<ZVMatch> Setup, AnalyticsMNG.FtueStepts StartLandmark)
{
    public const string FIRST_MATCH_01 = "Tutorial_FirstMatch01_LongShot", FIRST_MATCH_02 = "Tutorial_FirstMatch02_CrossingPass";
    public const string SECOND_MATCH_01 = "Tutorial_SecondMatch01_Kickscissor", SECOND_MATCH_02 = "Tutorial_SecondMatch02_Freekick";
    public const string THIRD_MATCH_01 = "Tutorial_ThirdMatch01_DeepPass", THIRD_MATCH_02 = "Tutorial_ThirdMatch02_Desmark";
    public const string THIRD_MATCH_03 = "Tutorial_ThirdMatch03_Penalty";

    /// <summary>The lesson that the tutorial is at, if any.</summary>
    public static LessonMatch? Current => TutorialManager.InstanceOrNone?.CurrentStep switch
    {
        TutorialSteps.FirstMatch => new(SetupFirstMatch, AnalyticsMNG.FtueStepts.FirstMatch_Start),
        TutorialSteps.SecondMatch => new(SetupSecondMatch, AnalyticsMNG.FtueStepts.SecondMatch_Start),
        TutorialSteps.ThirdMatch => new(SetupThirdMatch, AnalyticsMNG.FtueStepts.ThirdMatch_Start),
        _ => null,
    };

    public AnalyticsMNG.FtueStepts MiddleLandmark => StartLandmark + 1;
    public AnalyticsMNG.FtueStepts EndLandmark => StartLandmark + 2;

    static void SetupFirstMatch(ZVMatch match)
    {
        match.AddChance(15, Teach(FIRST_MATCH_01));
        match.AddChance(84, Teach(FIRST_MATCH_02));
    }

    static void SetupSecondMatch(ZVMatch match)
    {
        match.AddChance(15, new AutoplayChance_Goal());
        match.AddChance(20, Teach(SECOND_MATCH_01));
        match.AddChance(72, Teach(SECOND_MATCH_02));
    }

    static void SetupThirdMatch(ZVMatch match)
    {
        match.AddChance(22, Teach(THIRD_MATCH_01));
        match.AddChance(56, Teach(THIRD_MATCH_02));
    }

    static PlayerChance_Predefined Teach(string play) => new(play, SCSequenceDifficulty.TUTORIAL);
}
