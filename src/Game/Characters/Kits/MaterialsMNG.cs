namespace Game.Characters;

/// <summary>Decides what the two teams of a match wear, and tells everyone who shows it: shaders, the match's requests, shirt icons, crowd and flags.</summary>
public sealed partial class MaterialsMNG : Component, ISingle
{
    public Signal OnChangeEquipacionCallback = new();

    public int CasosEquipacion { get; set; }

    /// <summary>The user's side.</summary>
    public SCTypes.TipoEquipacion FriendClothesType { get; private set; }
    public SKColorF FriendTShirt1Color { get; private set; }
    public SKColorF FriendTShirt2Color { get; private set; }
    public SKColorF FriendPantsColor { get; private set; }
    /// <summary>The rival.</summary>
    public SCTypes.TipoEquipacion EnemyClothesType { get; private set; }
    public SKColorF EnemyTShirt1Color { get; private set; }
    public SKColorF EnemyTShirt2Color { get; private set; }
    public SKColorF EnemyPantsColor { get; private set; }

    /// <summary>Colours of the shirt icons of a fixture's two teams.</summary>
    public Material matTShirtSpriteHome { get; } = new("icon") { Name = "ShirtHome" };
    public Material matTShirtSpriteAway { get; } = new("icon") { Name = "ShirtAway" };

    public int GetCasesChangeEquipacion() => CasosEquipacion = CasosEquipacion < 3 ? CasosEquipacion + 1 : 0;
    public void SetEquipaciones(Encuentro encuentro) { }
    public void SetEquipacionesOnline(int creatorId, int rivalId, bool isCreatorTurn) { }
    public void SetupTShirtsSprites(Encuentro encuentro) => SetupTShirtsSprites(encuentro.EquipoLocalID, encuentro.EquipoVisitanteID);
    public void SetupTShirtsSprites(int homeID, int awayID) { }
    public void ChangeEquipacion(int cases, bool IsNextMatch) { }
    public void SetTrainingTshirt() { }
    public void ConfigureCrowd(Encuentro encuentro) { }
    public void SetupFlags() { }
    public string GetSpriteTShirt(SCTypes.TipoEquipacion type) => "";
    public void SetTShirtSpriteManually(int IDTeam, Material _mat) { }
    public Texture GetTextureTShirt(SCTypes.TipoEquipacion type) => KitArt.TShirtsTypes[KitArt.IndexOf(type)];
    public SKColorF GetNameColor(SKColorF shirtColor1) => MaterialConfigurer.TextColorOn(shirtColor1);
    public Material GetPlayerBoots() => MaterialConfigurer.Instance.GetPlayerBootsMaterial();

    public void SetFriendClothes(SKColorF shirtColor1, SKColorF shirtColor2, SKColorF pantsColor, SCTypes.TipoEquipacion type)
    {
        (FriendTShirt1Color, FriendTShirt2Color, FriendPantsColor, FriendClothesType) = (shirtColor1, shirtColor2, pantsColor, type);
        MaterialConfigurer.PublishKit("_", shirtColor1, shirtColor2, pantsColor, type);
    }

    public void SetEnemyClothes(SKColorF shirtColor1, SKColorF shirtColor2, SKColorF pantsColor, SCTypes.TipoEquipacion type)
    {
        (EnemyTShirt1Color, EnemyTShirt2Color, EnemyPantsColor, EnemyClothesType) = (shirtColor1, shirtColor2, pantsColor, type);
        MaterialConfigurer.PublishKit("_Enemy", shirtColor1, shirtColor2, pantsColor, type);
    }
}
