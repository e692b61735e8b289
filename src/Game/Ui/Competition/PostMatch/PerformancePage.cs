namespace Game.Ui.Competition;

/// <summary>Counts up how the player did, then shows what the match has done to his level and his three relationships.</summary>
public sealed class PerformancePage : Component
{
    const string Rating = "Data_Performace/Base_Row_MatchRating", RatingFormat = "0.0";
    const float SecondsToCount = 0.5f, SecondsOnFigure = 0.6f, SecondsOnRating = 0.7f, SecondsAfterBar = 0.5f;
    const float BestRating = 10, LeastRatingForLaurels = 7, LeastRatingForSilver = 5;

    [Child("Data_Performace/Grid/Base_Row_Chances/Label_Chances_Num")] readonly LabelLerper Label_Chances = null!;
    [Child("Data_Performace/Grid/Base_Row_Goals/Label_Goals_Num")] readonly LabelLerper Label_Goals = null!;
    [Child("Data_Performace/Grid/Base_Row_Assits/Label_Assits_Num")] readonly LabelLerper Label_Assists = null!;
    [Child("Data_Performace/Grid/Base_Row_Passes/Label_Passes_Num")] readonly LabelLerper Label_Passes = null!;
    [Child(Rating + "/Label_MatchRating_Num")] readonly LabelLerper Label_MatchRating = null!;
    [Child(Rating + "/Sprite_Medal")] readonly Picture medal = null!;
    [Child(Rating + "/Sprite_Rays")] readonly Picture rays = null!;
    [Child("Container_Starman")] readonly Widget starman = null!;
    [Child("Container_Level")] readonly ExperienceRow experience = null!;

    List<RelationshipRow> relationships = [];

    (LabelLerper Label, int Value)[] Figures =>
    [
        (Label_Chances, MatchINFO.PlayerOportunites), (Label_Goals, MatchINFO.PlayerGoals),
        (Label_Assists, MatchINFO.PlayerAssists), (Label_Passes, MatchINFO.PlayerPass),
    ];

    public void Open()
    {
        GUIUpdatersMNG.Instance.OnPostMatchLevels();
        Object.Active = true;
        relationships = RelationshipRow.Show(Object, MatchGains.Last!);
        experience.Open(whenCelebrated: StartSocialUpdaters);
        ShowMedal(MatchINFO.PlayerScore);
        Label_MatchRating.ShowAtOnce(0, RatingFormat);
        Run(SetPerformanceValues());
    }

    public void Close()
    {
        if (Object.Active) experience.Close();
        Object.Active = false;
    }

    void ShowMedal(float rating)
    {
        medal.Source = rating >= LeastRatingForLaurels ? "medal" : rating >= LeastRatingForSilver ? "medal silver" : "medal iron";
        rays.Active = rating >= LeastRatingForLaurels;
    }

    IEnumerator<Wait> SetPerformanceValues()
    {
        foreach (var (label, value) in Figures) yield return Run(Count(label, value, "0", SecondsOnFigure));
        yield return Run(Count(Label_MatchRating, MatchINFO.PlayerScore, RatingFormat, SecondsOnRating));
        ShowStarman();
        yield return Run(UtilsGUI.WaitForSecondsOrTap(experience.Move() + SecondsAfterBar, experience.ShowAtOnce));
        if (!experience.HasRisen) StartSocialUpdaters();
    }

    static IEnumerator<Wait> Count(LabelLerper label, float value, string format, float seconds)
    {
        label.Play(0, value, SecondsToCount, format, "", "");
        return UtilsGUI.WaitForSecondsOrTap(seconds, () => label.ShowAtOnce(value, format));
    }

    void ShowStarman()
    {
        if (MatchINFO.PlayerScore != BestRating || starman.Active) return;
        starman.Active = true;
        SoundMNG.Instance.SoundSfxStarman();
    }

    /// <summary>A level's celebration can end when the player has already gone on.</summary>
    void StartSocialUpdaters()
    {
        if (Object.ActiveInHierarchy) Run(SocialUpdaters());
    }

    IEnumerator<Wait> SocialUpdaters()
    {
        var tutorial = TutorialManager.Instance;
        var isExplained = tutorial.PlayingTutorial && tutorial.CurrentStep == TutorialSteps.PostMatchRelations;
        if (isExplained) tutorial.RelationsTutorialStart();
        foreach (var row in relationships)
        {
            var seconds = row.Move(isHeard: true);
            // After the last bar there is nothing left to wait for, and the key must not go on saying so.
            seconds = row == relationships[^1] ? Math.Abs(seconds) : seconds + SecondsAfterBar;
            if (isExplained) yield return Run(UtilsGUI.WaitForTap());
            else if (row.HasNews) yield return Run(UtilsGUI.WaitForSecondsOrTap(seconds, row.Updater.SetValue));
        }
        PostMatchGUI.wantToContinue = true;
    }

    public void ShowPerformanceValuesWithNoWait()
    {
        StopRoutines();
        foreach (var (label, value) in Figures) label.ShowAtOnce(value, "0");
        Label_MatchRating.ShowAtOnce(MatchINFO.PlayerScore, RatingFormat);
        ShowStarman();
        experience.Skip();
        foreach (var row in relationships)
        {
            row.Move(isHeard: false);
            row.Updater.SetValue();
        }
    }
}
