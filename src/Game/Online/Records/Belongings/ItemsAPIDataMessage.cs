namespace Game.Online.Records;

/// <summary>The answer with items of the catalogue, or of the current profile.</summary>
public sealed class ItemsAPIDataMessage : KamunoAPIBaseMessage
{
    public List<Item> Items { get; private set; } = [];

    protected override void Take(Fields answer) => Items = [.. answer.MustBeArray().Items.Select(Item.Of)];
}
