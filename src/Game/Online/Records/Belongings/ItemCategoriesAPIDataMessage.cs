/*
 * Turns a JSON array into ItemCategory records, in the order of the array; id and name may each be
 * null.
 */
namespace Game.Online.Records;

/// <summary>The answer with the catalogue's categories.</summary>
public sealed class ItemCategoriesAPIDataMessage : KamunoAPIBaseMessage
{
    public List<ItemCategory> ItemCategories { get; private set; } = [];

    protected override void Take(Fields answer) =>
        ItemCategories = [.. answer.MustBeArray().Items.Select(item => new ItemCategory(item["id"].TextOrNone, item["name"].TextOrNone))];
}
