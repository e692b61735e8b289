namespace Game.Ui.Career;

/// <summary>
/// A new club's offer beside the player's contract. He can haggle, at the cost of its coach's good will from the second time on, and sign.
/// </summary>
public sealed class NewContractGUI : Component
{
    const string Page = "Panel_EndCompeSeason/Container_NewContract", User = Page + "/Container_User/";
    const int FirstCoachValue = 50, CoachCostOfATry = 10;
    const float NextTrySeconds = 2;

    [Child(Page)] readonly Widget containerNewContract = null!;
    [Child(User + "Shirt")] readonly Picture shirt = null!;
    [Child(User + "Container_Name/Label_Name_User")] readonly Label labelName = null!;
    [Child(User + "Container_Club/Label_Club_User")] readonly Label club = null!;
    [Child(User + "Container_Legue/Label_League_User")] readonly Label league = null!;
    [Child(Page + "/Data_Earnings")] readonly ComparedTerms earnings = null!;
    [Child(Page + "/Container_Social_Coach")] readonly CoachRelationProgressBarUpdater coachUpdater = null!;
    [Child(Page + "/Base_Negotiate/Button_Negotiate")] readonly Button m_negotiationButton = null!;
    [Child(Page + "/Base_Negotiate/Button_Negotiate/Container_Cost")] readonly Widget cost = null!;
    [Child(Page + "/Button_Back")] readonly Button back = null!;
    [Child(Page + "/Button_Continue")] readonly Button sign = null!;

    int newTeamID, newWage;
    bool swMidSeason;
    /// <summary>He has heard that the club pays no more. Whoever asks again annoys its coach.</summary>
    bool knowsLimit;
    /// <summary>They count once he signs.</summary>
    Terms agreed;

    static PlayerMNG Player => PlayerMNG.Instance;
    static ProgressionMNG Progression => ProgressionMNG.Instance;
    static DataManager World => DataManager.Instance;
    static MinigamesInstanceGUI Minigames => Menu_Production_LS.Instance.ScreenOf<MinigamesInstanceGUI>();
    TransferNegotiationData? Talks => ProgressionMNG.GetNegotiationConditions(newTeamID);
    bool CoachListens => coachUpdater.FakeCoachValue >= Renewal.LeastRelationship;

    protected override void Created()
    {
        m_negotiationButton.Tapped += OnButtonNegotiate;
        cost.Find<Label>("Label_Cost").Text = $"-{CoachCostOfATry}";
        back.Tapped += OnButtonBack;
        sign.Tapped += OnButtonContinue;
    }

    public void Init(int equipoID, int leagueID, int wage, int goal, int assist, bool midseason)
    {
        (newTeamID, newWage, swMidSeason, knowsLimit) = (equipoID, wage, midseason, false);
        containerNewContract.Active = true;
        labelName.Text = Label.Verbatim(Player.getName());
        club.Text = World.Equipos[equipoID].Nombre;
        shirt.ShowShirtOf(World.Equipos[equipoID]);
        league.Text = World.Competiciones[leagueID].StageAndCountry;
        Show(Talks?.Agreed ?? new(wage, goal, assist));
        coachUpdater.newContractFakeCoachValue = true;
        coachUpdater.FakeCoachValue = Talks?.CoachRelationShip ?? FirstCoachValue;
        coachUpdater.SetValue();
        ShowPrice();
        EnableButtons(true);
    }

    void Show(Terms terms)
    {
        agreed = terms;
        earnings.Show(Progression.Contract.CurrentTerms, terms);
    }

    /// <summary>The first talk is free. Grey: the coach has heard enough, and a press says so.</summary>
    void ShowPrice()
    {
        cost.Active = Talks is not null && CoachListens;
        m_negotiationButton.Saturation = CoachListens ? 1 : 0;
    }

    void EnableButtons(bool enable) => m_negotiationButton.Enabled = back.Enabled = sign.Enabled = enable;

    public void OnButtonNegotiate()
    {
        var offer = new Contract(newWage, ZVValues.MAX_SALARY_MULTIPLIER);
        offer.SetCurrentSalary(agreed.Salary);
        var popUps = ZVPopUpMNG.Instance;
        if (offer.IsCurrentSalaryMaxSalary())
        {
            popUps.ShowPopUpOk("K_YouHaveMaxSalary", "", "K_Ok", knowsLimit ? OnPopUpButtonNotNegotiate : OnPopUpButton);
            knowsLimit = true;
        }
        else if (!CoachListens) popUps.ShowPopUpOk("K_Transfer_CoachTired", "", "K_Ok", OnPopUpButton);
        else if (Talks is null) StartNegotiation(offer);
        else Run(DelayedStartNegotiation(offer));
    }

    public void OnPopUpButton(PopUpButtons bt) => ZVPopUpMNG.Instance.DismissPopUp();

    public void OnPopUpButtonNotNegotiate(PopUpButtons bt)
    {
        AnnoyCoach();
        OnPopUpButton(bt);
    }

    void AnnoyCoach()
    {
        coachUpdater.FakeCoachValue = Math.Max(0, coachUpdater.FakeCoachValue - CoachCostOfATry);
        coachUpdater.UpdateValue();
        KeepTalks();
        ShowPrice();
    }

    /// <summary>Saved before each handshake, so that closing the game does not undo it.</summary>
    void KeepTalks() => ProgressionMNG.SaveNegotiationConditions(
        newTeamID, new() { CoachRelationShip = coachUpdater.FakeCoachValue, Agreed = agreed });

    IEnumerator<Wait> DelayedStartNegotiation(Contract contract)
    {
        AnnoyCoach();
        // Back and Sign are locked too: the handshake must not open over a page that he has left.
        EnableButtons(false);
        yield return Wait.GameSeconds(NextTrySeconds);
        StartNegotiation(contract);
    }

    void StartNegotiation(Contract contract)
    {
        KeepTalks();
        var negotiation = Minigames.InstantiateNegotiation();
        // What he has reached is the least that the next try can bring.
        negotiation.SetNegotiationConditions(agreed, agreed, contract.MaxTerms, World.Equipos[newTeamID].Fuerza, Player.EquipoID);
        negotiation.SetNewContractMode();
        negotiation.ShowHandShakeMinigame(presetRetries: true);
        negotiation.OnNegotiationFinishedCallback.Once(OnNegotitationFinished);
    }

    public void OnNegotitationFinished(Terms terms)
    {
        EnableButtons(true);
        Minigames.DestroyNegotiation();
        Show(terms);
        KeepTalks();
        ShowPrice();
        Debugger.Log("TMP", $"Nuevo salario obtenido -> Salary: {terms.Salary}");
    }

    public void OnButtonBack()
    {
        containerNewContract.Active = false;
        Get<TransferGUI>().ShowAgain();
    }

    public void OnButtonContinue()
    {
        EnableButtons(false);
        LoadingScreenHelper.Instance.ShowLoading();
        CallAfter(SeasonChange.SecondsToCover, FlowOnAcceptNewContract);
    }

    void FlowOnAcceptNewContract()
    {
        Settings.Set(PlayerPrefKeys.PLAYFAB_NEWTEAM, newTeamID);
        Settings.Set(PlayerPrefKeys.PLAYFAB_OLDTEAM, Player.EquipoID);
        Settings.Save();
        Sign();
        GoOnWithSeason();

        // The whole panel goes, because its ground would lie over the newspaper.
        containerNewContract.Active = Find("Panel_EndCompeSeason").Active = false;
        Menu_Production_LS.Instance.ShowNewspaperDirect();
        LoadingScreenHelper.Instance.SetLoadFinished();
    }

    /// <summary>Club, pay and people change together, before the long work on the season: a kill must not part them.</summary>
    void Sign()
    {
        if (Talks is not null) TutorialManager.Instance.LeaveOutNegotiationTutorial();
        (Progression.NewTeam, Progression.OldTeamName) = (true, World.Equipos[Player.EquipoID].Nombre);
        Player.UpdateEquipo(newTeamID);
        Progression.AgreeOn(agreed, newWage);
        RelacionesMNG.Instance.SetRelationshipsOnTeamChange(coachUpdater.FakeCoachValue);
        PatrocinadoresMNG.Instance.ResetLastJornadaCambioEquipoSponsorCheck();
        Player.SetNegotiationRetriesRemaining();
        Renewal.ForgetMessages();
    }

    void GoOnWithSeason()
    {
        if (swMidSeason)
        {
            CompetitionManager.Instance.MidSeasonTransfer(newTeamID);
            Progression.ChangedTeamThisSeason = true;
        }
        else SeasonChange.Begin();
        CompetitionManager.Instance.InitCurrentTemporadaGUI();
        // The first weeks of a season may pass without a match of his, and must not shorten it.
        Renewal.StartWait();
    }
}
