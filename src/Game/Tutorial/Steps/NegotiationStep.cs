using static Game.Tutorial.TutorialManager;

namespace Game.Tutorial;

/// <summary>At level 3 the guide leads to the career's panel and through a first renewal of the contract.</summary>
sealed class NegotiationStep : GuidedStep
{
    const int AtHome = 0, Asked = 1, CareerTapped = 2, RenewTapped = 3, Agreed = 4, Signed = 5, CloseTapped = 6;
    const float AskSeconds = 15, SecondsUntilHand = 1;

    /// <summary>From her question to the closing of the panel.</summary>
    public bool IsOn { get; private set; }

    public static bool IsDone => Settings.Get(PlayerPrefKeys.NEGOTIATION_TUTORIAL, -1) == 1;

    public override void Handle()
    {
        if (IsDone && !IsOn) return;
        IsOn = Tutorial.AlreadyNegotiating = true;
        switch (Progress++)
        {
            case AtHome:
                Guide.ShowTutoGirl(TUTOGIRL_RIGHT, TUTOTEXT_TOP, Texts.Get("K_Tutorial_Career"), 0, dark: true);
                LeaveOnTap(0, AskSeconds, Handle);
                break;
            case Asked:
                Guide.HideTutoGirl(instant: true);
                Copies["TutoButtonCareer"].Show(Handle, pointing: SecondsUntilHand);
                break;
            case CareerTapped:
                Say(TUTOGIRL_LEFT, TUTOTEXT_TOP, "K_Tutorial_Contract");
                Copies["TutoButtonCareer"].Hide();
                Copies["TutoButtonRenewContract"].Show(Handle, helpDelay);
                break;
            case RenewTapped:
                Guide.HideTutoGirl(instant: true);
                Copies["TutoButtonRenewContract"].Hide();
                break;
            case Agreed: Copies["TutoButtonAcceptContract"].Show(null, helpDelay); break;
            case Signed:
                // Marked now, so that closing the game with the panel still open does not repeat the renewal.
                MarkDone();
                Copies["TutoButtonAcceptContract"].Hide();
                Copies["TutoButtonClosePanelContract"].Show(Handle, helpDelay);
                break;
            case CloseTapped:
                Hub.ScreenOf<CareerGUI>().HidePanelCareer();
                Copies["TutoButtonClosePanelContract"].Hide();
                Clear();
                break;
        }
    }

    public void Clear()
    {
        IsOn = Tutorial.PlayingTutorial = Tutorial.AlreadyNegotiating = false;
        MarkDone();
        PlayerMNG.Instance.FetchEnergyStatus();
        // The same level has opened the events, whose badge waits for the end of a lesson.
        Hub.ScreenOf<ChallengeGUI>().ShowNotification();
    }

    public static void MarkDone()
    {
        Settings.Set(PlayerPrefKeys.NEGOTIATION_TUTORIAL, 1);
        Settings.Save();
    }
}
