using static Game.Services.AnalyticsMNG.FtueStepts;
using static Game.Tutorial.TutorialManager;

namespace Game.Tutorial;

/// <summary>From Home straight into the first match, and to its pay.</summary>
sealed class FirstMatchStep : GuidedStep
{
    /// <summary>The sub-steps, by the numbers that the save file holds.</summary>
    public const int AtPlayButton = 0, InMatch = 5, CoinsCounted = 6, AtContinue = 7;
    const float SecondsBeforeMatch = 0.5f, PaydayDelay = 1.5f, PaydaySeconds = 5.75f;

    public void Begin()
    {
        Debugger.Log(LogTag, "StartFirstMatchTutorial()");
        Tutorial.SetTutorialProgress(TutorialSteps.FirstMatch, AtPlayButton, save: true);
        CompetitionManager.Instance.InitCurrentTemporadaGUI();
        Copies["TutoButtonPlay"].Show(Handle, helpDelay);
        Say(TUTOGIRL_LEFT, TUTOTEXT_TOP, "K_Tutorial_FirstMatch");
    }

    public override void Handle()
    {
        Debugger.Log(LogTag, $"HandleFirstMatchTutorial() Step: {Progress}");
        switch (Progress)
        {
            case AtPlayButton: Play(); break;
            case InMatch: WaitForCoins(); break;
            case CoinsCounted: ExplainPay(); break;
            case AtContinue: ReadPaper(); break;
        }
    }

    void Play()
    {
        Landmark(FirtsMatch_Buttom);
        Guide.HideTutoGirl(instant: false);
        Copies["TutoButtonPlay"].Hide();
        Progress = InMatch;
        PlayerMNG.Instance.UpdateEnergyPieces(-ZVValues.ENERGY_CONSUMPTION_PER_MATCH);
        MenuLoaded.Once(Handle);
        Run(DelayPlayMatch(SecondsBeforeMatch));
    }

    static IEnumerator<Wait> DelayPlayMatch(float time)
    {
        MatchINFO.InitMatchHeader();
        MaterialsMNG.Instance.SetEquipaciones(MatchINFO.Encuentro!);
        yield return Wait.RealSeconds(time);
        ZVGameManager.Instance.StartMatch();
        LockScreenHelper.UnlockScreen();
    }

    void WaitForCoins()
    {
        Landmark(PostMatch_FirstMatch);
        Debugger.Log(LogTag, "Waiting for PostMatchEarning");
        (PostMatchGUI.wantToContinue, PostMatchGUI.earningsAnimationFinished) = (true, false);
        LockScreenHelper.LockScreen();
        After(() => PostMatchGUI.earningsAnimationFinished, () =>
        {
            Debugger.Log(LogTag, "Waiting finished");
            GoOnWith(CoinsCounted);
        });
    }

    void ExplainPay()
    {
        Say(TUTOGIRL_RIGHT, TUTOTEXT_MIDDLE, "K_Tutorial_PostMatchEarnings");
        LeaveOnTap(PaydayDelay, PaydaySeconds);
        PostMatchGUI.containerEarnings!.Find<Button>("Button_Continue").Tapped.Once(Handle);
        Progress = AtContinue;
    }

    /// <summary>The tap has only completed the earnings page, so this does what a second tap would: it opens the paper.</summary>
    static void ReadPaper()
    {
        Guide.HideTutoGirl(instant: false);
        Landmark(NewsPapper_1);
        Tutorial.StartBoxAndBootsTutorial();
        Hub.ShowNewspaper();
    }
}
