using System.Globalization;

namespace BackEnd;

/// <summary>Prizes and presents. Each is a kind and a value, as in "Coins,500", "Item,Boots_Rare_01" or "Energy24,90".</summary>
sealed class GiftFunctions : AccountFunctions
{
    const int MostEndlessMinutes = 7 * 24 * 60;

    public object GrantGifts(string[] Gifts)
    {
        foreach (var gift in Gifts) Give(gift);
        return Done;
    }

    /// <summary>Cards and boxes wait until the game shows them, or until the next login.</summary>
    internal void Give(string gift)
    {
        if (gift?.Split(',') is not [var kind, var value]) throw Refusal.WrongArguments($"'{gift}' is no gift");
        switch (kind)
        {
            case "Coins": Account.Wallet.Change(coins: Amount(value)); break;
            case "Gems": Account.Wallet.Change(gems: Amount(value)); break;
            case "Item": Account.Collection.PutInOpenBox(CardDatabase.Card(value).Id, 1); break;
            case "Box": Account.Shop.PaidBoxes.Add(CardDatabase.Box(value).Id); break;
            case "Luxury":
                Account.Luxury.Add(Catalog.Luxury.ContainsKey(value) ? value : throw Refusal.NotFound($"luxury '{value}'"));
                break;
            case "Appearance":
                Account.Looks.Add(Catalog.Looks.ContainsKey(value) ? value : throw Refusal.NotFound($"look '{value}'"));
                break;
            case "Energy24": Account.Energy.MakeEndless(TimeSpan.FromMinutes(Amount(value, MostEndlessMinutes)), Account.Now); break;
            default: throw Refusal.WrongArguments($"there is no gift of the kind '{kind}'");
        }
    }

    static int Amount(string text, int most = int.MaxValue) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var amount) && amount <= most
            ? amount
            : throw Refusal.WrongArguments($"'{text}' is no amount of a gift");
}
