namespace Game.Ui.Career;

/// <summary>The footballer's career on three tabs: his contract, which he can ask to renew, his records and his sponsors.</summary>
public sealed class CareerGUI : Component
{
    const string Panel = "Panel_Career/", TutorialOverlay = "../TutorialGUI/Panel_Tutorial/TutoButtonRenewContract";
    const float OpeningSeconds = 0.66f;
    const int TutorialTeamStrength = 1;
    /// <summary>Asking at the wrong time costs at most so many points of the coach's relationship.</summary>
    const int MostAnnoyance = 2;

    public enum CareerTab { NONE, CONTRACT, PROFILE, SPONSORS }
    public enum ProfileData { TeamCareer, TeamSummary, Statistics }

    /// <summary>The name of each tab in the layout.</summary>
    static readonly Dictionary<CareerTab, string> tabs =
        new() { [CareerTab.CONTRACT] = "Contract", [CareerTab.PROFILE] = "Profile", [CareerTab.SPONSORS] = "Sponsors" };

    [Child("Panel_Career")] readonly Widget panel = null!;
    [Child(Panel + "Button_Close")] readonly Button close = null!;
    [Child(Panel + "Data_Contract")] readonly ContractSheet contract = null!;
    [Child(Panel + "Data_Contract/Data_Earnings/Base_Row_Renew/Button_Renew")] readonly Button renew = null!;
    [Child(Panel + "Data_Profile")] readonly CareerPages pages = null!;
    [Child(Panel + "Data_Sponsors/ScrollView/Table_Sponsors")] readonly ListView sponsors = null!;
    [Child(Panel + "Data_Sponsors/Label_Next")] readonly Label nextSponsor = null!;
    [Child(Panel + "Data_Retired")] readonly Widget retired = null!;

    /// <summary>From a tap on the renew button until its refusal or its negotiation is over.</summary>
    bool m_NegotiationButtonPressed;
    /// <summary>Why the club would not talk when he asked last.</summary>
    Renewal.Refusal? heardRefusal;

    public CareerTab currentSelectedTab { get; private set; }

    static PlayerMNG Player => PlayerMNG.Instance;
    static MinigamesInstanceGUI m_minigamesInstanceGUI => Menu_Production_LS.Instance.ScreenOf<MinigamesInstanceGUI>();
    SceneObject? m_tutorialPanel => Object.FindOrNone(TutorialOverlay);
    Button? m_tutorialPanelButton => m_tutorialPanel?.Find<Button>("Button_Renew");

    protected override void Created()
    {
        close.Tapped += HidePanelCareer;
        renew.Tapped += OnRenewContract;
        retired.Find<Button>("Button_Close").Tapped += HideEndCareerGUIPanel;
        foreach (var (tab, name) in tabs) panel.Find<Button>($"Tab_{name}").Tapped += () => SetSelectedTab(tab);
    }

    public void ShowPanelCareer()
    {
        LockScreenHelper.LockScreen(OpeningSeconds);
        panel.Active = true;
        SetSelectedTab(CareerTab.CONTRACT);
        if (TutorialManager.Instance.CurrentStep != TutorialSteps.Negotiation || m_tutorialPanelButton is not { } renew) return;
        renew.Tapped -= OnRenewContractTutorial;
        renew.Tapped += OnRenewContractTutorial;
    }

    public void HidePanelCareer() => panel.Active = false;

    /// <summary>Leaves the career of a footballer who has retired.</summary>
    public void HideEndCareerGUIPanel()
    {
        retired.Active = false;
        HidePanelCareer();
        DataManager.Instance.LoadAllCSVData();
        ZVGameManager.Instance.SelectedProfile = -1;
    }

    public void SetSelectedTab(CareerTab selected)
    {
        currentSelectedTab = selected;
        TabbedPages.Show(panel, tabs.Values, tabs.GetValueOrDefault(selected));
        UpdateTabData(selected);
    }

    public void DelayedSetSelectedTab() => SetSelectedTab(currentSelectedTab);

    public void UpdateTabData(CareerTab tab)
    {
        if (tab == CareerTab.CONTRACT) UpdateContract();
        else if (tab == CareerTab.PROFILE) pages.UpdateProfile();
        else if (tab == CareerTab.SPONSORS) UpdateSponsors();
    }

    /// <summary>A grey key tells why the club does not talk.</summary>
    public void UpdateContract()
    {
        contract.Fill();
        renew.Saturation = Renewal.RefusalOrNone() is null ? 1 : 0;
    }

    public void UpdateSponsors()
    {
        nextSponsor.Text = PatrocinadoresMNG.Instance.TellOfNext();
        sponsors.Fill(PatrocinadoresMNG.Instance.getdPatrocinadores(), ShowSponsor);
    }

    static void ShowSponsor(Widget tile, KeyValuePair<int, string[]> sponsor)
    {
        var (nameKey, isUnlocked) = (sponsor.Value[0], sponsor.Value[1] == "1");
        var income = isUnlocked ? PatrocinadoresMNG.PayOf(sponsors: 1) : 0;
        tile.Get<SponsorPrefabConfigurer>()
            .SetSponsorConfig(Texts.Get(nameKey), $"Item_Sponsor_{sponsor.Key:00}", income, plocked: income == 0);
    }

    public void OnRenewContract()
    {
        if (m_NegotiationButtonPressed) return;
        m_NegotiationButtonPressed = true;
        if (Renewal.RefusalOrNone() is { } refusal)
        {
            var asksAgain = refusal == heardRefusal;
            heardRefusal = refusal;
            ZVPopUpMNG.Instance.ShowPopUpOk(
                Texts.Get(refusal.Text).Replace("$num", $"{Player.FixturesNegotiationRemaining}"), refusal.Title, "K_Ok",
                refusal.AnnoysCoach && asksAgain ? OnPopUpButtonNotNegotiate : OnPopUpButton);
            return;
        }
        // Asking costs the try, whatever comes of it.
        Player.DecreaseNegotiationRetries();
        Renewal.StartWait();
        var negotiation = Prepare(DataManager.Instance.Equipos[Player.EquipoID].Fuerza);
        negotiation.SetRenewMode();
        negotiation.ShowHandShakeMinigame(presetRetries: true);
    }

    public void OnRenewContractTutorial()
    {
        m_tutorialPanel?.Active = false;
        var negotiation = Prepare(TutorialTeamStrength);
        negotiation.SetTutorialMode();
        negotiation.ShowHandShakeMinigame(presetRetries: true);
    }

    HandShakeMinigame Prepare(int teamStrength)
    {
        var (negotiation, signed) = (m_minigamesInstanceGUI.InstantiateNegotiation(), ProgressionMNG.Instance.Contract);
        negotiation.SetNegotiationConditions(signed.CurrentTerms, signed.CurrentTerms, signed.MaxTerms, teamStrength, Player.EquipoID);
        negotiation.OnNegotiationFinishedCallback.Once(OnNegotitationFinished);
        return negotiation;
    }

    public void OnPopUpButton(PopUpButtons button)
    {
        ZVPopUpMNG.Instance.DismissPopUp();
        m_NegotiationButtonPressed = false;
    }

    public void OnPopUpButtonNotNegotiate(PopUpButtons button)
    {
        RelacionesMNG.Instance.IncrementarRelacion(RelacionesMNG.COACH, -Dice.Whole(1, MostAnnoyance + 1), upload: true);
        OnPopUpButton(button);
    }

    public void OnNegotitationFinished(Terms terms)
    {
        m_minigamesInstanceGUI.DestroyNegotiation();
        ProgressionMNG.Instance.AgreeOn(terms);
        Debugger.Log("TMP", $"Nuevo salario obtenido -> Salary: {terms.Salary}");
        Renewal.ForgetMessages();
        UpdateContract();
        m_NegotiationButtonPressed = false;
    }
}
