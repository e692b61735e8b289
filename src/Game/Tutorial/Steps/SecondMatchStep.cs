using static Game.Services.AnalyticsMNG.FtueStepts;
using static Game.Tutorial.TutorialManager;

namespace Game.Tutorial;

/// <summary>Back to Home, and into the second match by way of the page that compares the two sides.</summary>
sealed class SecondMatchStep : GuidedStep
{
    /// <summary>The sub-steps, by the numbers that the save file holds.</summary>
    public const int GoingHome = 0, PlayTapped = 1, Explained = 2, KickOffTapped = 3, InMatch = 4, AfterMatch = 5;
    const float HomeSeconds = 1, ExplainSeconds = 15;

    public void Begin()
    {
        Tutorial.SetTutorialProgress(TutorialSteps.SecondMatch, GoingHome, save: true);
        PlayerMNG.Instance.ClearLevelJustChanged();
        if (Navigation.currentSelectedContainer == MainNavContainer.HOME) Handle();
        else Copies["TutoButtonMainNavHome"].Show(Handle, pointing: helpDelay);
    }

    public override void Handle()
    {
        switch (Progress)
        {
            case GoingHome: ShowPlay(); break;
            case PlayTapped: ExplainSkills(); break;
            case Explained: ShowKickOff(); break;
            case KickOffTapped: KickOff(); break;
            case InMatch: WaitForPages(); break;
            case AfterMatch: GoOnToTraining(); break;
        }
    }

    void ShowPlay()
    {
        Tutorial.LockScreen(HomeSeconds);
        ZVGameManager.Instance.ConfigureNextMatch();
        Landmark(Home);
        Navigation.CenterOnTab(MainNavContainer.HOME);
        Copies["TutoButtonMainNavHome"].Hide();
        Copies["TutoButtonPlay"].Show(Handle, helpDelay);
        Progress = PlayTapped;
    }

    void ExplainSkills()
    {
        Landmark(SecondMatch_Buttom);
        Copies["TutoButtonPlay"].Hide();
        Progress = Explained;
        Say(TUTOGIRL_NONE, TUTOTEXT_TOP, "K_Tutorial_PrematchSkills", dark: false);
        LeaveOnTap(helpDelay, ExplainSeconds, Handle);
    }

    void ShowKickOff()
    {
        Landmark(SeccondMach_PreMatch);
        Copies["TutoButtonContinue"].Show(Handle);
        Progress = KickOffTapped;
    }

    void KickOff()
    {
        Hub.PreMatchMapGUI.OnButtonPlay();
        Copies["TutoButtonContinue"].Hide();
        MenuLoaded.Once(Handle);
        Progress = InMatch;
    }

    void WaitForPages()
    {
        PostMatchGUI.wantToContinue = true;
        Tutorial.LockScreen(helpDelay);
        After(() => PostMatchGUI.containerLevel.Exists(), () => GoOnWith(AfterMatch));
    }

    static void GoOnToTraining()
    {
        Landmark(SecondMatch_PostMatch);
        Landmark(NewsPapper_2);
        Tutorial.StartTrainingAndEnergyTutorial();
    }
}
