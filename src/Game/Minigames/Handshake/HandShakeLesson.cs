namespace Game.Minigames;

/// <summary>A career's first negotiation: two balloons teach to reach out, and then to shake hands in the player's own half.</summary>
public sealed class HandShakeLesson : Component
{
    const string Overlay = "/Menu_ROOT/UI Root/TutorialGUI/Panel_Tutorial/TutoHandShakeGame";
    const float FirstReach = 0.25f, OwnHalf = 0.5f, Stir = 0.05f, TickSeconds = 1, ReadingSeconds = 5, HesitationSeconds = 2;
    const int MostFailures = 3;

    public enum TutorialState { STANDBY, BALLOON_1, BALLOON_1_CHECK, BALLOON_2, BALLOON_2_CHECK }

    [Child(".")] readonly HandShakeMinigame game = null!;
    [Child("Arm_User")] readonly ArmColliderController arm = null!;
    [Child("Arm_User/Balloon_HandShakeGame_01")] readonly Widget balloon1 = null!;
    [Child("Arm_User/Balloon_HandShakeGame_02")] readonly Widget balloon2 = null!;

    /// <summary>He has never shaken hands on a contract.</summary>
    public static bool IsDue => !NegotiationStep.IsDone && !Settings.Has(PlayerPrefKeys.FIRST_HANDSHAKE);

    public TutorialState m_tutoState { get; private set; }
    /// <summary>The second balloon is new to him. Until he has read it or moves on, the other hand waits.</summary>
    public bool IsReading { get; private set; }
    /// <summary>The handshake counts.</summary>
    public bool victory { get; private set; }

    public void Begin() => Run(Teach());
    /// <summary>Whoever has been taught and does not begin is told again how to.</summary>
    public void Remind() => Run(RemindOnceHeHesitates());

    IEnumerator<Wait> Teach()
    {
        m_tutoState = TutorialState.BALLOON_1;
        ShowOverlay(true);
        balloon1.Active = true;
        yield return Wait.Until(() => arm.Reach > FirstReach || game.handShakeStarted);
        (m_tutoState, IsReading) = (TutorialState.BALLOON_1_CHECK, true);
        ShowOverlay(false);
        yield return Run(TickOff(balloon1));
        Run(Read());

        for (var failures = 0;; failures++)
        {
            m_tutoState = TutorialState.BALLOON_2;
            balloon2.Active = true;
            yield return Wait.Until(() => game.handShakeStarted);
            if (arm.Reach < OwnHalf || failures == MostFailures) break;
            m_tutoState = TutorialState.STANDBY;
            balloon2.Active = false;
            ZVPopUpMNG.Instance.ShowPopUpOk("K_HandShake_Tuto03", "", "K_Ok", TryAgain);
            yield return Wait.Until(() => !game.handShakeStarted);
        }
        (m_tutoState, victory) = (TutorialState.BALLOON_2_CHECK, true);
        Settings.Set(PlayerPrefKeys.FIRST_HANDSHAKE, 1);
        yield return Run(TickOff(balloon2));
        m_tutoState = TutorialState.STANDBY;
    }

    IEnumerator<Wait> RemindOnceHeHesitates()
    {
        var end = Clock.Game + HesitationSeconds;
        yield return Wait.Until(() => HasBegun() || Clock.Game >= end);
        balloon1.Active = !HasBegun();
        yield return Wait.Until(HasBegun);
        balloon1.Active = false;

        bool HasBegun() => arm.Reach > FirstReach || arm.IsFrozen;
    }

    IEnumerator<Wait> Read()
    {
        var (reach, end) = (arm.Reach, Clock.Game + ReadingSeconds);
        yield return Wait.Until(() => Clock.Game >= end || Math.Abs(arm.Reach - reach) > Stir);
        IsReading = false;
    }

    void TryAgain(PopUpButtons button)
    {
        ZVPopUpMNG.Instance.DismissPopUp();
        game.StartTry();
    }

    static IEnumerator<Wait> TickOff(Widget balloon)
    {
        var tick = balloon.Find("Icon_Tick");
        tick.Active = true;
        yield return Wait.GameSeconds(TickSeconds);
        balloon.Active = tick.Active = false;
    }

    static void ShowOverlay(bool show) => Scenes.Root.FindOrNone(Overlay)?.Active = show;
}
