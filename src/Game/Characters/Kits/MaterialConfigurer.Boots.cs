namespace Game.Characters;

/// <summary>Boots. The last material of the list is that of the user's own.</summary>
public sealed partial class MaterialConfigurer
{
    readonly Dictionary<string, Texture> m_bootsTextures = [];

    public List<Material> Botas { get; set; } = [];

    protected override void Started() => LoadBootsTextures();

    public void LoadBootsTextures() { }
    public void SetBootsTextures() { }
    public void UpdatePlayerBoots() { }
    public void SetAgentBoots() { }
    public void SetRandomBoots(SceneObject footballer) { }
    public void SetPlayerBoots(SceneObject footballer) { }
    public Material GetPlayerBootsMaterial() => Material.Plain;
    public Material GetRandomBootsMaterial() => Material.Plain;
    public Texture? GetRandomBootsTexture() => null;
    public Texture? GetBootTexture(string name) => m_bootsTextures.GetValueOrDefault(name);
}
