namespace Game.Ui.Events;

/// <summary>What keeps the buttons of the challenge screens from acting. The locks are flags: each screen asks for itself.</summary>
public static class ChallengeFlagsLockerButtons
{
    public enum TYPE_LOCK { GUI_OPEN, GIVING_REWARDS, BLOCK_UNTIL_INTERNET_CHECK }

    /// <summary>Game seconds.</summary>
    public const float TIME_TO_UNLOCK_BUTTONS = 0.5f, TIME_AFTER_PAYMENT = 1;

    static readonly HashSet<TYPE_LOCK> held = [];

    public static bool IsChallengeButtonsLocked { get; private set; }

    [OnRestart]
    static void Reset()
    {
        held.Clear();
        IsChallengeButtonsLocked = false;
    }

    /// <summary>Locks the buttons for a time. Locking again does not prolong it: the first timer to run out unlocks.</summary>
    public static void LockChallengeButton(float timeLock = TIME_TO_UNLOCK_BUTTONS)
    {
        IsChallengeButtonsLocked = true;
        ChallengeMNG.Instance.Run(UnlockButton(timeLock));
        Log("Locked buttons Events/Challenge.");
    }

    static IEnumerator<Wait> UnlockButton(float timeLock)
    {
        yield return Wait.GameSeconds(timeLock);
        IsChallengeButtonsLocked = false;
        Log("Unlocked buttons Events/Challenge.");
    }

    public static void LockInterfaceButtons(TYPE_LOCK typeLock)
    {
        held.Add(typeLock);
        Log($"Interface buttons are locked with the typeLock = {typeLock}");
    }

    public static void UnlockInterfaceButtons(TYPE_LOCK typeLock)
    {
        held.Remove(typeLock);
        Log($"Interface buttons are unlocked with the typeLock = {typeLock}");
    }

    public static bool IsLockedInterface(TYPE_LOCK typeLock)
    {
        ShowCurrentLockLog();
        return held.Contains(typeLock);
    }

    /// <summary>Whether any lock is held.</summary>
    public static bool IsLockedInterface()
    {
        ShowCurrentLockLog();
        return held.Count > 0;
    }

    public static void ShowCurrentLockLog() => Log(held.Count == 0
        ? "Interface buttons aren't locked."
        : "Interface buttons was locked with the next types: " + IfHeld(TYPE_LOCK.GIVING_REWARDS, ", ") + IfHeld(TYPE_LOCK.GUI_OPEN, ", ")
            + IfHeld(TYPE_LOCK.BLOCK_UNTIL_INTERNET_CHECK, ""));

    static string IfHeld(TYPE_LOCK typeLock, string after) => held.Contains(typeLock) ? $"{typeLock}{after}" : "";
    static void Log(string line) => Debugger.Log("CHALLENGE_LOCK", line);
}
