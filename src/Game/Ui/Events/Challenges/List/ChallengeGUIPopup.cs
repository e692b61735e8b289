/*
 * Fills the Events page and sends a tap where his state requires: to the popup for entering, to
 * the rewards of a finished event, or into the next match. Initialize has to come first, because
 * Reflesh and the taps do nothing unless the state is MatchChallengeMenu. Closing an open page
 * leaves that state, so late answers are dropped. EnableGUI is static and shared with
 * ChallengeEntry, which turns it off while an entry is being decided.
 */
using static Game.Economy.ChallengeInfoState;
using static Game.Ui.Events.ChallengeFlagsLockerButtons;

namespace Game.Ui.Events;

/// <summary>The list on the Events page, and what a tap on one of its rows does.</summary>
public sealed class ChallengeGUIPopup : Component
{
    [Child("Panel_Events/Container_Scroll_Events/ScrollView")] readonly Scroll scrollView = null!;
    [Child("Panel_Events/Particles_Finished")] readonly Sparks particlesFinished = null!;
    [Child("Panel_Events/Container_Empty")] readonly Widget empty = null!;

    ContainerEventGUIList? m_ContainerEventGUIList;
    /// <summary>
    /// Set while the rewards are being given, so that a second tap whose connection check ends late
    /// cannot give them again. Reflesh clears it.
    /// </summary>
    bool m_isGiveRewards;

    /// <summary>Off while an entry is being decided.</summary>
    public static bool EnableGUI { get; set; }

    static ChallengeMNG Challenges => ChallengeMNG.Instance;
    static ChallengeInfoState State => Challenges.ChallengeInfoState;
    static bool IsWaiting => IsChallengeButtonsLocked || IsLockedInterface(TYPE_LOCK.BLOCK_UNTIL_INTERNET_CHECK);
    static bool TakesTaps =>
        !IsWaiting && EnableGUI && !IsLockedInterface(TYPE_LOCK.GIVING_REWARDS) && IsChallengeState(ChallengeState.MatchChallengeMenu);

    /// <summary>
    /// The texts are written when the rows are built, so a new language needs new rows.
    /// </summary>
    protected override void Created() => Texts.LanguageChanged += Reflesh;

    public void Initialize()
    {
        // Set before Reflesh, which returns at once in any other state.
        State.CurrentChallengeState = ChallengeState.MatchChallengeMenu;
        LockInterfaceButtons(TYPE_LOCK.GUI_OPEN);
        Reflesh();
    }

    /// <summary>An answer that comes after he has left the page must not open it again.</summary>
    public void Reflesh()
    {
        if (IsDestroyed || !IsChallengeState(ChallengeState.MatchChallengeMenu)) return;
        // Builds a new list object each time, so the tap handlers have to be added again right
        // after.
        m_ContainerEventGUIList = new(scrollView, State.ListChallengesData, particlesFinished);
        m_ContainerEventGUIList.AddEvents(OpenInfoEventPopUp, OpenInfoEventPopUpButtonInfoCase);
        empty.Active = State.ListChallengesData.Count == 0;
        (EnableGUI, m_isGiveRewards) = (true, false);
    }

    public void OpenInfoEventPopUp(ChallengeData challengeToShow)
    {
        // Tested before the lock is taken, because a lock on the buttons makes TakesTaps false.
        if (!TakesTaps) return;
        LockChallengeButton();
        Challenges.CheckInternetConnectionBeforeCallback(() => Act(challengeToShow));
    }

    void Act(ChallengeData challenge)
    {
        // Asked again because the connection check answers later, when he may have left the page
        // or the rewards may already be under way.
        if (m_isGiveRewards || !IsChallengeState(ChallengeState.MatchChallengeMenu)) return;
        m_ContainerEventGUIList!.StopParticlesAndEffects();
        if (!State.IsPlayerInscribedInChallenge) Challenges.ShowInfoChallengeToBuy(challenge, Reflesh);
        else if (ChallengeData.IsFinishedCurrentEvent())
        {
            m_isGiveRewards = true;
            // Reflesh runs as the callback and makes the list take taps again, provided that he is
            // still on the page.
            Challenges.FinishChallengeAndGiveRewards(Reflesh);
        }
        else Challenges.StartChallengeMatch();
    }

    /// <summary>
    /// Only tells about the event, so it needs no connection check and works even while EnableGUI
    /// is off.
    /// </summary>
    public void OpenInfoEventPopUpButtonInfoCase(ChallengeData challengeToShow)
    {
        if (IsWaiting) return;
        LockChallengeButton();
        Challenges.ShowInfoChallengeToInfo(challengeToShow);
    }

    /// <summary>
    /// Before the first Reflesh there is no list, and the call does nothing.
    /// </summary>
    public void UpdateTweensForUpdateProgress() => m_ContainerEventGUIList?.UpdateTweensForUpdateProgress();

    public void ScrollToStart() => scrollView.Reset();

    /// <summary>For a close button: it does nothing while the list is busy. The Events page has none, for the pager leaves it.</summary>
    public void ClosePopUp()
    {
        if (TakesTaps) Close(isOpen: IsLockedInterface(TYPE_LOCK.GUI_OPEN));
    }

    /// <summary>The pager moves to another page.</summary>
    public void ClosePopUpWithoutCheckFlags() => Close(isOpen: true);

    /// <summary>
    /// The buttons are locked and the effects stopped in either case. The rest is done only for an
    /// open page, so the interface lock is released and the state changed just when there is
    /// something to leave.
    /// </summary>
    void Close(bool isOpen)
    {
        LockChallengeButton();
        m_ContainerEventGUIList?.StopParticlesAndEffects();
        if (!isOpen) return;
        UnlockInterfaceButtons(TYPE_LOCK.GUI_OPEN);
        State.CurrentChallengeState = ChallengeState.NoneButInitialized;
        // Without a next fixture the shirt sprites are left as they are.
        if (CompetitionManager.Instance.TemporadaActual.NextFixtureOrNone is { } next) MaterialsMNG.Instance.SetupTShirtsSprites(next);
    }
}
