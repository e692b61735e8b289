namespace Game.Characters;

/// <summary>A shirt icon is a picture widget: GetSpriteTShirt gives its source, and a material its two colours.</summary>
public sealed partial class MaterialsMNG
{
    /// <summary>Shared by all icons of a fixture's home team, so that they change together.</summary>
    public Material matTShirtSpriteHome { get; } = new("plain") { Name = "ShirtHome" };
    public Material matTShirtSpriteAway { get; } = new("plain") { Name = "ShirtAway" };
    public IReadOnlyList<string> TShirtsSprites => ShirtPatterns.Sprites;

    public string GetSpriteTShirt(SCTypes.TipoEquipacion type) => ShirtPatterns.SpriteOf(type);

    public void SetupTShirtsSprites(Encuentro encuentro) => SetupTShirtsSprites(encuentro.EquipoLocalID, encuentro.EquipoVisitanteID);

    public void SetupTShirtsSprites(int homeID, int awayID)
    {
        var home = Fallbacks.TeamOrPlaceholder(homeID);
        var visitors = Fallbacks.TeamOrPlaceholder(awayID);
        var kit = KitClash.KitOfVisitors(home, visitors, KitClash.ChoiceOfVisitors(home, visitors));
        ShowOnIcon(matTShirtSpriteHome, Kit.HomeOf(home));
        ShowOnIcon(matTShirtSpriteAway, kit);
    }

    /// <summary>The icon itself has no shorts: their colour is for the newspaper's photograph.</summary>
    static void ShowOnIcon(Material icon, Kit kit)
    {
        icon.SetColors(kit.First, kit.Second);
        icon.Set("_Shorts", kit.Shorts);
    }

    /// <summary>Gives a material the home colours of one team.</summary>
    public void SetTShirtSpriteManually(int IDTeam, Material _mat)
    {
        var team = Fallbacks.TeamOrPlaceholder(IDTeam);
        _mat.SetColors(team.ColorLocal1, team.ColorLocal2);
    }
}
