namespace Game.Online.Records;

/// <summary>A thing of the game server's catalogue, not of the shop.</summary>
public sealed record Item(ItemCategory Category, string? Id, string? Name, int Quantity)
{
    public static Item Of(Fields json) => new(
        new(json["categoryid"].TextOrNone, json["category"].TextOrNone), json["id"].TextOrNone, json["name"].TextOrNone,
        json["quantity"].Whole);
}
