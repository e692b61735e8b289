using System.Text.Json;

namespace Game.Characters.Customization;

/// <summary>What a character wears beside hair and beard: item, variant and colour stand at the same place in three lists.</summary>
public sealed class CustomizationOutFit
{
    public List<string> Items { get; set; } = [];
    public List<int> Variants { get; set; } = [];
    public List<int> VariantsColors { get; set; } = [];

    /// <summary>Where a list is too short, an item has its first variant and no colour.</summary>
    public IEnumerable<EquippedVariant> Entries() =>
        Items.Select((id, i) => new EquippedVariant(id, Variants.ElementAtOrDefault(i), i < VariantsColors.Count ? VariantsColors[i] : -1));

    public string ToJSON() => JsonSerializer.Serialize(this);

    public CustomizationOutFit FromJSON(string json)
    {
        var read = JsonSerializer.Deserialize<CustomizationOutFit>(json);
        (Items, Variants, VariantsColors) = (read?.Items ?? [], read?.Variants ?? [], read?.VariantsColors ?? []);
        return this;
    }

    public EquippedVariant? GetByType(CustomizationItemType type) =>
        Entries().FirstOrDefault(entry => CharacterCustomization.Instance?.GetItem(entry.Id)?.Type == type);
}
