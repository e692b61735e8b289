/*
 * Dresses one spawned character by hanging item meshes beside his body and switching off the skin
 * beneath them. EquipItem is the centre: it resolves the ID in the catalogue, replaces what is
 * worn of that type, adds the mesh, records it in EquippedItems, then sets material, colour and
 * body parts. SetBasicLook and SetOutfit are built on it and divide the types between them, hair
 * and facial hair on one side and the rest on the other. RendererVisibility remembers which parts
 * are drawn, and ApplyVisibility copies that to the skin material.
 */
namespace Game.Characters.Customization;

/// <summary>One spawned character, and what he wears.</summary>
public sealed class CharacterCustomizationModel
{
    const string Tint = "_Color";

    readonly CharacterCustomization catalogue;

    public CharacterCustomizationModel(CharacterCustomization catalogue, SceneObject instance)
    {
        (this.catalogue, Instance) = (catalogue, instance);
        CurrentRenderer = instance.Find<SkinnedModel>(catalogue.PATH);
        ShowAll(true);
    }

    public SceneObject Instance { get; }
    /// <summary>The body.</summary>
    public SkinnedModel CurrentRenderer { get; }
    /// <summary>
    /// A change made here directly is not seen until ApplyVisibility runs; the Show methods do
    /// both.
    /// </summary>
    public CharacterVisibility RendererVisibility { get; } = new();
    public EquippedCustomizationItems EquippedItems { get; } = new();
    public int SkinID { get; private set; }

    public Material GetSkinMaterial() => CurrentRenderer.OwnMaterial();

    public void SetSkinMaterial(int skinColorID)
    {
        SkinID = skinColorID;
        CurrentRenderer.Material = skinColorID switch
        {
            2 => catalogue.CustomSkin2,
            1 => catalogue.CustomSkin1,
            _ => catalogue.CustomSkin0,
        };
        // The material just assigned does not carry this character's switches, so they have to be
        // written again, or covered skin could show through his clothes.
        ApplyVisibility();
    }

    public AgentStyleAndColor GetBasicLook() => new()
    {
        hairStyle = EquippedItems.GetItemID(CustomizationItemType.Hair),
        hairColorIndex = EquippedItems.GetVariantColor(CustomizationItemType.Hair),
        facialHairStyle = EquippedItems.GetItemID(CustomizationItemType.FacialHair),
        facialHairColorIndex = EquippedItems.GetVariantColor(CustomizationItemType.FacialHair),
        skinColor = SkinID,
    };

    public void SetBasicLook(AgentStyleAndColor look)
    {
        foreach (var type in new[] { CustomizationItemType.Hair, CustomizationItemType.FacialHair })
        {
            // Taking the old item off first matters when the look names none of this type, for
            // then nothing else would remove it.
            UnequipItem(EquippedItems.GetItemID(type));
            if (look.GetByType(type) is { } wanted) EquipItem(wanted.Id, variant: 0, wanted.Color);
        }
        SetSkinMaterial(look.skinColor);
    }

    public void SetOutfit(CustomizationOutFit outfit)
    {
        // The outfit is a fresh list, so UnequipItem can remove entries while the loop runs. Hair
        // and facial hair are not in it and stay on.
        foreach (var id in EquippedItems.GetCustomizationOutfit().Items) UnequipItem(id);
        foreach (var entry in outfit.Entries()) EquipItem(entry.Id, entry.Variant, entry.Color);
    }

    public bool IsItemEquipped(string ID, int variant) => EquippedItems.IsItemEquip(ID, variant);

    /// <summary>What the item before it has hidden stays hidden, unless this one lays it bare.</summary>
    public void EquipItem(string ID, int variant, int color)
    {
        if (catalogue.GetItem(ID) is not { } item) return;
        // Comes after the lookup, so an unknown ID leaves the character as he was. It destroys the
        // old mesh, which AddItem alone would only forget.
        Remove(item.Type);
        var worn = AddMesh(item);
        // Recorded before it is coloured, because SetEquippedItemColor finds the mesh through
        // EquippedItems. The colour stays -1 if no tint is applied below.
        EquippedItems.AddItem(item, worn, variant, color: -1);
        // A variant outside the list leaves the mesh with the materials of its shape, and the
        // colour asked for is ignored.
        if (item.variants.ElementAtOrDefault(variant) is { } material)
        {
            worn?.Get<SkinnedModel>().Material = material;
            if (color >= 0) SetEquippedItemColor(color, ID, variant);
        }
        ConfigureBodyPartsVisibility(item, reverse: false);
    }

    public void UnequipItem(string ID)
    {
        if (catalogue.GetItem(ID) is not { } item || !EquippedItems.Items.ContainsKey(item.Type)) return;
        ConfigureBodyPartsVisibility(item, reverse: true);
        Remove(item.Type);
    }

    void Remove(CustomizationItemType type)
    {
        // The object goes first, since RemoveItem drops the reference to it.
        EquippedItems.GetObject(type)?.DestroyNow();
        EquippedItems.RemoveItem(type);
    }

    /// <param name="color">A place in the item's palette, or -1 for the variant's own colour. Any other changes nothing.</param>
    public void SetEquippedItemColor(int color, string itemID, int variant)
    {
        if (catalogue.GetItem(itemID) is not { } item || EquippedItems.GetObject(item.Type) is not { } worn) return;
        var palette = catalogue.PaletteOf(item);
        // Read from the catalogue's variant and not from the worn material, which may already
        // carry a tint.
        var own = color == -1 ? item.variants.ElementAtOrDefault(variant)?.Color(Tint) : null;
        // With a palette of 8, colour 3 takes the fourth entry, while 8 finds neither a palette
        // colour nor an own one and returns before anything is recorded.
        if ((color >= 0 && color < palette.Count ? palette[color] : own) is not { } tint) return;
        EquippedItems.SetColor(item.Type, color);
        worn.Get<SkinnedModel>().OwnMaterial().Set(Tint, tint);
        worn.GetOrNone<CustomizationExtraMaterial>()?.SetColor(tint);
    }

    /// <summary>Null for an item without a shape.</summary>
    public SceneObject? AddMesh(CustomizationItemData item)
    {
        if (Wardrobe.Instance.All.FirstOrDefault(shape => shape.Name == item.Mesh) is not { } shape) return null;
        // The piece becomes a sibling of the body and follows the same animator; the container
        // copied from the shape is destroyed on the way.
        var worn = Reskinning.Move(shape.Template.Copy(Instance), CurrentRenderer.Object.Parent!, CurrentRenderer.Animator);
        if (item.HasExtraMaterial) worn?.Add(new CustomizationExtraMaterial { material = worn.Get<SkinnedModel>().OwnMaterial(1) });
        return worn;
    }

    /// <param name="reverse">The item is taken off.</param>
    public void ConfigureBodyPartsVisibility(CustomizationItemData item, bool reverse)
    {
        // An empty hide list selects the defaults for both directions, and showBodyParts is then
        // not read at all.
        if (item.hideBodyParts.Count == 0)
        {
            DefaultHideByType(item, reverse);
            // Runs the same way when the item is taken off. Short trousers hide the upper leg and
            // show knees and lower leg; removing them shows all three.
            DefaultShowByType(item, reverse: false);
            return;
        }
        Show(reverse, Coverage.Named(item.hideBodyParts));
        // Comes second, so a part named in both lists ends up visible.
        Show(true, Coverage.Named(item.showBodyParts));
    }

    /// <summary>
    /// The flag works in opposite ways in these two: reverse makes the hidden parts visible here,
    /// and makes the shown parts invisible in DefaultShowByType.
    /// </summary>
    public void DefaultHideByType(CustomizationItemData item, bool reverse) => Show(reverse, Coverage.HiddenByDefault(item));
    public void DefaultShowByType(CustomizationItemData item, bool reverse) => Show(!reverse, Coverage.ShownByDefault(item));

    public void ShowAll(bool visible)
    {
        RendererVisibility.SetAll(visible);
        ApplyVisibility();
    }

    public void ShowHead(bool visible) => Show(visible, SkinPart.Head);
    public void ShowChest(bool visible) => Show(visible, SkinPart.Chest);
    public void ShowUpperArm(bool visible) => Show(visible, SkinPart.UpperArm);
    public void ShowLowerArm(bool visible) => Show(visible, SkinPart.LowerArm);
    public void ShowHand(bool visible) => Show(visible, SkinPart.Hand);
    public void ShowUpperLeg(bool visible) => Show(visible, SkinPart.UpperLeg);
    public void ShowKnee(bool visible) => Show(visible, SkinPart.Knees);
    public void ShowLowerLeg(bool visible) => Show(visible, SkinPart.LowerLeg);
    public void ShowAnkle(bool visible) => Show(visible, SkinPart.Ankle);
    public void ShowFoot(bool visible) => Show(visible, SkinPart.Foot);

    void Show(bool visible, params SkinPart[] parts)
    {
        foreach (var part in parts) RendererVisibility[part] = visible;
        ApplyVisibility();
    }

    public void ApplyVisibility()
    {
        // The switch's name is built from the enum member, so renaming a SkinPart also means
        // renaming the shader's property.
        foreach (var part in Enum.GetValues<SkinPart>()) GetSkinMaterial().Set($"_Use{part}", RendererVisibility[part] ? 1 : 0);
    }

    public void ResetRotation() => Instance.Find("CustomizationModel").Rotation = Quaternion.Identity;
}
