namespace Game.Characters;

/// <summary>What makes one face differ from another of the same skin. It follows from a number, so a footballer keeps his.</summary>
static class Face
{
    /// <summary>How much of the skin is covered by hair that is only painted, from 0 to 1.</summary>
    const float ShavedScalp = 0.42f, UnderBeard = 0.8f, MostStubble = 0.4f;

    static readonly SKColor brownEyes = new(0x4A, 0x2E, 0x18);

    /// <summary>Gives the footballer a skin material of his own, with brows and clipped hair in the colours of his hair and beard.</summary>
    public static void Shape(SceneObject footballer, int seed, Model? hair, Model? beard)
    {
        foreach (var mesh in MaterialConfigurer.BodyMeshes(footballer))
        {
            var skin = mesh.OwnMaterial(MaterialConfigurer.SkinSlot);
            ShapeFeatures(skin, seed, beard);
            skin.Set("_Scalp", hair is null ? ShavedScalp : 1);
            if ((hair ?? beard) is { } forBrows) skin.Set("_HairColor", forBrows.Material.Vector("_Color"));
            if ((beard ?? hair) is { } forStubble) skin.Set("_BeardColor", forStubble.Material.Vector("_Color"));
        }
    }

    static void ShapeFeatures(Material skin, int seed, Model? beard)
    {
        var scatter = new Scatter(seed);
        float EitherWay() => scatter.Next() * 2 - 1;
        foreach (var feature in new[] { "_Nose", "_Brow", "_Eyes", "_Smile" }) skin.Set(feature, EitherWay());
        if (EitherWay() > 0) skin.Set("_EyeColor", brownEyes);

        // A full beard is made for the average jaw, and would not fit another.
        var coversJaw = beard?.Object.Name.Contains("Barba") == true;
        skin.Set("_Jaw", coversJaw ? 0 : EitherWay());
        skin.Set("_Stubble", coversJaw ? UnderBeard : Math.Max(0, EitherWay()) * MostStubble);
    }
}
