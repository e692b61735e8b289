namespace Game.Career.Player;

/// <summary>What the player's managers ask of screens that do not have it yet.</summary>
[StandIn]
static class PlayerStandIns
{
    extension(MessagesMNG messages) { public void ShowTeamReaction(bool isPleased, string textKey) { } }
}
