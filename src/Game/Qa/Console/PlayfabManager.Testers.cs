namespace Game.Services;

/// <summary>What only the debug console asks of the account.</summary>
public sealed partial class PlayfabManager
{
    public void GiveTesterCard(string itemId, int amount, Action onSuccess) =>
        Account.Call("GiveTesterCard", new { ItemId = itemId, Amount = amount }, onSuccess);

    public void MakeTesterBoxesDue(Action onSuccess) => Account.Call("MakeTesterBoxesDue", null, onSuccess);
}
