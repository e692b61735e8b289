namespace Game.Characters;

/// <summary>Dresses the footballers of the 3D scenes: skins, kits, boots, crests, names and numbers. What counts for a whole team is set for all shaders at once.</summary>
public sealed partial class MaterialConfigurer : Component, ISingle
{
    public const string BODY_PATH = "Player:Geometria/Player:Cuerpo", OUTFIT_PATH = BODY_PATH, BOOTS_PATH = "Boots_Common_01";
    const int SkinSlot = 0, KitSlot = 1;

    static readonly SKColorF lightText = new(234 / 255f, 234 / 255f, 234 / 255f, 215 / 255f), darkText = new(13 / 255f, 13 / 255f, 13 / 255f, 200 / 255f);

    /// <summary>First shirt colours of the user's team and of the rival.</summary>
    public SKColorF FriendMainColor { get; private set; }
    public SKColorF EnemyMainColor { get; private set; }

    /// <summary>One for the body's mesh, and one for each mesh below it.</summary>
    public List<Material> AllyMaterials { get; set; } = [];
    public List<Material> EnemyMaterials { get; set; } = [];
    public List<Material> RefereeMaterials { get; set; } = [];
    public List<Material> Skin0 { get; set; } = [];
    public List<Material> Skin1 { get; set; } = [];
    public List<Material> Skin2 { get; set; } = [];
    public List<Material> HairsColor { get; set; } = [];
    public List<Texture> TShirtsTypes => KitArt.TShirtsTypes;
    public List<Texture> Shields => KitArt.Shields;

    public Material matCrowd { get; set; } = Material.Plain;
    public Material matFlags { get; set; } = Material.Plain;
    public Material matFlagsCrowd { get; set; } = Material.Plain;
    public SKColorF EnemyGoalkeeperColor { get; set; } = new(0.95f, 0.8f, 0.1f);
    public SKColorF AllyGoalkeeperColor { get; set; } = new(0.2f, 0.75f, 0.35f);

    public void SetAllyMaterials(SceneObject footballer) => Dress(footballer, AllyMaterials);
    public void SetEnemyMaterials(SceneObject footballer) => Dress(footballer, EnemyMaterials);
    public void SetRefereeMaterials(SceneObject footballer) => Dress(footballer, RefereeMaterials);

    /// <summary>The skin is corrected where a look is known.</summary>
    void Dress(SceneObject footballer, List<Material> kit)
    {
        foreach (var (i, mesh) in Meshes(footballer).Index()) mesh.Materials = [Skin1[i], kit[i]];
    }

    public void SetOutfitMaterial(SceneObject footballer, Material material)
    {
        foreach (var mesh in Meshes(footballer)) mesh.Materials = [mesh.Materials[SkinSlot], material];
    }

    public void SetSkinMaterials(SceneObject footballer, int skinColorID)
    {
        var skin = skinColorID switch { 2 => Skin2, 1 => Skin1, _ => Skin0 };
        foreach (var (i, mesh) in Meshes(footballer).Index()) mesh.Materials = [skin[i], mesh.Materials[KitSlot]];
    }

    /// <summary>Each footballer has a kit of his own from then on: the others keep their names.</summary>
    public void SetPlayerName(SceneObject footballer, Texture? nameTex)
    {
        foreach (var mesh in Meshes(footballer)) mesh.OwnMaterial(KitSlot).Set("_NameTex", nameTex);
    }

    /// <summary>The body and the coarser ones that hang below it.</summary>
    static IEnumerable<SkinnedModel> Meshes(SceneObject footballer)
    {
        var body = footballer.Find(BODY_PATH);
        return body.Children.Prepend(body).Select(part => part.Get<SkinnedModel>());
    }

    public void ConfigureAllyMaterials(SKColorF shirtColor1, SKColorF shirtColor2, SKColorF pantsColor, SCTypes.TipoEquipacion type)
    {
        FriendMainColor = shirtColor1;
        PublishKit("_", shirtColor1, shirtColor2, pantsColor, type);
    }

    public void ConfigureEnemyMaterials(SKColorF shirtColor1, SKColorF shirtColor2, SKColorF pantsColor, SCTypes.TipoEquipacion type)
    {
        EnemyMainColor = shirtColor1;
        PublishKit("_Enemy", shirtColor1, shirtColor2, pantsColor, type);
    }

    /// <summary>For all shaders: those of matches and of menus read the same names.</summary>
    internal static void PublishKit(string side, SKColorF shirtColor1, SKColorF shirtColor2, SKColorF pantsColor, SCTypes.TipoEquipacion type)
    {
        Material.Globals.Set(side + "Shirt1", shirtColor1);
        Material.Globals.Set(side + "Shirt2", shirtColor2);
        Material.Globals.Set(side + "Pants", pantsColor);
        Material.Globals.Set(side + "ShirtTex", KitArt.TShirtsTypes[KitArt.IndexOf(type)]);
        Material.Globals.Set(side + "NameColor", TextColorOn(shirtColor1));
    }

    public void ConfigureGoalkeeperMaterials(SKColorF shirt1) => Material.Globals.Set("_GoalkeeperColor1", shirt1);
    public Texture GetTextureTShirt(SCTypes.TipoEquipacion type) => TShirtsTypes[KitArt.IndexOf(type)];
    public SKColorF GetNameColor(SKColorF shirtColor1) => TextColorOn(shirtColor1);

    /// <summary>What can be read on a shirt: green counts as bright.</summary>
    internal static SKColorF TextColorOn(SKColorF shirt) => shirt.Green < 0.5f && shirt.Red + shirt.Green + shirt.Blue < 1.5f ? lightText : darkText;

    /// <summary>By its place in the list, or "at random": always the same one for the same id.</summary>
    public void ConfigureAllyShields(int id, bool random) => SetShield("_AllyDetailTex", id, random);
    public void ConfigureEnemyShields(int id, bool random) => SetShield("_EnemyDetailTex", id, random);

    void SetShield(string name, int id, bool random)
    {
        if (random) Material.Globals.Set(name, GetRandomShield(id));
        else if (id >= 0 && id < Shields.Count) Material.Globals.Set(name, Shields[id]);
    }

    public Texture? GetRandomShield(int seed) => Shields.Count == 0 ? null : Shields[(seed % Shields.Count + Shields.Count) % Shields.Count];

    public void SetFlags(SKColorF color1, SKColorF color2)
    {
        matFlags.SetColors(color1, color2);
        matFlagsCrowd.SetColors(color1, color2);
    }

    public void SetMatCrowd(SKColorF colorA, SKColorF colorB) => matCrowd.SetColors(colorA, colorB);

    /// <summary>Drills need nothing of their own.</summary>
    public void ConfigureTrainingMaterial() { }
}
