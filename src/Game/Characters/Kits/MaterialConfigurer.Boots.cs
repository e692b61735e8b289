namespace Game.Characters;

/// <summary>Boots. The first material of the list keeps the look that the scene gave it, and the last is that of the user's own.</summary>
public sealed partial class MaterialConfigurer
{
    const string MainTexture = "_MainTex";

    Dictionary<string, Texture> m_bootsTextures = [];

    public List<Material> Botas { get; set; } = [];

    public void LoadBootsTextures() =>
        m_bootsTextures = BootsDesign.All.ToDictionary(design => design.Key.Replace("T_", ""), design => design.Value.Texture);

    /// <summary>Any boots for everybody, in a play that is only looked at.</summary>
    public void SetAgentBoots()
    {
        var play = SequenceMNG.Instance;
        foreach (var agent in play.AttackAgents.Concat(play.DefenseAgents)) SetRandomBoots(agent);
    }

    /// <summary>Paints all pairs but the user's own, always alike: nobody changes his boots overnight.</summary>
    public void SetBootsTextures()
    {
        Botas[1].Set(MainTexture, GetBootTexture(BOOTS_PATH));
        List<Texture> designs = [.. m_bootsTextures.Values];
        foreach (var (place, boots) in Botas.Skip(2).SkipLast(1).Index()) boots.Set(MainTexture, designs[place % designs.Count]);
    }

    public void UpdatePlayerBoots() => GetPlayerBootsMaterial().Set(MainTexture, GetBootTexture(BOOTS_PATH));

    /// <summary>The same number always gives the same pair.</summary>
    public void SetBoots(SceneObject footballer, int seed) =>
        BootsOf(footballer).Material = Botas[(int)((uint)seed % (Botas.Count - 1))];

    public void SetRandomBoots(SceneObject footballer) => SetBoots(footballer, Dice.Whole(0, Botas.Count - 1));

    /// <summary>The pair that he has collected and wears.</summary>
    public void SetPlayerBoots(SceneObject footballer) => BootsOf(footballer).Material = MaterialsMNG.Instance.GetPlayerBoots();

    internal static SkinnedModel BootsOf(SceneObject footballer) =>
        footballer.Find<SkinnedModel>($"{AgentModelConfig.GeometryRoot}/{AgentModelConfig.Boots}");

    public Material GetPlayerBootsMaterial() => Botas[^1];

    public Material GetRandomBootsMaterial() => Botas[Dice.Whole(1, Botas.Count - 1)];

    public Texture GetRandomBootsTexture() => Dice.ForShow.Pick([.. m_bootsTextures.Values]);

    public Texture GetBootTexture(string name)
    {
        if (m_bootsTextures.TryGetValue(name, out var texture)) return texture;
        Fallbacks.Tell($"there are no boots '{name}'");
        return m_bootsTextures[BOOTS_PATH];
    }
}
