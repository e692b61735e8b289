namespace Game.Career.Player;

/// <summary>What the player's managers ask of screens that do not have it yet.</summary>
[StandIn]
static class PlayerStandIns
{
    extension(Menu_Production_LS menu) { public void ShowTransferGUI(bool midSeason) { } }
    extension(MainNavigationGUI navigation) { public void CenterOnTab(MainNavContainer tab) { } }
    extension(MessagesMNG messages) { public void ShowTeamReaction(bool isPleased, string textKey) { } }
}
