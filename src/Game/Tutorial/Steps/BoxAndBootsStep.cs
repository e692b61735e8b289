using static Game.Services.AnalyticsMNG.FtueStepts;
using static Game.Tutorial.TutorialManager;

namespace Game.Tutorial;

/// <summary>The first box, and the upgrade of the boots that its cards make possible.</summary>
sealed class BoxAndBootsStep : GuidedStep
{
    /// <summary>The sub-steps, by the numbers that the save file holds.</summary>
    const int AtHome = 0, BoxTapped = 1, BoxOpened = 2, TabTapped = 3, CardTapped = 4, AtDetails = 5, Explained = 6, UpgradeTapped = 7;
    const float BoxFallSeconds = 2.5f, UnlockSeconds = 5, UpgradeDelay = 1, UpgradeSeconds = 10, SecondsUntilAskedAgain = 3;

    static TutorialCopyTween Slot => Copies["TutoButtonBox"];
    static CardBase Boots => InventoryManager.Instance.EquippedBoots!;
    static bool HasUpgraded => Boots.CurrentLevel > 1;

    static bool HasUnlockBegun
    {
        get => Settings.Get(PlayerPrefKeys.BOX_AND_BOOTS_TUTORIAL, 0) == 1;
        set
        {
            Settings.Set(PlayerPrefKeys.BOX_AND_BOOTS_TUTORIAL, value ? 1 : 0);
            Settings.Save();
        }
    }

    public void Begin()
    {
        Tutorial.SetTutorialProgress(TutorialSteps.BoxAndBoots, AtHome, save: true);
        Navigation.OnEnabledCallback.Once(Handle);
    }

    public override void Handle()
    {
        switch (Progress)
        {
            case AtHome: ShowBox(); break;
            case BoxTapped: OpenBox(); break;
            // The game was closed before the end of the upgrade's show.
            case BoxOpened when HasUpgraded: Tutorial.StartSecondMatchTutorial(); break;
            // The game was closed, or the account has failed, before the box was open.
            case BoxOpened when Boots.CurrentCards < Boots.CardsNeededForNextLevel: OfferBoxAgain(); break;
            case BoxOpened: Copies["TutoButtonMainNavInventory"].Show(() => GoOnWith(TabTapped), helpDelay); break;
            case TabTapped: ShowBoots(); break;
            case CardTapped: OpenDetails(); break;
            case AtDetails: ExplainUpgrade(); break;
            case Explained: OfferUpgrade(); break;
            case UpgradeTapped: Upgrade(); break;
        }
    }

    void ShowBox()
    {
        if (BoxSlotsMNG.Instance.Boxes[0] is null)
        {
            Run(AskForBox());
            return;
        }
        BoxSlotsMNG.Instance.OnBackToMainNavigation(0);
        if (HasUnlockBegun)
        {
            EnableChestReward(BoxFallSeconds);
            return;
        }
        Landmark(Tutorial_Box_Start);
        BoxSlotsMNG.Instance.SetTypeSlot(0, BoxTypes.Tutorial);
        Slot.Show(ShowBoxPanel, BoxFallSeconds);
    }

    /// <summary>The account has not told of the won box, or has not even heard of the match.</summary>
    IEnumerator<Wait> AskForBox()
    {
        while (BoxSlotsMNG.Instance.Boxes[0] is null)
        {
            BoxSlotsMNG.Instance.Reload();
            yield return Wait.RealSeconds(SecondsUntilAskedAgain);
        }
        ShowBox();
    }

    void ShowBoxPanel()
    {
        BoxSlotsGUI.Instance.ClickOpen(0);
        Landmark(Tutorial_Box_Unlocked);
        Slot.Hide();
        Copies["TutoStartUnlockBox"].Show(StartUnlock, helpDelay);
    }

    void StartUnlock()
    {
        BoxPurchaseGUI.InstanceOrNone?.OnClickStartUnlock();
        Landmark(Tutorial_Box_Open);
        Copies["TutoStartUnlockBox"].Hide();
        HasUnlockBegun = true;
        EnableChestReward(UnlockSeconds);
    }

    void EnableChestReward(float seconds) => Slot.Show(() => GoOnWith(BoxTapped), seconds);

    void OfferBoxAgain()
    {
        Progress = AtHome;
        EnableChestReward(helpDelay);
    }

    void OpenBox()
    {
        Slot.Hide();
        Landmark(Tutorial_Box_Reward);
        Tutorial.SetTutorialProgress(TutorialSteps.BoxAndBoots, BoxOpened, save: true);
        RewardsPanel.OnBoxPanelFinishedCallback += AfterBox;
        BoxManager.Instance.OnOpeningFailed += AfterBox;
        BoxManager.Instance.OpenTutorialBox();
    }

    void AfterBox()
    {
        RewardsPanel.OnBoxPanelFinishedCallback -= AfterBox;
        BoxManager.Instance.OnOpeningFailed -= AfterBox;
        Handle();
    }

    void ShowBoots()
    {
        Landmark(Skill);
        Copies["TutoButtonMainNavInventory"].Hide();
        Navigation.ContainerMainNavGui.OnInventoryClicked();
        Say(TUTOGIRL_RIGHT, TUTOTEXT_BOTTOM, "K_Tutorial_InventoryCard");
        Copies["TutoButtonInventoryCardBoots"].Show(Handle, helpDelay);
        Progress = CardTapped;
    }

    void OpenDetails()
    {
        Landmark(Tutorial_Boots_Start);
        var card = Copies["TutoButtonInventoryCardBoots"];
        card.Hide();
        card.Original!.All<InventoryCardConfigurer>().First().OnClickInfo();
        GoOnWith(AtDetails);
    }

    void ExplainUpgrade()
    {
        Say(TUTOGIRL_LEFT, TUTOTEXT_TOP, "K_Tutorial_CardUpgrade", dark: false);
        LeaveOnTap(UpgradeDelay, UpgradeSeconds, Handle);
        Progress = Explained;
    }

    void OfferUpgrade()
    {
        Landmark(Tutorial_Boots_Up);
        Copies["TutoButtonPanelUpgrade"].Show(Handle, pointing: helpDelay);
        Progress = UpgradeTapped;
    }

    void Upgrade()
    {
        Landmark(Tutorial_Boots_Upgrade);
        Guide.HideTutoGirl(instant: true);
        var upgrade = Copies["TutoButtonPanelUpgrade"];
        upgrade.Hide();
        upgrade.Original!.Get<Button>().Tap();
        After(() => CardUpgradeGUI.InstanceOrNone is null && !ZVPopUpMNG.Instance.ThereIsAnActivePopup, AfterUpgrade);
    }

    /// <summary>
    /// The upgrade brings level 2, and the end of its celebration begins the next step. What was refused is tried again.
    /// </summary>
    void AfterUpgrade()
    {
        if (!HasUpgraded)
        {
            GoOnWith(TabTapped);
            return;
        }
        Landmark(Tutorial_Boots_End);
        Tutorial.SetTutorialProgress(TutorialSteps.SecondMatch, 0, save: true);
    }
}
