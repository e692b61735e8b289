namespace Game.Minigames;

/// <summary>
/// A contract is haggled over by reaching for the hand of the club's <see cref="Negotiator"/>. A handshake closes the deal at the offer
/// of that moment; without one in time there is no deal. Its caller applies the result and destroys it.
/// </summary>
public sealed class HandShakeMinigame : Component
{
    const string newContractPopUp = "Panel_NewContract";
    const float HandSeconds = 0.1f, ArmsLeaveSeconds = 0.05f, HandShakeSeconds = 2, NextTrySeconds = 2;
    const int Tries = 2, NoGuideLinesFrom = 81, CoachCostOfATry = 20;
    /// <summary>A club that is asked again plays like one that is this much stronger.</summary>
    const float Annoyance = 1.05f;

    [Child(".")] readonly HandShakeTable table = null!;
    [Child(".")] readonly HandShakeLesson lesson = null!;
    [Child("Arm_User")] readonly ArmColliderController playerArm = null!;

    Terms least, inForce, most;
    int m_retries, m_teamid, m_teamStrength;
    bool m_renewMode = true, m_tutorialMode, m_negotiationFinished = true;
    /// <summary>His first handshake: there is no clock, and it counts only when he has learnt it.</summary>
    bool isLesson;
    SceneObject? currentNewContractPopup;

    /// <summary>The terms to keep, however it has ended.</summary>
    public Signal<Terms> OnNegotiationFinishedCallback = new();

    public Negotiator Negotiator { get; private set; } = null!;
    public Terms Offer { get; private set; }
    public bool handShakeStarted { get; private set; }
    /// <summary>The hands are still moving.</summary>
    public bool IsOpen => !m_negotiationFinished;
    public float Gap => Negotiator.Gap(playerArm.Reach);

    static SoundMNG Sounds => SoundMNG.Instance;

    /// <param name="teamID">The club that he plays for now.</param>
    public void SetNegotiationConditions(Terms baseTerms, Terms currentTerms, Terms maxTerms, int teamStrength, int teamID)
    {
        (least, inForce, most, m_teamStrength, m_teamid) = (baseTerms, currentTerms, maxTerms, teamStrength, teamID);
        Negotiator = new(teamStrength);
        Debugger.Log("TMP", $"Fuerza del equipo: {DataManager.Instance.Equipos[teamID].Fuerza} - {Negotiator}");
    }

    /// <summary>Each try ends with the result on paper, and he may ask for another.</summary>
    public void SetRenewMode() => m_renewMode = true;
    /// <summary>One try, whose result goes straight to the caller.</summary>
    public void SetNewContractMode() => m_renewMode = false;
    /// <summary>A renewal to which the guide has led him, and from which she leads on.</summary>
    public void SetTutorialMode() => m_tutorialMode = true;

    public void ShowHandShakeMinigame(bool presetRetries)
    {
        if (presetRetries) m_retries = Tries;
        isLesson = m_tutorialMode || HandShakeLesson.IsDue;
        StartTry();
        if (isLesson) lesson.Begin();
    }

    public void StartTry()
    {
        StopRoutines();
        (m_negotiationFinished, handShakeStarted, Offer) = (false, false, least);
        Negotiator.Restore();
        playerArm.Restore();
        table.Lay(DataManager.Instance.Equipos[m_teamid], withGuideLines: m_teamStrength < NoGuideLinesFrom);
        table.PlaceEnemy(0);
        Run(Negotiate());
        Run(WatchHands());
        if (isLesson) table.ShowTime(null);
        else
        {
            Run(CountDown());
            lesson.Remind();
        }
        Sounds.PlayBackgroundMusic(SoundMNG.BackGroundMusic.Negotiation);
    }

    protected override void Frame()
    {
        if (m_negotiationFinished) return;
        if (!lesson.IsReading) Negotiator.Move(Clock.Frame);
        table.PlaceEnemy(Negotiator.enemyCurrentL);
        if (Gap <= 0) ShakeHands();
    }

    IEnumerator<Wait> Negotiate()
    {
        while (IsOpen)
        {
            if (!lesson.IsReading) Negotiator.React(playerArm.Reach);
            UpdateSalary();
            yield return Wait.GameSeconds(Negotiator.reactionTime);
        }
    }

    void UpdateSalary()
    {
        Offer = least.Towards(most, Negotiator.Generosity);
        table.ShowOffer(Offer, inForce);
    }

    IEnumerator<Wait> WatchHands()
    {
        while (IsOpen)
        {
            table.OpenHands(Math.Abs(Gap));
            if (Gap < Negotiator.handShakeMinDistance) ShakeHands();
            yield return Wait.GameSeconds(HandSeconds);
        }
    }

    IEnumerator<Wait> CountDown()
    {
        while (IsOpen && Negotiator.ElapsedTime <= Negotiator.maxTime)
        {
            table.ShowTime((int)(Negotiator.maxTime - MathF.Round(Negotiator.ElapsedTime)));
            yield return Wait.GameSeconds(1);
        }
        if (!IsOpen) yield break;
        table.ShowTime(0);
        Close();
        Debugger.Log("TMP", "No se ha alcanzado negociación");
        Fail();
    }

    void Close()
    {
        m_negotiationFinished = true;
        playerArm.Freeze();
    }

    void ShakeHands()
    {
        handShakeStarted = true;
        Close();
        table.ShowHandShake();
        Sounds.SoundSfxNegotiationHandshake();
        Run(Seal());
    }

    IEnumerator<Wait> Seal()
    {
        yield return Wait.GameSeconds(ArmsLeaveSeconds);
        table.ShowArms(false);
        yield return Wait.RealSeconds(HandShakeSeconds);
        if (isLesson && !lesson.victory) yield break;
        isLesson = false;
        Succeed();
    }

    void Succeed()
    {
        if (!m_renewMode)
        {
            OnAcceptSuccessClicked();
            return;
        }
        if (SpendTry()) ProgressionMNG.Instance.AgreeOn(Offer);
        ShowResult(Offer, OnAcceptSuccessClicked);
    }

    void Fail()
    {
        if (!m_renewMode)
        {
            Finish(least);
            return;
        }
        SpendTry();
        ShowResult(inForce, () => Finish(inForce));
    }

    bool SpendTry()
    {
        if (m_retries < 1) return false;
        m_retries--;
        Renewal.StartWait();
        return true;
    }

    void ShowResult(Terms reached, Action accept)
    {
        var popup = currentNewContractPopup = Object.Add(newContractPopUp);
        popup.Find<ComparedTerms>("Data_Earnings").Show(inForce, reached);
        var acceptButton = popup.Find<Button>("Container_Base/Button_Accept");
        acceptButton.Tapped += accept;
        var cancel = popup.Find<Button>("Container_Base/Button_Cancel");
        cancel.Tapped += () => Finish(inForce);
        if (reached == inForce)
        {
            // There is nothing to turn down.
            popup.Find<Label>("Label_Title").Text = Texts.Get("K_Contract_NoGain");
            acceptButton.Find<Label>("Label").Text = Texts.Get("K_Continue");
            (cancel.Active, acceptButton.TakesEscape) = (false, true);
        }
        var renewButton = popup.Find<Button>("Container_Base/Button_Renew");
        renewButton.Find<Label>("Container_Cost/Label_Cost").Text = $"-{CoachCostOfATry}";
        renewButton.Tapped += () => Run(AskAgain(popup));
        if (!m_tutorialMode) return;
        TutorialManager.Instance.HandleNegotiationTutorial();
        TutorialManager.Instance.SetNegotiationAcceptCallback(OnAcceptSuccessClicked);
    }

    IEnumerator<Wait> AskAgain(SceneObject popup)
    {
        if (Renewal.RefusalOfCoach() is { } refusal)
        {
            var popUps = ZVPopUpMNG.Instance;
            popUps.ShowPopUpOk(refusal.Text, refusal.Title, "K_Ok", _ => popUps.DismissPopUp());
            yield break;
        }
        foreach (var button in popup.All<Button>()) button.Enabled = false;
        // What he has turned down is gone, also when the game is closed before the next handshake.
        ProgressionMNG.Instance.AgreeOn(inForce);
        RelacionesMNG.Instance.IncrementarRelacion(RelacionesMNG.COACH, -CoachCostOfATry, upload: true);
        Negotiator.SetDifficulty(m_teamStrength * Annoyance);
        yield return Wait.GameSeconds(NextTrySeconds);
        popup.Destroy();
        StartTry();
    }

    public void OnAcceptSuccessClicked()
    {
        if (m_tutorialMode) TutorialManager.Instance.HandleNegotiationTutorial();
        m_tutorialMode = false;
        Sounds.SoundSfxNegotiationEnd();
        Finish(Offer);
    }

    void Finish(Terms result)
    {
        currentNewContractPopup.OrNone()?.Destroy();
        Sounds.PlayBackgroundMusic(SoundMNG.BackGroundMusic.MainMenu);
        OnNegotiationFinishedCallback.Raise(result);
    }
}
