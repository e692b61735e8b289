using static Game.Services.AnalyticsMNG.FtueStepts;
using static Game.Tutorial.TutorialManager;

namespace Game.Tutorial;

/// <summary>The last guided match, after which the guide explains the three relationships.</summary>
sealed class ThirdMatchStep : GuidedStep
{
    /// <summary>The sub-steps, by the numbers that the save file holds.</summary>
    public const int AtPlayButton = 0, AtKickOff = 2, InMatch = 3, AtTable = 4;

    static Button LeavePerformance => PostMatchGUI.containerLevel!.Find<Button>("Button_Continue");

    public void Begin()
    {
        Tutorial.SetTutorialProgress(TutorialSteps.ThirdMatch, AtPlayButton, save: true);
        Navigation.CenterOnTab(MainNavContainer.HOME);
        Copies["TutoButtonPlay"].Show(Handle, helpDelay);
        Say(TUTOGIRL_LEFT, TUTOTEXT_TOP, "K_Tutorial_ThirdMatch", dark: false);
    }

    public override void Handle()
    {
        switch (Progress)
        {
            case AtPlayButton: ShowKickOff(); break;
            case AtKickOff: KickOff(); break;
            case InMatch: WaitForTable(); break;
            case AtTable:
                Landmark(NewsPapper_3);
                LeavePerformance.Enabled = false;
                break;
        }
    }

    void ShowKickOff()
    {
        Guide.HideTutoGirl(instant: false);
        Landmark(ThirdMatch_Buttom);
        Copies["TutoButtonPlay"].Hide();
        Copies["TutoButtonContinue"].Show(Handle, helpDelay);
        Progress = AtKickOff;
    }

    void KickOff()
    {
        Hub.PreMatchMapGUI.OnButtonPlay();
        Landmark(ThirdMatch_PreMatch);
        Copies["TutoButtonContinue"].Hide();
        MenuLoaded.Once(Handle);
        Progress = InMatch;
    }

    void WaitForTable()
    {
        Tutorial.SetTutorialProgress(TutorialSteps.PostMatchRelations, AtTable, save: true);
        After(() => PostMatchGUI.containerClasification.Exists(),
            () => PostMatchGUI.containerClasification!.Find<Button>("Button_Continue").Tapped.Once(Handle));
        Landmark(Third_Match_PostMatch);
    }

    /// <summary>Each click also moves the next bar of the page behind her.</summary>
    public IEnumerator<Wait> ShowRelationsTutorial()
    {
        Landmark(Tutorial_Train_Gem);
        Guide.ShowTutoGirl(TUTOGIRL_LEFT, TUTOTEXT_TOP, WithPrompt("K_Tutorial_RelationsCoach"), 0, dark: false);
        foreach (var next in new[] { "K_Tutorial_RelationsTeam", "K_Tutorial_RelationsFans" })
        {
            yield return Run(UtilsGUI.WaitForTap());
            Guide.ChangeBalloonText(WithPrompt(next));
        }
        yield return Run(UtilsGUI.WaitForTap());
        Guide.HideTutoGirl(instant: false);
        LeavePerformance.Enabled = true;
        End();
    }

    /// <summary>The guide says goodbye when Home is next shown.</summary>
    public static void End()
    {
        Tutorial.SetTutorialProgress(TutorialSteps.Negotiation, 0, save: true);
        Navigation.OnEnabledCallback.Once(Tutorial.TutorialEnd);
    }

    static string WithPrompt(string key) => Texts.Get(key) + Guide.Prompt;
}
