using static Game.Match.Core.SCTypes;

namespace Game.Characters;

/// <summary>Dresses the footballers of the 3D scenes: skins, kits, crests, boots, names and numbers.</summary>
public sealed partial class MaterialConfigurer : Component, ISingle
{
    public const string BODY_PATH = "Player:Geometria/Player:Cuerpo", OUTFIT_PATH = BODY_PATH, BOOTS_PATH = "Boots_Common_01";
    public const int SkinSlot = 0, KitSlot = 1;

    readonly ShirtBacks backs = new();

    /// <summary>First shirt colours of the user's team and of the rival.</summary>
    public SKColorF FriendMainColor { get; private set; }
    public SKColorF EnemyMainColor { get; private set; }
    /// <summary>Set them to colours that few teams have. Against a team that has one, the goalkeeper wears another.</summary>
    public SKColorF EnemyGoalkeeperColor { get => KeeperColor(field); set; }
    public SKColorF AllyGoalkeeperColor { get => KeeperColor(field); set; }

    /// <summary>Kits and skins have one material for the body's mesh, and one for each mesh below it.</summary>
    public List<Material> AllyMaterials { get; set; } = [];
    public List<Material> EnemyMaterials { get; set; } = [];
    public List<Material> RefereeMaterials { get; set; } = [];
    public List<Material> Skin0 { get; set; } = [];
    public List<Material> Skin1 { get; set; } = [];
    public List<Material> Skin2 { get; set; } = [];
    public List<Material> HairsColor { get; set; } = [];
    public IReadOnlyList<Texture> TShirtsTypes => ShirtPatterns.Textures;
    public IReadOnlyList<Texture> Shields { get; set; } = ShirtCrests.All;

    public Material matCrowd { get; set; } = null!;
    public Material matFlags { get; set; } = null!;
    public Material matFlagsCrowd { get; set; } = null!;

    protected override void Created()
    {
        LoadBootsTextures();
        SetBootsTextures();
        UpdatePlayerBoots();
    }

    public void SetAllyMaterials(SceneObject footballer) => Dress(footballer, AllyMaterials);
    public void SetEnemyMaterials(SceneObject footballer) => Dress(footballer, EnemyMaterials);
    public void SetRefereeMaterials(SceneObject footballer) => Dress(footballer, RefereeMaterials);

    /// <summary>The skin is corrected afterwards, where a look is known.</summary>
    void Dress(SceneObject footballer, List<Material> kit)
    {
        foreach (var (i, mesh) in BodyMeshes(footballer).Index()) mesh.Materials = [Skin1[i], kit[i]];
    }

    public void SetOutfitMaterial(SceneObject footballer, Material material)
    {
        foreach (var mesh in BodyMeshes(footballer)) mesh.Materials = [mesh.Materials[SkinSlot], material];
    }

    public void SetSkinMaterials(SceneObject footballer, int skinColorID)
    {
        var skin = skinColorID switch { 2 => Skin2, 1 => Skin1, _ => Skin0 };
        foreach (var (i, mesh) in BodyMeshes(footballer).Index()) mesh.Materials = [skin[i], mesh.Materials[KitSlot]];
    }

    internal static IEnumerable<SkinnedModel> BodyMeshes(SceneObject footballer) => footballer.Find(BODY_PATH).All<SkinnedModel>();

    public void ConfigureAllyMaterials(SKColorF shirtColor1, SKColorF shirtColor2, SKColorF pantsColor, TipoEquipacion type)
    {
        FriendMainColor = shirtColor1;
        KitGlobals.Friend.Publish(new(shirtColor1, shirtColor2, pantsColor, type));
    }

    public void ConfigureEnemyMaterials(SKColorF shirtColor1, SKColorF shirtColor2, SKColorF pantsColor, TipoEquipacion type)
    {
        EnemyMainColor = shirtColor1;
        KitGlobals.Enemy.Publish(new(shirtColor1, shirtColor2, pantsColor, type));
    }

    static SKColorF KeeperColor(SKColorF usual) => MaterialsMNG.InstanceOrNone?.KeeperColor(usual) ?? usual;

    public void ConfigureGoalkeeperMaterials(SKColorF shirt1) => Material.Globals.Set("_GoalkeeperColor1", shirt1);

    /// <summary>Drills need nothing of their own.</summary>
    public void ConfigureTrainingMaterial() { }

    public Texture GetTextureTShirt(TipoEquipacion type) => ShirtPatterns.TextureOf(type);

    public SKColorF GetNameColor(SKColorF shirtColor1) => Kit.TextColorOn(shirtColor1);

    /// <summary>
    /// Gives the user's side a crest. The id is its place in the list; with "random" any id is mapped to one, always the same.
    /// </summary>
    public void ConfigureAllyShields(int id, bool random) => SetShield(KitGlobals.Friend, id, random);
    public void ConfigureEnemyShields(int id, bool random) => SetShield(KitGlobals.Enemy, id, random);

    void SetShield(KitGlobals side, int id, bool random)
    {
        if (random) Material.Globals.Set(side.Crest, GetRandomShield(id));
        else if (id >= 0 && id < Shields.Count) Material.Globals.Set(side.Crest, Shields[id]);
    }

    /// <summary>Gives him his side's crest and the name of its goalkeeper.</summary>
    public void SetGoalkeeperSide(SceneObject goalkeeper, bool isAlly)
    {
        var side = isAlly ? KitGlobals.Friend : KitGlobals.Enemy;
        foreach (var mesh in BodyMeshes(goalkeeper)) mesh.OwnMaterial(KitSlot).Follow("_CrestTex", side.Crest);
        SetPlayerName(goalkeeper, isAlly ? backs.AllyGoalkeeper : backs.EnemyGoalkeeper);
    }

    /// <summary>In place of the colour that all goalkeepers share.</summary>
    public void SetGoalkeeperColor(SceneObject goalkeeper, SKColorF shirt)
    {
        foreach (var mesh in BodyMeshes(goalkeeper)) mesh.OwnMaterial(KitSlot).Set("_GoalkeeperColor1", shirt);
    }

    public Texture? GetRandomShield(int seed)
    {
        var count = Shields.Count;
        return count == 0 ? null : Shields[(seed % count + count) % count];
    }

    public void SetFlags(SKColorF color1, SKColorF color2)
    {
        matFlags.SetColors(color1, color2);
        matFlagsCrowd.SetColors(color1, color2);
    }

    public void SetMatCrowd(SKColorF colorA, SKColorF colorB) => matCrowd.SetColors(colorA, colorB);

    // ---- names and numbers ----

    public PaintedTexture[] AllyShirtNameTextures => backs.Allies;
    public PaintedTexture[] OpponentShirtNameTextures => backs.Opponents;

    public void SetPlayerName(SceneObject footballer, Texture? nameTex) => ShirtBacks.PutOn(footballer, nameTex);
    public void RenderNameTexture(PaintedTexture tex, string name, int number) => ShirtBacks.Print(tex, name, number);
    public void RenderNamesAndNumbers(
        IReadOnlyList<string> playerTeamNames, IReadOnlyList<int> playerTeamNumbers,
        IReadOnlyList<string> opponentTeamNames, IReadOnlyList<int> opponentTeamNumbers, int playerAspectId, int opponentAspectId) =>
        backs.Print(playerTeamNames, playerTeamNumbers, opponentTeamNames, opponentTeamNumbers, playerAspectId, opponentAspectId);

    public void SetAgentNameAndNumbers() => backs.HandOutInPlay();
    public void SetTransitionNamesAndNumbers() => backs.HandOutInCutScenes();
    public void SetPlayerAgentNameAndNumber(string name, int number) => ShirtBacks.PrintOnPlayer(name, number);
}
