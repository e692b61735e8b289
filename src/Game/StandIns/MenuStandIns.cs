namespace Game.Ui.Shell;

/// <summary>What the menu asks of managers that do not have it yet.</summary>
[StandIn]
static class MenuStandIns
{
    extension(ChallengeMNG challenges) { public void CloseChallengeGUI() { } }

    extension(ChallengeInfoState state) { public void FinishChallengeMatchMode() { } }
}
