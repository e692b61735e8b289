namespace Game.Services;

/// <summary>What only the debug console asks of the account.</summary>
public sealed partial class PlayfabManager
{
    public void GiveTesterCard(string itemId, int amount, Action onSuccess) =>
        Call("GiveTesterCard", new { ItemId = itemId, Amount = amount }, onSuccess);

    public void MakeTesterBoxesDue(Action onSuccess) => Call("MakeTesterBoxesDue", null, onSuccess);
}
