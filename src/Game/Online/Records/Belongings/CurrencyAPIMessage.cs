/*
 * Reads the four amounts of one JSON object into a Currency, after checking that the answer is an
 * object at all.
 */
namespace Game.Online.Records;

/// <summary>The answer with the current profile's money.</summary>
public sealed class CurrencyAPIMessage : KamunoAPIBaseMessage
{
    public Currency Currency { get; private set; } = null!;

    protected override void Take(Fields answer) => Currency =
        new(answer.MustBeObject()["coins"].Whole, answer["gems"].Whole, answer["purchasedcoins"].Whole, answer["purchasedgems"].Whole);
}
