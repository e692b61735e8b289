using static Game.Services.AnalyticsMNG.FtueStepts;
using static Game.Tutorial.TutorialManager;

namespace Game.Tutorial;

/// <summary>The first training, which gems finish at once.</summary>
sealed class TrainingStep : GuidedStep
{
    /// <summary>The sub-steps, by the numbers that the save file holds.</summary>
    public const int AtHome = 0, TabTapped = 1, SkillTapped = 2, Training = 3, Explained = 4, GemsTapped = 5, CloseTapped = 6;
    const float SecondsBeforeGems = 2.5f, ExplainSeconds = 5;

    static InventoryGUI Page => Hub.InventoryGUI;
    static TrainingState State => SkillsMNG.Instance.GetState(SCTypes.TrainingType.Potencia);

    public void Begin()
    {
        Tutorial.SetTutorialProgress(TutorialSteps.TrainingAndEnergy, AtHome, save: true);
        Navigation.OnEnabledCallback.Once(Handle);
    }

    public override void Handle()
    {
        switch (Progress)
        {
            case AtHome: ShowTab(); break;
            case TabTapped: ShowSkill(); break;
            case SkillTapped: OfferTraining(); break;
            case Training: ExplainGems(); break;
            case Explained: OfferGems(); break;
            case GemsTapped: PayGems(); break;
            case CloseTapped: Close(); break;
        }
    }

    void ShowTab()
    {
        Landmark(Skill_2);
        Say(TUTOGIRL_RIGHT, TUTOTEXT_MIDDLE, "K_Tutorial_TrainingStart");
        Copies["TutoButtonMainNavInventory"].Show(() => GoOnWith(TabTapped), helpDelay);
    }

    void ShowSkill()
    {
        Navigation.ContainerMainNavGui.OnInventoryClicked();
        Landmark(Tutorial_Train_Start);
        Say(TUTOGIRL_RIGHT, TUTOTEXT_BOTTOM, "K_Tutorial_TrainingPower");
        Copies["TutoButtonMainNavInventory"].Hide();
        Copies["TutoButtonTrainPower"].Show(Handle, helpDelay);
        Progress = SkillTapped;
    }

    void OfferTraining()
    {
        Landmark(Tutorial_Train_Play);
        Guide.HideTutoGirl(instant: false);
        Copies["TutoButtonTrainPower"].Hide();
        Progress = Training;
        // It may still be running from before the game was closed.
        if (State != TrainingState.Available) Handle();
        else PointAt("TutoButtonTrainLevel", Page.GetTrainingPopUp()!.GetTrainButton(), OnButtonTrainingLevel);
    }

    void OnButtonTrainingLevel()
    {
        Copies["TutoButtonTrainLevel"].Hide();
        Page.PressTrainTrainingPopUp();
        Run(WaitForTraining());
    }

    IEnumerator<Wait> WaitForTraining()
    {
        yield return Wait.RealSeconds(SecondsBeforeGems);
        Handle();
    }

    void ExplainGems()
    {
        Say(TUTOGIRL_LEFT, TUTOTEXT_TOP, "K_Tutorial_TrainingUnlock");
        Progress = Explained;
        LeaveOnTap(helpDelay, ExplainSeconds, Handle, veiled: false);
    }

    void OfferGems()
    {
        Progress = GemsTapped;
        PointAt("TutoButtonTrainPayGems", Page.GetTrainingPopUp()!.GetGemsButton(), Handle);
        Run(WaitForPressGems());
    }

    /// <summary>A training that has ended by itself, or that the account has refused, leaves nothing to pay for.</summary>
    IEnumerator<Wait> WaitForPressGems()
    {
        yield return Wait.Until(() => State != TrainingState.InProcess);
        Handle();
    }

    void PayGems()
    {
        Landmark(Tutorial_Train_Gem);
        if (State == TrainingState.InProcess) Page.PressPayGemsPopUp();
        Copies["TutoButtonTrainPayGems"].Hide();
        PointAt("TutoButtonBackTrain", Page.GetTrainingPopUp()!.GetCloseButton(), Handle);
        Tutorial.SetTutorialProgress(TutorialSteps.TrainingAndEnergy, CloseTapped, save: true);
        Navigation.ContainerMainNavGui.LockButtons = true;
        StopRoutines(nameof(WaitForPressGems));
    }

    static void Close()
    {
        Page.PressCloseTrainingPopUp();
        Landmark(Tutorial_Train_End);
        Copies["TutoButtonBackTrain"].Hide();
        Tutorial.StartThirdMatchTutorial();
    }

    /// <summary>Gives the tabs back, and lets the copy of the shop's tab go on with this step once it is shown.</summary>
    public void UnlockMainNavigationBar()
    {
        Navigation.ContainerMainNavGui.LockButtons = false;
        Copies["TutoButtonMainNavShop"].Button.Tapped.Once(Handle);
    }

    static void PointAt(string copy, Button original, Action tapped)
    {
        Copies[copy].CopyTweenTarget(original);
        Copies[copy].Show(tapped, helpDelay);
    }
}
