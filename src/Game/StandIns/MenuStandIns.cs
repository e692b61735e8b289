namespace Game.Ui.Shell;

/// <summary>What the menu asks of managers that do not have it yet.</summary>
[StandIn]
static class MenuStandIns
{
    public sealed class NoMessage { public void Show() { } }

    extension(OnlineMatchMNGv2 online) { public void StartMatch() { } }

    extension(ChallengeMNG challenges) { public void CloseChallengeGUI() { } }

    extension(ChallengeInfoState state) { public void FinishChallengeMatchMode() { } }

    extension(TutorialManager tutorial) { public bool AlreadyNegotiating => false; }

    extension(MessagesMNG messages)
    {
        public void OnBackToMainNavigation() { }
        public NoMessage? PreMatch_GenerateMessages() => null;
    }

    public static bool CanSend => false;
    public static void ShowSupportPopup() { }
    public static void SetNotificationsEnabled(bool enable) { }
}
