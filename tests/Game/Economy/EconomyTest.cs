using Game.Testing;

namespace Tests.Economy;

/// <summary>A real career at Home, and what tests of its cards, boxes and shop ask again and again.</summary>
public abstract class EconomyTest : IDisposable
{
    protected CareerTry Career { get; } = new();

    protected static PlayerMNG Player => PlayerMNG.Instance;
    protected static PlayfabManager Account => PlayfabManager.Instance;
    protected static InventoryManager Inventory => InventoryManager.Instance;
    protected static ShopMNG Shop => ShopMNG.Instance;
    protected static BoxSlotsMNG Slots => BoxSlotsMNG.Instance;

    protected static string Belongings => $"{Player.getCoins} coins, {Player.Gems} gems, " + string.Join(", ",
        Inventory.PlayerCards.Values.OrderBy(card => card.ID).Select(card => $"{card.ID} {card.CurrentLevel}/{card.CurrentCards}"));

    protected void ReadAccount()
    {
        Player.FetchCurrencyStatus();
        Player.FetchUserInventory(null, true);
        Career.Settle();
    }

    /// <summary>What the game shows now is what the account has.</summary>
    protected void AssertAccountAgrees()
    {
        var shown = Belongings;
        Career.Settle();
        ReadAccount();
        Assert.Equal(shown, Belongings);
    }

    protected static void Tap(string pathOrText) => TestGame.Current.Tap(Sight.PlaceOf(pathOrText)
        ?? throw new InvalidOperationException($"{pathOrText} is not shown, but: {Sight.Describe()}"));

    /// <summary>Taps a button of the popup that is about to appear.</summary>
    protected void Answer(string button)
    {
        Career.Game.Seconds(0.8f);
        Tap(button);
    }

    public void Dispose()
    {
        Career.Dispose();
        GC.SuppressFinalize(this);
    }
}
