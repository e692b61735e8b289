namespace Game.Characters;

/// <summary>Boots. The first material of the list keeps the look that the scene gave it, and the last is that of the user's own.</summary>
public sealed partial class MaterialConfigurer
{
    const string MainTexture = "_MainTex";

    Dictionary<string, Texture> m_bootsTextures = [];

    public List<Material> Botas { get; set; } = [];

    public void LoadBootsTextures() =>
        m_bootsTextures = BootsDesign.All.ToDictionary(design => design.Key.Replace("T_", ""), design => design.Value.Texture);

    /// <summary>New boots for everybody in the play, the user's footballer too.</summary>
    public void SetAgentBoots()
    {
        LoadBootsTextures();
        SetBootsTextures();
        var play = SequenceMNG.Instance;
        foreach (var agent in play.AttackAgents.Concat(play.DefenseAgents)) SetRandomBoots(agent);
    }

    public void SetBootsTextures()
    {
        UpdatePlayerBoots();
        Botas[1].Set(MainTexture, GetBootTexture(BOOTS_PATH));
        foreach (var boots in Botas.Skip(2)) boots.Set(MainTexture, GetRandomBootsTexture());
    }

    public void UpdatePlayerBoots() => GetPlayerBootsMaterial().Set(MainTexture, GetBootTexture(BOOTS_PATH));

    public void SetRandomBoots(SceneObject footballer) => BootsOf(footballer).Material = Botas[Dice.Whole(0, Botas.Count - 1)];

    public void SetPlayerBoots(SceneObject footballer) => BootsOf(footballer).Material = GetPlayerBootsMaterial();

    internal static SkinnedModel BootsOf(SceneObject footballer) =>
        footballer.Find<SkinnedModel>($"{AgentModelConfig.GeometryRoot}/{AgentModelConfig.Boots}");

    public Material GetPlayerBootsMaterial() => Botas[^1];

    public Material GetRandomBootsMaterial() => Botas[Dice.Whole(1, Botas.Count - 1)];

    public Texture GetRandomBootsTexture() => Dice.Pick([.. m_bootsTextures.Values]);

    public Texture GetBootTexture(string name)
    {
        if (m_bootsTextures.TryGetValue(name, out var texture)) return texture;
        Fallbacks.Tell($"there are no boots '{name}'");
        return m_bootsTextures[BOOTS_PATH];
    }
}
