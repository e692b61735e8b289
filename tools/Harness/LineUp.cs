namespace Game.Testing;

/// <summary>The footballers of the current play as a viewer knows them: by name, number, hair, beard, skin and boots.</summary>
public static class LineUp
{
    public static string Describe() =>
        string.Join(", ", SequenceMNG.Instance.AttackAgents.Concat(SequenceMNG.Instance.DefenseAgents).Select(Describe));

    public static string Describe(SceneObject footballer)
    {
        var body = footballer.Find<SkinnedModel>(MaterialConfigurer.BODY_PATH);
        var back = (body.Materials[MaterialConfigurer.KitSlot].Texture("_NameTex") as PaintedTexture)?.Paint.Target as BackNameGenerator;
        var hair = footballer.Find(AgentModelConfig.HeadBone).All<SkinnedModel>().Where(piece => piece.Object.Active)
            .Select(piece => $"{piece.Object.Name["Player:".Length..]} {piece.Material.Color("_Color")}");
        var boots = MaterialConfigurer.BootsOf(footballer).Material.Texture("_MainTex");
        string[] parts = [$"{back?.TextName} {back?.TextNum}", .. hair, body.Materials[MaterialConfigurer.SkinSlot].Name,
            BootsDesign.All.FirstOrDefault(design => design.Value.Texture == boots).Key ?? ""];
        return string.Join(" ", parts);
    }
}
