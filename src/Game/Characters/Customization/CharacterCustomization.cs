/*
 * Keeps a catalogue of wearable items and palettes together with the characters spawned from it,
 * one of whom is the current one. SpawnCharacter copies the template, wraps the copy in a
 * CharacterCustomizationModel and gives it a look and an outfit. The model comes back here through
 * GetItem and PaletteOf to resolve the IDs and colour places it receives. Models and Index are the
 * state that spawning, selecting, destroying, saving and loading share.
 */
using System.Text;
using System.Text.Json.Serialization;

namespace Game.Characters.Customization;

/// <summary>
/// Spawns characters and dresses them from a catalogue whose items have variants and colours. It stands by itself: the user's
/// footballer is dressed by Avatar3DMNG.
/// </summary>
public sealed class CharacterCustomization
{
    public const string Asset = "Touchline_CharacterCustomization";

    public Template CharacterTemplate = null!;
    /// <summary>Where characters are spawned, out of every camera's way.</summary>
    public Vector3 Offset = new(10, -100, 0);
    /// <summary>The path from a character's object to his body.</summary>
    public string PATH = "CustomizationModel/Body";
    public Material CustomSkin0 = null!, CustomSkin1 = null!, CustomSkin2 = null!;
    public List<SKColor> HairColorValues = [.. LookColors.Hair];
    /// <summary>
    /// Outfits store a place in this list, not a colour, so a new order would recolour outfits
    /// already saved.
    /// </summary>
    public List<SKColor> ItemsColorValues =
    [
        new(230, 20, 20), new(20, 230, 20), new(20, 20, 230), new(230, 230, 20),
        new(230, 20, 240), new(20, 230, 230), new(230, 230, 230), new(20, 20, 20),
    ];
    public List<CustomizationItemData> Items = [];
    /// <summary>The first of each is for a character who is spawned without.</summary>
    public List<AgentStyleAndColor> DefaultLooks = [];
    public List<CustomizationOutFit> DefaultOutfits = [];

    Dictionary<string, CustomizationItemData>? CustomizationItems;

    public static CharacterCustomization? Instance
    {
        get
        {
            var library = Tuning.LoadOrNone<CharacterCustomization>(Asset);
            if (library is null) Debugger.LogError("CUSTOMIZATION", $"there is no {Asset}");
            return library;
        }
    }

    [JsonIgnore] public List<CharacterCustomizationModel> Models { get; } = [];
    [JsonIgnore] public int Index { get; private set; } = -1;
    /// <summary>
    /// Null when Index lies outside the list, as with the -1 before the first spawn.
    /// </summary>
    [JsonIgnore] public CharacterCustomizationModel? CurrentModel => Models.ElementAtOrDefault(Index);

    /// <summary>An item whose name is taken gets "_" behind it.</summary>
    public void InitItems()
    {
        // The index starts afresh, but a changed ID stays on the item itself. Three items called
        // "A" end as "A", "A_" and "A__", in the order of the list.
        CustomizationItems = [];
        foreach (var item in Items)
            while (!CustomizationItems.TryAdd(item.ID, item)) item.ID += "_";
    }

    public CustomizationItemData? GetItem(string ID)
    {
        // The index is built on the first lookup. An item added to Items after that is found only
        // once InitItems has run again.
        if (CustomizationItems is null) InitItems();
        return CustomizationItems!.GetValueOrDefault(ID);
    }

    public bool IsBasicItem(CustomizationItemData item) => IsBasic(item.Type);
    internal static bool IsBasic(CustomizationItemType type) => type is CustomizationItemType.Hair or CustomizationItemType.FacialHair;
    /// <summary>
    /// The same number means one colour for hair and another for a shirt, so a colour place can
    /// only be read together with its item.
    /// </summary>
    internal List<SKColor> PaletteOf(CustomizationItemData item) => IsBasicItem(item) ? HairColorValues : ItemsColorValues;

    public CharacterCustomizationModel SpawnCharacter(AgentStyleAndColor? basicLook = null, CustomizationOutFit? outfit = null)
    {
        var character = CharacterTemplate.Copy();
        character.Position = Offset;
        var model = new CharacterCustomizationModel(this, character);
        Models.Add(model);
        character.Name = $"CustomizationModel_{Models.Count}";
        Index = Models.Count - 1;
        // An argument left null falls back to the first default, and without a default the step is
        // skipped.
        if ((basicLook ?? DefaultLooks.FirstOrDefault()) is { } look) model.SetBasicLook(look);
        if ((outfit ?? DefaultOutfits.FirstOrDefault()) is { } clothes) model.SetOutfit(clothes);
        return model;
    }

    /// <param name="index">-1 stands for the current one.</param>
    public void DestroyCharacter(int index = -1)
    {
        if (ModelAt(index) is not { } model) return;
        model.Instance.DestroyNow();
        Models.Remove(model);
    }

    public void EnableCharacter(bool enable, int index = -1) => ModelAt(index)?.Instance.Active = enable;

    CharacterCustomizationModel? ModelAt(int index) => Models.ElementAtOrDefault(index == -1 ? Index : index);

    public void SetCurrent(int index)
    {
        if (index >= 0 && index < Models.Count) Index = index;
    }

    public void SaveLookJson(string path) => Save(path, CurrentModel?.GetBasicLook().ToJSON());
    public void SaveOutfitJson(string path) => Save(path, CurrentModel?.EquippedItems.GetCustomizationOutfit().ToJSON());
    public void LoadLookJson(string json) => CurrentModel?.SetBasicLook(AgentStyleAndColor.FromJSON(json));
    public void LoadOutfitJson(string json) => CurrentModel?.SetOutfit(new CustomizationOutFit().FromJSON(json));

    static void Save(string path, string? json)
    {
        // Without a current model the text is null, and a file already at the path stays as it
        // was.
        if (json is not null) Storage.WriteSafely(path, Encoding.UTF8.GetBytes(json));
    }
}
