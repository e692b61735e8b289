namespace Game.Ui.Events;

/// <summary>What keeps the buttons of the challenge screens from acting.</summary>
[StandIn]
public static class ChallengeFlagsLockerButtons
{
    public enum TYPE_LOCK { GUI_OPEN, GIVING_REWARDS, BLOCK_UNTIL_INTERNET_CHECK }

    public static void LockInterfaceButtons(TYPE_LOCK typeLock) { }
    public static void UnlockInterfaceButtons(TYPE_LOCK typeLock) { }
}
