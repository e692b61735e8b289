namespace Game.Career.Messages;

/// <summary>The player's word to go shopping or to the casino. It stays open over restarts, until he keeps it or pays for it.</summary>
public sealed class Promise(Func<string> openKey, Func<string> relationshipKey, MSG_Locations place, string reproachKey)
{
    public static Promise Shopping { get; } = new(
        () => PlayerPrefKeys.FORCED_SHOPPING, () => PlayerPrefKeys.FORCED_SHOPPING_RELATIONSHIP, MSG_Locations.SHOPPING,
        "K_YouHaventBoughtAnything");

    public static Promise Casino { get; } = new(
        () => PlayerPrefKeys.FORCED_CASINO, () => PlayerPrefKeys.FORCED_CASINO_RELATIONSHIP, MSG_Locations.CASINO, "K_YouHaventBet");

    public bool IsOpen => Settings.Get(openKey(), 0) > 0;
    /// <summary>The relationship that suffers when the promise is broken.</summary>
    public string Relationship => Settings.Get(relationshipKey(), "");

    public void Give(string relationship) => Store(1, relationship);
    public void Close() => Store(0, "");

    /// <summary>The message that charges for it. Null when it is not open.</summary>
    public Message_Base? Penalty() => IsOpen ? new Message_DECREASE_RELATIONSHIP(place, Texts.Get(reproachKey), Relationship) : null;

    void Store(int open, string relationship)
    {
        Settings.Set(openKey(), open);
        Settings.Set(relationshipKey(), relationship);
        Settings.Save();
    }
}
