namespace Game.Qa;

/// <summary>Gives the account gems, coins or energy.</summary>
[Category("Currency")]
public sealed class QA_Currency : SROptionsBase
{
    public enum Currency { Gems, Coins, Energy }

    [DisplayName("Cantidad"), Increment(100), Sort(-1)] public int CurrencyAmount { get; set => Store(ref field, value); } = 1000;
    [DisplayName("Tipo"), Sort(0)] public Currency CurrencyType { get; set => Store(ref field, value); }

    string Operation => CurrencyType switch
    {
        Currency.Gems => PlayfabManager.MESSAGE_ADD_GEMS,
        Currency.Coins => PlayfabManager.MESSAGE_ADD_COINS,
        Currency.Energy => PlayfabManager.MESSAGE_ADD_ENERGY,
        _ => "",
    };

    [DisplayName("Añadir")]
    public void AddCoins() => PlayfabManager.Instance.ProcessMessage(Operation, CurrencyAmount, () =>
    {
        PlayerMNG.Instance.FetchCurrencyStatus();
        PlayerMNG.Instance.FetchEnergyStatus();
    });
}
